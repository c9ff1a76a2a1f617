namespace Greenstack.Game;

/// <summary>A strain that was won, flying to its goal's dot: the plant, in a glow of its rarity's colour.</summary>
public sealed class EventStrainDoober : RadialDoober
{
    private readonly RarityColorSetter glowColor;
    private readonly Icon plant = new(null, 34);

    public EventStrainDoober()
    {
        var glow = new Icon("ui/glow", 76);
        glowColor = glow.Add(new RarityColorSetter { Image = glow, ColorAlpha = 0.8f });
        Icon.Holding(glow.Pin(Anchor.Center), plant.Pin(Anchor.Center));
    }

    protected override void OnReleased()
    {
        base.OnReleased();
        if (GameSettingsManager.Instance.FindStrain(Settings.Data) is not { } strain)
            return;
        plant.Sprite = strain.PlantImageSprite;
        glowColor.Rarity = strain.Rarity;
        glowColor.Refresh();
    }
}
