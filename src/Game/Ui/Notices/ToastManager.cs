namespace Greenstack.Game;

/// <summary>Announces what the player achieved on small cards below the top bar, the newest on top.</summary>
public sealed class ToastManager : Singleton<ToastManager>
{
    /// <summary>More would bury the shop, so a further toast takes the oldest one's card.</summary>
    public const int MostCards = 4;

    private const float FirstDepth = 212;
    private const float Step = Toast.CardHeight + 20;

    private readonly Canvas canvas = new(SortingLayer.Overlay, OverlayOrder.Toasts);
    private readonly Queue<ToastData> toastToCreate = new();
    private readonly List<Toast> activeToastObjects = [];
    private readonly Pool<Toast> pool;

    public ToastManager() => pool = new Pool<Toast>(() => canvas.AddChild(new Toast(this)));

    /// <summary>The cards on the screen, oldest first.</summary>
    public IReadOnlyList<Toast> ActiveToastObjects => activeToastObjects;

    public Sprite DefaultIcon { get; } = SpriteCatalog.Current.Get("ui/star");

    public void CreateToast(Sprite? icon, string? message, Color? iconColor = null)
    {
        if (string.IsNullOrEmpty(message))
        {
            Log.Warning("ToastManager::CreateToast -- skipping, message is blank!");
            return;
        }

        // A leading "!" marks a token that has no text.
        if (LocalizationManager.Resolve(message) is [not '!', ..] text)
            toastToCreate.Enqueue(new ToastData(icon, iconColor ?? Color.White, text));
    }

    public void RestoreToastObject(Toast card)
    {
        activeToastObjects.Remove(card);
        card.Reset();
        pool.Put(card);
    }

    protected override void OnAttach() => Owner.AddChild(canvas);

    protected override void OnUpdate()
    {
        if (!toastToCreate.TryDequeue(out ToastData toast))
            return;
        if (activeToastObjects.Count == MostCards)
            RestoreToastObject(activeToastObjects[0]);

        Toast card = pool.Take();
        activeToastObjects.Add(card);
        card.Create(toast.Message, toast.Icon, toast.IconColor);
        for (int age = 0; age < activeToastObjects.Count; age++)
            activeToastObjects[^(age + 1)].SlideTo(FirstDepth + (Step * age));
    }
}
