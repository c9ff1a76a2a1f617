/*
 * Has CallPlan arrange the batches of a random picture from Scatter into draw calls, then checks
 * the result quad by quad. The plan may move batches to save calls, but it must lose no quad. It
 * must also not swap two quads that overlap, as that would change which one is seen on top.
 */
using Greenstack.Desktop;

namespace Greenstack.Tests;

public sealed class CallPlanTests
{
    [Theory]
    [InlineData(30, 40)]
    [InlineData(600, 15)]
    [InlineData(600, 120)]
    public void ThePlanNeedsFewerCallsAndKeepsOverlappingQuadsInOrder(int quadCount, int size)
    {
        DrawList picture = Scatter(quadCount, size);
        var plan = new CallPlan();

        plan.Make(picture);

        Batch[] calls = plan.Calls.ToArray();
        List<(int Place, Rect Bounds)> quads = [];
        foreach ((int index, Batch batch) in picture.Batches.ToArray().Index())
        {
            int first = plan.PlaceOf(index);
            // Single demands that exactly one call holds the whole batch, so a batch can't be
            // split.
            Batch call = calls.Single(call => call.First <= first && first + batch.Count <= call.First + call.Count);
            Assert.Equal((batch.Page, batch.Clip), (call.Page, call.Clip));
            for (int i = 0; i < batch.Count; i++)
                quads.Add((first + i, picture.Quads[batch.First + i].Place.Apply(new Rect(0, 0, 1, 1))));
        }

        Assert.InRange(calls.Length, 1, picture.Batches.Length * 2 / 3);
        // Each place from 0 to quadCount - 1 must be taken exactly once.
        Assert.Equal(Enumerable.Range(0, quadCount), quads.Select(quad => quad.Place).Order());
        // The index follows the order of drawing: an earlier quad may get a later place only if
        // the two don't overlap.
        foreach ((int index, (int place, Rect bounds)) in quads.Index())
            Assert.DoesNotContain(quads.Take(index), earlier => earlier.Place > place && earlier.Bounds.Overlaps(bounds));
    }

    private static DrawList Scatter(int quadCount, int size)
    {
        TexturePage[] pages = [new("a", 1, 1), new("b", 1, 1), new("c", 1, 1)];
        // The fixed seed gives the same picture in each run.
        var random = new Random(1);
        var picture = new DrawList();
        for (int i = 0; i < quadCount; i++)
        {
            picture.Clip = Screen.Bounds.Shrink(random.Next(8) == 0 ? 1 : 0);
            var place = Affine.At(new Vector2(random.Next(10, 530), random.Next(10, 950)), random.Next(360));
            picture.Add(pages[random.Next(pages.Length)], place, new Rect(0, 0, size, size), default, default, Color.White);
        }

        return picture;
    }
}
