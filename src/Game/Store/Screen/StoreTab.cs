namespace Greenstack.Game;

/// <summary>A button in the store's lower bar, golden while its section is in view. It is named after its text key.</summary>
public sealed class StoreTab : ColorButton
{
    private readonly UILocSheet caption;
    private readonly Func<bool> isInView;

    public StoreTab(string icon, string textKey, Action onClick, Func<bool> isInView)
        : base(Tone.Violet, onClick)
    {
        this.isInView = isInView;
        Name = textKey;
        ClickSound = null;
        caption = new UILocSheet(textKey).Sized(88, 18).CenterAt(49, 50);
        this.Holding(new Icon(icon, 38).CenterAt(49, 23), caption);
    }

    protected override void Poll()
    {
        Tone = isInView() ? Tone.Gold : Tone.Violet;
        base.Poll();
    }

    protected override void ShowTone(Tone tone) => caption.Style = TextStyles.On(tone, 13.5f);
}
