namespace Greenstack.Game;

/// <summary>Short ways to put things into a room. Of two things with the same order, the later is drawn in front.</summary>
internal static class Furnishing
{
    public static T Place<T>(this SceneObject parent, T component, float x, float y, float zoom = 1)
        where T : Component
    {
        SceneObject thing = parent.AddChildWith(component).Owner;
        (thing.Position, thing.Zoom) = (new Vector2(x, y), zoom);
        return component;
    }

    public static SpriteRenderer Place(this SceneObject parent, string sprite, float x, float y, float zoom = 1) =>
        parent.Place(new SpriteRenderer(SpriteCatalog.Current.Get(sprite)), x, y, zoom);

    /// <summary>A figure that is asked for when it is drawn, and written anew only when it has changed.</summary>
    public static TextRenderer Figure(Func<double> value, TextStyle style, Vector2 box)
    {
        (double shown, string text) = (double.NaN, "");
        return new TextRenderer(style, box)
        {
            Source = () =>
            {
                double current = value();
                if (!current.Equals(shown))
                    (shown, text) = (current, current.Readable().TrimEnd());
                return text;
            },
        };
    }

    /// <summary>The strain of each planted table, so a strain comes as often as it grows.</summary>
    public static List<StrainSetting> PlantedStrains(this GrowLocationState location) =>
        [.. location.AssignedPlots.Select(plot => GameSettingsManager.Instance.FindStrain(plot.StrainKey)).OfType<StrainSetting>()];
}
