/*
 * Presents a newly found strain as a card that starts face down and turns over. ShowFor stores the
 * strain, fills the stage and the card, and only then starts the turn. The turn is a scale
 * animation of the widget that holds both the card and its back, with the swap between them
 * halfway.
 */
namespace Greenstack.Game;

/// <summary>Turns over the first card of a strain.</summary>
public sealed class PopupStrainUnlocked : BasePopup
{
    private const float TurnDelay = 0.25f;
    private const float TurnSeconds = 0.4f;

    private readonly Stage stage = new(raysSize: 620);
    private readonly StrainCard card = new();
    private readonly CardFrame back = new() { Sprite = SpriteCatalog.Current.Get("cards/card-back") };
    private readonly Widget turning = new();
    private readonly Confetti confetti = new(320, 280);

    public PopupStrainUnlocked() => ShowSoundName = "Card-Flip";

    public StrainSetting? StrainSetting => card.Info.StrainSetting;

    public static void ShowFor(StrainSetting strain)
    {
        if (PopupController?.Create<PopupStrainUnlocked>() is not { } popup)
            return;
        // Refresh reads the strain back from the card's info, so it must be set before.
        popup.card.Info.StrainSetting = strain;
        popup.Refresh();
        popup.TurnOver();
    }

    public void Refresh()
    {
        if (StrainSetting is not { } strain)
            return;
        stage.SetSprite(Stage.Of(strain.Rarity));
        card.Present(strain);
    }

    protected override Widget Build() => new Window(WindowFrame.Gold, "popup-strain-unlocked-title")
    {
        Width = 400,
        Padding = new Edges(26, 56, 26, 32),
        HasCloseButton = false,
        Children =
        [
            stage.Tall(316).Holding(
                new Widget { Clips = true }.Stretch(5).Holding(confetti.Pin(Anchor.Center)),
                new Widget { Zoom = 1.52f }.Pin(Anchor.Center, 0, 2).Holding(turning.Holding(card, back.Stretch()))),
            new UILocSheet("popup-strain-unlocked-text", TextStyles.OnPaper(15, FontWeight.SemiBold)) { Wrap = true },
            new TextButton(Tone.Green, "label-great") { TextSize = 22 }.Tall(56).With(new HidePopupButton()),
        ],
    };

    private void TurnOver()
    {
        // Stops a turn that may still be running, whose callback would otherwise reveal the new
        // card too early.
        turning.KillTweens();
        ShowFace(false);
        // The back rests for 0.25 s, narrows to nothing in 0.2 s, and the face widens in another
        // 0.2 s. The reveal thus comes at 0.45 s and the end at 0.65 s.
        Tweens.Sequence(turning)
            .AppendInterval(TurnDelay)
            .Append(turning.TweenScale(new Vector2(0, 1.08f), TurnSeconds / 2).Eased(Ease.InQuad))
            .AppendCallback(Reveal)
            .Append(turning.TweenScale(Vector2.One, TurnSeconds / 2).Eased(Ease.OutBack));
    }

    /// <summary>
    /// Runs while the width is 0, so the exchange of back and face is not seen.
    /// </summary>
    private void Reveal()
    {
        ShowFace(true);
        confetti.Burst();
        SoundManager.Play("Plan-Discovered");
    }

    private void ShowFace(bool isUp)
    {
        card.Alpha = isUp ? 1 : 0;
        back.Active = !isUp;
    }
}
