/*
 * Presents up to three manager cards on a stage, with a free crate below. Build fills the cards
 * and lays out the window, and OnStart spreads two of them and keeps the bag bouncing.
 * ClaimFreeCrate ends the popup, hiding it before the crate is given.
 */
namespace Greenstack.Game;

/// <summary>Tells players who began before managers had levels that they now do, and gives them a crate to start with.</summary>
public sealed class PopupManagersIntro : BasePopup
{
    private const float FanSeconds = 0.4f;
    private const float FanDegrees = 9;
    private const float FanWay = 108;
    private const float SecondsBetweenBounces = 2;

    /// <summary>
    /// The third card is the slightly larger one and stays in the middle.
    /// </summary>
    private readonly ManagerCard[] cards = [new(0.86f), new(0.86f), new(0.98f)];
    private readonly Icon bag = new("goods/crate-manager-1", 112);

    public PopupManagersIntro() => TapAnywhereToHide = false;

    public void ClaimFreeCrate()
    {
        // A press that arrives when the popup is no longer visible gives no crate.
        if (!IsVisible)
            return;

        Hide();
        CrateDelivery.Give(CrateSkinType.Manager1);
    }

    protected override void OnStart()
    {
        // Zip ends with the shorter sequence, so only the first two cards move: one to -108 turned
        // by 9 degrees, the other to 108 turned by -9.
        foreach ((ManagerCard card, int side) in cards.Zip([-1, 1]))
        {
            card.TweenOffset(new Vector2(side * FanWay, -12), FanSeconds).Eased(Ease.OutBack);
            card.TweenRotate(-side * FanDegrees, FanSeconds).Eased(Ease.OutBack);
        }

        CallRepeatedly(FanSeconds, SecondsBetweenBounces, () => bag.PunchScale(new Vector2(-0.08f, 0.12f), 0.4f));
    }

    protected override Widget Build()
    {
        var stage = new Stage(Stage.Of(RarityLevels.Epic), raysSize: 620);
        // Managers beyond the third are ignored, and with fewer than three the spare cards are not
        // put on the stage.
        foreach ((ManagerCard card, ManagerSetting manager) in cards.Zip(GameSettingsManager.FindManagersForCountry()))
        {
            card.Info.RevealsLocked = true;
            card.Info.Show(manager);
            stage.AddChild(card.Pin(Anchor.Center));
        }

        return new Window(WindowFrame.Gold, "popup-managers-intro-title")
        {
            Padding = new Edges(26, 56, 26, 32),
            Children =
            [
                stage.Tall(250),
                new UILocSheet("popup-managers-intro-headline", TextStyles.Heading),
                new UILocSheet("popup-managers-intro-text") { Wrap = true },
                new Panel().Holding(new Row { Gap = 16 }.Holding(
                    bag.Tall(84),
                    new TextButton(Tone.Blue, "label-open-for-free", ClaimFreeCrate).Tall(58).Flexible())),
            ],
        };
    }
}
