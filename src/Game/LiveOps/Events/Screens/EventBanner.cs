namespace Greenstack.Game;

/// <summary>
/// The wide picture of an event's place, cropped to this widget, or a spinner while it loads. It
/// holds the event's skin while it lives.
/// </summary>
public sealed class EventBanner : Widget
{
    public const string OnPaper = "ui/picture-frame";
    public const string OnDark = "ui/picture-frame-dark";

    private static readonly Vector2 NaturalSize = new(400, 160);

    private readonly SkinHold hold = new();

    /// <param name="zoom">Must be enough to cover the widget.</param>
    /// <param name="frame">One of the constants: the background that shows at the round corners.</param>
    public EventBanner(float zoom, string frame = OnPaper)
    {
        Picture = new Image().Sized(NaturalSize.X * zoom, NaturalSize.Y * zoom).Pin(Anchor.Center);
        Scene = new Widget { Clips = true, Children = [Picture] }.Stretch();
        Spinner spinner = new Spinner(56).Pin(Anchor.Center).ShownWhen(() => hold.IsLoading);
        this.Holding(Scene, new Image(frame).Stretch(), spinner).With(hold);
    }

    public Image Picture { get; }

    /// <summary>What is added here stands in front of the picture, and is cropped with it.</summary>
    public Widget Scene { get; }

    /// <param name="pictureOf">Chooses among the skin's banners.</param>
    /// <param name="arrived">
    /// Gets the skin as soon as the picture can be drawn, or null if it can't be loaded. It isn't called once the widget is gone.
    /// </param>
    public void Load(EventSetting liveEvent, Func<LocationSkin, string> pictureOf, Action<LocationSkin?>? arrived = null) =>
        hold.Load(liveEvent.Key, pictureOf, skin =>
        {
            if (skin is not null)
                Picture.Sprite = AssetManager.Required.FindSprite(pictureOf(skin));
            arrived?.Invoke(skin);
        });

    private sealed class SkinHold : BaseComponent
    {
        private readonly List<string> held = [];
        private readonly List<AtlasHold> art = [];
        private int loads;

        public bool IsLoading => loads > 0;

        public void Load(string eventKey, Func<LocationSkin, string> pictureOf, Action<LocationSkin?> arrived)
        {
            loads++;
            LocationSkinManager.GetSkin(eventKey, skin =>
            {
                if (skin is not null)
                {
                    held.Add(eventKey);
                    art.Add(SpriteCatalog.Current.Hold(pictureOf(skin)));
                }

                CoroutineManager.Spawn(Routine.Delay(Wait.Until(() => art.TrueForAll(static hold => hold.IsDone)), () =>
                {
                    loads--;
                    if (IsAlive)
                        arrived(skin);
                    else
                        Release();
                }));
            });
        }

        protected override void OnDestroy() => Release();

        private void Release()
        {
            held.ForEach(key => LocationSkinManager.InstanceOrNull?.UnloadSkin(key));
            held.Clear();
            art.ForEach(static hold => hold.Dispose());
            art.Clear();
        }
    }
}
