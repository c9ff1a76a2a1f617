/*
 * Lays out one crate's opening and reacts to its events. PopupCrateOpen puts the first card in;
 * the crate's Burst then opens the lid and clears the words, and its Opened sends the card flying.
 * When the card turns over, OnRevealed fills in the words from the face that PutOnCard stored, so
 * PutOnCard must come before the flight. Later cards take turns through DismissCard, PutOnCard and
 * a flight that the popup starts.
 */
namespace Greenstack.Game;

/// <summary>The crate with its big card and the words around them. Every showing gets a new one.</summary>
public sealed class CrateStage : Widget
{
    private const float FloorY = 854;
    private const float CardY = 432;
    private const float WordsSeconds = 0.2f;

    private readonly CrateBackdrop backdrop;
    private readonly SkinnedCrateIcon crate = new();
    private readonly UILabel title = new(TextStyles.Title);
    private readonly TitleRibbon ribbon = new("ui/title-ribbon-violet", minWidth: 250) { MaxWidth = 430, Zoom = 1.1f };
    private readonly UILabel subtitle = new(TextStyles.Outlined(17, Palette.VioletOutline)) { Wrap = true, Alpha = 0 };
    private readonly UILocSheet hint = new("popup-crate-tap-open", TextStyles.Outlined(24, Tone.Blue.Deep));
    private readonly Pill remaining;
    /// <summary>
    /// The card now in the crate or on show; null until the first PutOnCard. It stays the old one
    /// after DismissCard, until the next is put in.
    /// </summary>
    private CardFace? face;

    public CrateStage(CrateBackdrop backdrop, string crateName)
    {
        this.backdrop = backdrop;
        title.text = crateName;
        remaining = new Pill(CardsRemainingLabel, "icons/cards-strain", iconSize: 32);
        var beam = new Image("ui/beam");
        Crate = new CrateAnimationController(crate);
        Box = new AnimatorBoxConnector(crate, beam);
        Card = new CrateCard(CardAnimator);
        CardAnimator.Front.Add(Card);
        this.Stretch().With(Box).Holding(
            new Widget().CenterAt(270, FloorY).With(Crate).Holding(
                crate.Pin(Anchor.Center, handle: Anchor.Bottom),
                beam.Pin(Anchor.Center, 0, -76, Anchor.Bottom)),
            new Widget().CenterAt(270, CardY).With(CardAnimator),
            subtitle.Wide(440),
            ribbon.CenterAt(270, 124).Holding(title),
            remaining.CenterAt(274, 716),
            hint.CenterAt(270, 798).Wide(480));
        // This handler is added before the popup adds its own to Burst, so the pill and hint have
        // moved by the time the popup updates their text.
        Crate.Burst += OnBurst;
        Crate.Opened += CardAnimator.Fly;
        CardAnimator.Revealed += OnRevealed;
    }

    public CrateAnimationController Crate { get; }

    public AnimatorBoxConnector Box { get; }

    public CrateCard Card { get; }

    public CrateCardAnimationController CardAnimator { get; } = new();

    public UILocSheet CardsRemainingLabel { get; } = new(null, TextStyles.OnDark);

    /// <summary>Puts a card face down into the crate. It shows the balance from before its drop.</summary>
    public void PutOnCard(CardFace next)
    {
        face = next;
        Card.Restart();
        Card.Refresh(next);
        Card.Tick(isSilent: true);
        Box.setAnimatorObjectRarity(next.Rarity);
    }

    /// <summary>Sends the shown card away and shuts the lid on the next.</summary>
    public void DismissCard()
    {
        Box.setAnimatorAction(eBoxAction.Close);
        CardAnimator.Leave();
        HideWords();
    }

    public void ShowCardsLeft(int count)
    {
        remaining.Active = count > 0;
        // Before the opening, the count includes the card waiting inside; afterwards it covers
        // only those still to come. A crate of three therefore reads 3 at first and 2 once it has
        // burst.
        if (!Crate.HasCrateBeenOpened)
        {
            CardsRemainingLabel.SetText(count == 1 ? "popup-crate-cards-one" : "popup-crate-cards", count);
            return;
        }
        CardsRemainingLabel.SetText(count == 1 ? "popup-crate-left-one" : "popup-crate-left", count);
        hint.SetText(count > 0 ? "popup-crate-tap-next" : "label-tap-to-go-on");
    }

    protected override void Poll() => hint.Zoom = 1 + (0.03f * (float)Math.Sin(FrameTime.RealNow * 4));

    private void HideWords()
    {
        foreach (Widget words in (Widget[])[ribbon, subtitle])
        {
            // Without this, a fade-in or zoom still running from the reveal would go on alongside
            // the fade-out.
            words.KillTweens();
            words.TweenFade(0, AnimatorBoxConnector.CloseSeconds);
        }
    }

    private void OnBurst()
    {
        Box.setAnimatorAction(eBoxAction.Open);
        if (crate.Skin is { } skin)
            SoundManager.Play(skin.SoundOpen);
        backdrop.Celebrate(handfuls: 1);
        HideWords();
        remaining.CenterAt(274, 888);
        hint.Style = TextStyles.OnDark with { Size = 16 };
        hint.CenterAt(270, 927);
    }

    private void OnRevealed()
    {
        if (face is null)
            return;
        backdrop.Tint(face.Rarity);
        // Rarity sets the amount, but a new card gets at least two handfuls: a new one of rarity 0
        // gets 2, a repeat gets 0, and rarity 3 gets 3 either way.
        backdrop.Celebrate(handfuls: Math.Max((int)face.Rarity, face.IsNew ? 2 : 0));
        title.text = face.Title;
        subtitle.text = face.Subtitle;
        // A manager's card is taller, so its subtitle starts at 432 + 222 = 654 instead of 610.
        subtitle.At(270, CardY + (face.Manager is null ? 178 : 222), Anchor.Top);
        subtitle.KillTweens();
        subtitle.TweenFade(1, WordsSeconds);
        ribbon.KillTweens();
        ribbon.Alpha = 1;
        ribbon.TweenZoom(1.1f, WordsSeconds).From(0.7f).Eased(Ease.OutBack);
    }
}
