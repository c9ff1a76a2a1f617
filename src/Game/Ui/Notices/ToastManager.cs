namespace Greenstack.Game;

/// <summary>
/// Announces what the player achieved on small cards, the newest nearest the edge. They stand below the top bar, or at the
/// foot of the view while they would hide a screen's title or what is being bought.
/// </summary>
public sealed class ToastManager : Singleton<ToastManager>
{
    /// <summary>More would hide the shop, so another toast replaces the oldest one once there has been time to read it.</summary>
    public const int MostCards = 2;

    /// <summary>Quick purchases make news faster than it can be read, and what waits any longer is out of date.</summary>
    private const int MostWaiting = 5;

    private const float ReadingSeconds = 1.2f;
    private const float FirstDepth = 212;
    private const float Step = Toast.CardHeight + 20;

    /// <summary>Narrower, because screens have their buttons close to their foot.</summary>
    private const float StepAtFoot = Toast.CardHeight + 6;

    private const float HighestDepth = (Toast.CardHeight / 2) + 6;
    private const float LowestDepth = Screen.Height - HighestDepth;

    private readonly Canvas canvas = new(SortingLayer.Overlay, OverlayOrder.Toasts);
    private readonly Queue<ToastData> toastToCreate = new();
    private readonly List<Toast> activeToastObjects = [];
    private readonly PoolManager pool;
    private bool isSubjectHigh;

    public ToastManager() => pool = canvas.Add(new PoolManager(() => new Toast(this)));

    /// <summary>The cards on the screen, oldest first.</summary>
    public IReadOnlyList<Toast> ActiveToastObjects => activeToastObjects;

    /// <summary>The height that the toasts take up at the foot, including the gaps.</summary>
    public float StackHeight => activeToastObjects.Count * StepAtFoot;

    public Sprite DefaultIcon { get; } = SpriteCatalog.Current.Get("ui/star");

    /// <param name="subject">The control that was used. The card keeps clear of it, and replaces its last one.</param>
    public void CreateToast(Sprite? icon, string? message, Color? iconColor = null, Widget? subject = null)
    {
        if (string.IsNullOrEmpty(message))
        {
            Log.Warning("ToastManager::CreateToast -- skipping, message is blank!");
            return;
        }

        // A leading "!" marks a token that has no text.
        if (LocalizationManager.Resolve(message) is not [not '!', ..] text)
            return;
        if (toastToCreate.Count == MostWaiting)
            toastToCreate.Dequeue();
        toastToCreate.Enqueue(new ToastData(icon, iconColor ?? Color.White, text, subject));
    }

    public void RestoreToastObject(Toast card)
    {
        activeToastObjects.Remove(card);
        card.Reset();
        pool.Put(card);
    }

    protected override void OnAttach() => Owner.AddChild(canvas);

    protected override void OnStart() => Listen(GameEvents.OnPopupStateChanged, Restack);

    protected override void OnUpdate()
    {
        bool hasRoom = activeToastObjects.Count < MostCards || activeToastObjects[0].Age >= ReadingSeconds;
        if (hasRoom && toastToCreate.TryDequeue(out ToastData toast))
            Present(toast);
    }

    private void Present(ToastData toast)
    {
        if (toast.Subject is not null && activeToastObjects.Find(shown => shown.Subject == toast.Subject) is { } outdated)
            RestoreToastObject(outdated);
        if (activeToastObjects.Count == MostCards)
            RestoreToastObject(activeToastObjects[0]);

        var card = (Toast)pool.Pull()!;
        activeToastObjects.Add(card);
        card.Create(toast.Message, toast.Icon, toast.IconColor);
        card.Subject = toast.Subject;
        isSubjectHigh = toast.Subject.OrNull()?.ScreenRect.Center.Y > Screen.Bounds.Center.Y;
        Restack();
    }

    private void Restack()
    {
        (float newest, float step) = PopupController?.TopMostPopup switch
        {
            BasePopup { WantsToastsHigh: true } => (HighestDepth, Step),
            { } screen => (LowestDepth - screen.FootHeight, -StepAtFoot),
            null when isSubjectHigh => (LowestDepth - HUDController.MainBarHeight, -StepAtFoot),
            null => (FirstDepth, Step),
        };
        for (int age = 0; age < activeToastObjects.Count; age++)
            activeToastObjects[^(age + 1)].SlideTo(newest + (step * age));
    }
}
