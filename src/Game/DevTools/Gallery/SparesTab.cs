/*
 * Builds the gallery's exhibits of pieces that can be watched at work, grouped by theme in
 * ListSections. Activation and Animation make theirs through Stand.Piece, each with a callback
 * that fills a fresh Stand. The callback doesn't run when the list is made, but when the exhibit
 * is built and again on each restart, so a piece keeps its state in the objects created there. A
 * callback that sets OnTap replaces the restart with its own action. Otherwise a tap rebuilds the
 * stand, and IsSecondTurn goes false, true, false and so on.
 */
using static Greenstack.Game.Stand;

namespace Greenstack.Game;

/// <summary>
/// The finished pieces that no screen uses yet, all of them working. A tap uses a piece, or restarts it. Only
/// <see cref="SafeArea"/> is missing: nothing ever covers the edges of a window.
/// </summary>
internal sealed partial class SparesTab : IGalleryTab
{
    private const string Gem = "icons/gem";
    private const string Crown = "icons/crown";
    private const string Coin = "icons/event-coin";

    /// <summary>
    /// Three sprites, so PutRow places them at x = -50, 0 and 50. The selector below also wraps its
    /// index at this array's length.
    /// </summary>
    private static readonly string[] Medals = ["icons/medal-1", "icons/medal-2", "icons/medal-3"];

    public string Title => "Spares";

    public IReadOnlyList<GallerySection> ListSections(Gallery gallery) =>
    [
        new("coming and going", Columns: 3, RowHeight: 136, [.. Activation()]),
        new("moving", Columns: 3, RowHeight: 136, [.. Animation()]),
        new("following", Columns: 3, RowHeight: 136, [.. Following()]),
        new("sizes", Columns: 3, RowHeight: 136, [.. Sizing()]),
        new("front and back", Columns: 2, RowHeight: 136, [.. Sorting()]),
        new("variety", Columns: 3, RowHeight: 136, [.. Variety()]),
        new("wide views", Columns: 3, RowHeight: 136, [.. ViewShape()]),
        new("controls", Columns: 2, RowHeight: 136, [.. Controls()]),
        new("layouts", Columns: 2, RowHeight: 340, [.. Layouts()]),
    ];

    /// <summary>
    /// Pieces that set no OnTap get new sprites on a tap, which is what brings back one that has
    /// been disabled or destroyed.
    /// </summary>
    private static IEnumerable<Exhibit> Activation() =>
    [
        Piece(nameof(DelayStart), stand =>
        {
            // The delays come to 0, 0.7 and 1.4 along the row.
            DelayStart[] parts = [.. stand.PutRow(Medals).Select((part, i) => part.Add(new DelayStart(i * 0.7f)))];
            // Age counts from the creation of this Stand, so after a restart the parts are given
            // times from 0 again.
            stand.OnRefresh = () => Array.ForEach(parts, part => part.SetTime(stand.Age));
        }),
        Piece(nameof(DisableAfterDelay), stand => stand.Put(Gem).Add(new DisableAfterDelay(1))),
        Piece(nameof(DestroyAfterDelay), stand => stand.Put(Crown).Add(new DestroyAfterDelay(1))),
        Piece(nameof(HideIfNotPlatform), stand =>
        {
            // The first turn names the platform the game runs on, the second one that can't match,
            // so taps alternate between both outcomes.
            string platform = stand.IsSecondTurn ? "Elsewhere" : BuildInfoManager.Platform;
            stand.Put(Gem).Add(new HideIfNotPlatform(platform));
            stand.Say(platform);
        }),
        Piece(nameof(Pause), stand =>
        {
            // Kept in a variable because the same instance must sit on the wheel and answer its
            // press and release.
            var pause = new Pause();
            Button wheel = stand.Hold(new Button(Coin)).With(pause).With(new ConstantRotator { Speed = -90 });
            wheel.Pressed += pause.PauseTime;
            wheel.Released += pause.UnPause;
            stand.Say("Hold it");
        }),
        Piece(nameof(ObjectActiveController), stand =>
        {
            var notice = new Label("Nothing made", TextStyles.Name) { Active = false };
            Row parts = new Row { Gap = 6, Justify = Alignment.Center }.Holding(
                new Icon(Coin, 30), new Label("12", TextStyles.Name), new Icon("ui/sym-chevron-right", 16),
                new Label("30", TextStyles.Name), notice);
            // The controller goes on the widget around the row, while the tap switches only the
            // notice inside it. Any other change seen is the controller's doing.
            stand.Hold(new Widget().Holding(parts)).Add(new ObjectActiveController());
            stand.OnTap = () => notice.Active = !notice.Active;
        }),
        Piece(nameof(CopyActiveFromObject), stand =>
        {
            SceneObject[] pair = stand.PutRow(Gem, Crown);
            pair[0].Add(new CopyActiveFromObject(pair[1]));
            // Only the gem's state is flipped here. Nothing in this callback touches the crown's,
            // so the component alone links the two.
            stand.OnTap = () => pair[0].Active = !pair[0].Active;
        }),
        Piece(nameof(GameObjectActiveSelector), stand =>
        {
            var selector = new GameObjectActiveSelector { GameObjects = [.. stand.PutRow(Medals)] };
            stand.Add(selector);
            // Steps 0, 1, 2 and back to 0. The divisor must equal the number of GameObjects, and
            // both come from Medals.
            stand.OnTap = () => selector.SetSelection((selector.selection + 1) % Medals.Length);
        }),
    ];

