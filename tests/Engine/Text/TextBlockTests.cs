/*
 * Checks how a text block measures, wraps, shrinks and draws its text. Most tests avoid fixed font
 * measurements by comparing one block with another whose layout is plain, such as a text broken by
 * hand. Block makes a block in the shared Plain style, and Draw returns its quads in drawing
 * order.
 */
namespace Greenstack.Tests;

public class TextBlockTests : WorldTest
{
    private static readonly TextStyle Plain = new() { Size = 20 };

    /// <summary>
    /// Closing tags without an opening one, and an opening tag that is never closed, take no room
    /// either.
    /// </summary>
    [Theory]
    [InlineData("<color=green>12</color>", "12")]
    [InlineData("12 ", "12")]
    [InlineData("a<br>b", "a\nb")]
    [InlineData("</size></color>12<color=#ff0000>", "12")]
    public void TagsAndTrailingBlanksTakeNoRoom(string text, string sameAs) =>
        Assert.Equal(Block(sameAs).Measure(), Block(text).Measure());

    /// <summary>
    /// Plain has size 20, so 200% and 40 both mean twice the size, in width as in height.
    /// </summary>
    [Theory]
    [InlineData("<size=200%>12</size>")]
    [InlineData("<size=40>12</size>")]
    public void ASizeTagScalesItsLetters(string text) => Assert.Equal(Block("12").Measure() * 2, Block(text).Measure());

    /// <summary>
    /// One quad for each character shows that nothing was swallowed as a tag. NaN parses as a
    /// number but is not accepted as a size.
    /// </summary>
    [Theory]
    [InlineData("1<2")]
    [InlineData("<colour=red>")]
    [InlineData("<size=NaN>")]
    public void TextThatOnlyLooksLikeATagIsDrawnUnchanged(string text) =>
        Assert.Equal(text.Length, Draw(Block(text), new Rect(0, 0, 500, 50)).Length);

    [Fact]
    public void AWrappingTextBreaksBetweenWordsAndFitsTheRoomItAskedFor()
    {
        TextBlock block = Block("buds in the basket");
        block.Wrap = true;

        // The room offered fits "buds in the" but not the next word. The result is the size of the
        // broken text, not the width offered, and that size must be enough when it is used as the
        // box.
        Vector2 size = block.Measure(Block("buds in the").Measure().X + 5);

        Assert.Equal(Block("buds in the\nbasket").Measure(), size);
        Assert.False(block.Overflows(size));
    }

    [Theory]
    [InlineData(0.7f, false)]
    [InlineData(0.5f, true)]
    public void ALongTextShrinksIntoItsBoxButNotBelowItsSmallestSize(float shareOfWidth, bool overflows)
    {
        TextBlock block = Block("Verarbeitungsraum");
        // The smallest size is 12 / 20 = 0.6 of the normal one. A box of 0.7 of the width is met
        // by shrinking to 14, but 0.5 would need 10, so the text stays at 12 and sticks out.
        block.MinSize = 12;
        var box = new Rect(100, 100, block.Measure().X * shareOfWidth, 24);

        Assert.Equal(overflows, block.Overflows(box.Size));
        Assert.Equal(overflows, Draw(block, box).Any(quad => quad.Place.Origin.X < box.Left - 2));
    }

    [Theory]
    [InlineData(TextAlign.Center, "bud bud\nbud bud")]
    [InlineData(TextAlign.Left, "bud bud bud\nbud")]
    public void OnlyCentredLinesAreEvenedOut(TextAlign align, string looksLike)
    {
        (TextBlock wrapped, TextBlock broken) = (Block("bud bud bud bud"), Block(looksLike));
        (wrapped.Wrap, wrapped.Align, broken.Align) = (true, align, align);
        // Three words fit on a line. Left-aligned text fills the first line with three, while
        // centred text splits the four words two and two.
        var box = new Rect(0, 0, Block("bud bud bud").Measure().X + 5, 100);

        Assert.Equal(Draw(broken, box).Select(quad => quad.Place.Origin), Draw(wrapped, box).Select(quad => quad.Place.Origin));
    }

    [Fact]
    public void AllOutlinesLieBehindAllLetters()
    {
        TextBlock block = Block("ab");
        block.Style = Plain with { Outline = 4, OutlineColor = Color.Red };

        // Quads are listed from back to front. Both outlines come first, so the outline of "b"
        // cannot cover the letter "a".
        Assert.Equal([Color.Red, Color.Red, Color.White, Color.White], Draw(block, Screen.Bounds).Select(quad => quad.Color));
    }

    [Fact]
    public void ChangingNumbersOfAnySizeShareOnePageOfLetters()
    {
        var block = new TextBlock { Style = Plain with { Size = 18, Outline = 3 }, MinSize = 10 };
        HashSet<TexturePage> pages = [];
        var list = new DrawList();

        // The box grows from 40 to about 130 wide, so the numbers are shrunk to varying degrees
        // between 18 and 10. The set gathers the pages of all rounds, so one stray page would
        // show.
        for (int i = 0; i < 3000; i++)
        {
            block.Text = $"{i * 7919} K";
            list.Begin(Affine.Identity);
            block.Draw(list, Affine.Identity, new Rect(0, 0, 40 + (i * 0.03f), 30), Color.White);
            foreach (Batch batch in list.Batches)
                pages.Add(batch.Page);
        }

        Assert.Single(pages);
    }

    private static TextBlock Block(string text) => new() { Text = text, Style = Plain };

    private static Quad[] Draw(TextBlock block, Rect box)
    {
        var list = new DrawList();
        block.Draw(list, Affine.Identity, box, Color.White);
        return list.Quads.ToArray();
    }
}
