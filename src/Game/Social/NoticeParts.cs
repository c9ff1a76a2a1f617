namespace Greenstack.Game;

/// <summary>What windows with one picture, a few words and a button have in common.</summary>
public static class NoticeParts
{
    /// <summary>The line above a text field.</summary>
    public static readonly TextStyle Prompt = TextStyles.Name with { Size = 16 };

    public static Window Window(string? titleKey) => new(WindowFrame.Medium, titleKey) { Width = 420, Gap = 10 };

    public static UILocSheet Headline(string textKey) => new(textKey, TextStyles.Heading with { Size = 19 });

    public static UILocSheet Explanation(string? textKey) => new(textKey, TextStyles.Body) { Wrap = true };

    /// <summary>The place for the main button. It keeps its height while the button is hidden.</summary>
    public static Widget Foot(Widget button) => new Widget().Tall(64).Holding(button.Sized(250, 58).Pin(Anchor.Bottom));

    /// <summary>An advisor, placed by the middle of their lower edge.</summary>
    public static Widget Advisor(string who, float zoom)
    {
        var place = new Widget { Zoom = zoom };
        place.AddChildWith(new BustPuppet(who, "happy"));
        return place;
    }
}