    private static IEnumerable<Exhibit> Animation() =>
    [
        Piece(nameof(FrameAnimation), stand => stand.Add(new FrameAnimation { Frames = stand.PutRow(Medals), Speed = 0.4f })),
        Piece(nameof(SpriteRendererAnimation), stand => stand.Put(Gem).Add(new SpriteRendererAnimation
        {
            frames = [.. Medals.Append(Gem).Select(SpriteCatalog.Current.Get)],
            framerate = 3,
        })),
        Piece(nameof(ConstantPulse), stand =>
        {
            ConstantPulse pulse =
                stand.Put(Gem).Add(new ConstantPulse { minimum = 0.7f, maximum = 1.1f, speed = 1.5f, isPulsing = true });
            stand.OnTap = () => pulse.isPulsing = !pulse.isPulsing;
        }),
        Piece(nameof(ConstantRotator), stand =>
        {
            ConstantRotator rotator = stand.Put(Coin).Add(new ConstantRotator { Speed = 90 });
            // Flipping the sign turns it the other way at the same speed: 90, -90, 90. A restart
            // would lose the direction.
            stand.OnTap = () => rotator.Speed *= -1;
        }),
        Piece(nameof(RotateRect), stand =>
        {
            RotateRect rotator = stand.Put(Coin).Add(new RotateRect { speed = 1 });
            stand.OnTap = () => rotator.speed *= -1;
        }),
        Piece(nameof(PopupScriptAnimation), stand => stand.Put(Crown).Add(new PopupScriptAnimation(1.5f))),
        Piece(nameof(ButtonShineAnimation), stand =>
        {
            // Clipping hides the star outside the plate. Half of the width of 130 is 65, so the
            // run from 90 to -90 starts and ends beyond the edges.
            Panel plate = stand.Hold(new Panel(Panel.TileGold) { Clips = true }.Sized(130, 60));
            // Placed far off at 999, so that it isn't seen before the animation moves it.
            SceneObject shine = plate.AddChild(Art("ui/star", 999));
            plate.Add(new ButtonShineAnimation { Shine = shine, StartX = 90, EndX = -90, LoopDelay = 0.5f });
        }),
        Piece(nameof(SpriteGroupAlpha), stand =>
        {
            stand.PutRow(Gem, Crown);
            SpriteGroupAlpha group = stand.Add(new SpriteGroupAlpha());
            // Anything below 1 goes back to 1, so taps alternate between full and 0.3.
            stand.OnTap = () => group.alpha = group.alpha < 1 ? 1 : 0.3f;
        }),
        Piece(nameof(LinkAlphaChannels), stand =>
        {
            Icon picture = stand.Hold(new Icon(Gem, 60));
            // Say returns the label it writes, which serves here as the other end of the link. The
            // tap changes only the picture's alpha, between 255 and 80.
            stand.Add(new LinkAlphaChannels(stand.Say("Gem"), picture));
            stand.OnTap = () => picture.Color = picture.Color.A < 255 ? Color.White : new Color(Color.White, 80);
        }),
        Piece(nameof(RestartParticleSystem), stand =>
            stand.Put("icons/gift").With(new ParticleEmitter(Sparks)).Add(new RestartParticleSystem())),
        Piece(nameof(SpriteTextureScroll), stand =>
        {
            stand.Clips = true;
            // Both strips must exist before the loop, because each is given the other's renderer:
            // 1 - i turns 0 into 1 and 1 into 0. They start 64 apart, the same distance as the
            // scroll's target.
            SceneObject[] strips = [stand.Put("icons/strain"), stand.Put("icons/strain", 0, 64)];
            for (int i = 0; i < 2; i++)
                strips[i].Add(new SpriteTextureScroll { yTarget = -64, sprite = strips[1 - i].Find<SpriteRenderer>() });
        }),
        Piece(nameof(BoneVisToggleOnAnim), stand =>
        {
            SceneObject star = stand.Put("ui/star", 40, 20);
            // "Back" in the next line must match a clip name in Swinging.
            Animator animator = Swinging(stand.Put("icons/hand"));
            animator.Owner.Add(new BoneVisToggleOnAnim(["Back"], [star]));
        }),
        Piece(nameof(ReverseController), stand =>
        {
            Animator animator = Swinging(stand.Put("icons/arrow")).OnTrigger("Reverse", "Back");
            // The value is set once per start, so a tap restarts the piece with the opposite one,
            // and the label shows which clip is playing.
            animator.Owner.Add(new ReverseController { reverse = stand.IsSecondTurn });
            stand.OnRefresh = () => stand.Say(animator.CurrentClipName);
        }),
        Piece(nameof(randAnim), stand =>
        {
            // Created before the clip, whose callback reads "rand" from it on each showing.
            var animator = new Animator();
            SceneObject dial = stand.Put("icons/arrow").With(animator);
            // The clip names itself as its successor and so repeats. A "rand" of 0.25 turns the
            // dial to 90 degrees.
            AnimationClip turn = new AnimationClip("Turn", 1) { Next = "Turn" }
                .Shows(_ => dial.Rotation = 360 * animator.GetFloat("rand"));
            animator.Add(new randAnim().AttachTo(turn, animator));
        }),
    ];

    /// <summary>
    /// Each clip names the other as its successor and begins at the angle where that one ends, so
    /// the swing from -30 to 30 and back repeats without a jump. Callers refer to the clips by
    /// these names.
    /// </summary>
    private static Animator Swinging(SceneObject hand) => hand.Add(new Animator(
        new AnimationClip("Forth", 1) { Next = "Back" }.Track(-30, 30, Ease.InOutSine, turn => hand.Rotation = turn),
        new AnimationClip("Back", 1) { Next = "Forth" }.Track(30, -30, Ease.InOutSine, turn => hand.Rotation = turn)));
}
