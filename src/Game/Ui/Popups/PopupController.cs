namespace Greenstack.Game;

/// <summary>Opens and closes the screens by the names of their classes, and knows which are up.</summary>
public sealed class PopupController : Singleton<PopupController>
{
    private const int OrderStep = 50;

    private static readonly Lazy<Type[]> Classes = new(() =>
    [
        .. typeof(BasePopup).Assembly.GetExportedTypes()
            .Where(type => type.IsSubclassOf(typeof(BasePopup)) && !type.IsAbstract && !type.IsSubclassOf(typeof(SubPopup)))
            .OrderBy(type => type.Name, StringComparer.Ordinal),
    ]);

    /// <summary>The stack, newest last.</summary>
    private readonly List<BasePopup> m_popupBeingShown = [];

    /// <summary>
    /// All screens that haven't closed, in the order in which they were made. One that is hiding may already be off the stack.
    /// </summary>
    private readonly List<BasePopup> m_popupSaved = [];

    /// <summary>The classes of all the game's screens.</summary>
    public static IReadOnlyList<Type> GamePopups => Classes.Value;

    /// <summary>The classes that can be opened by name.</summary>
    public IReadOnlyList<Type> Popups { get => field ??= GamePopups; set; }

    public SceneObject PopupTransformParent => Owner;

    /// <summary>If empty, screens open without a sound.</summary>
    public string ShowSoundName { get; set; } = "Pop-In";

    public string HideSoundName { get; set; } = "Pop-Out";

    /// <summary>In real seconds; stamped when a screen begins to hide and again when it is gone.</summary>
    public double TimePopupHidden { get; private set; }

    public double TimeSincePopupHidden => FrameTime.RealNow - TimePopupHidden;

    /// <summary>The stack isn't empty. Screens that are hiding or haven't been shown yet count too.</summary>
    public bool IsSomethingBeingShown => TopPopup is not null;

    public bool IsSomethingBeingShownAndActive => TopMostPopup is not null;

    public bool IsPopupVisible => m_popupSaved.Exists(static popup => popup is { IsAlive: true, IsVisible: true });

    /// <summary>Nothing of the shop or the HUD can be seen.</summary>
    public bool IsSceneCovered => HighestCoverOrder() is not null;

    /// <summary>The top of the stack, visible or not.</summary>
    public BasePopup? TopPopup => m_popupBeingShown.FindLast(static popup => popup.IsAlive);

    /// <summary>The highest visible screen on the stack.</summary>
    public IPopup? TopMostPopup => m_popupBeingShown.FindLast(static popup => popup is { IsAlive: true, IsVisible: true });

    /// <summary>The class of that name, if it can be opened.</summary>
    public Type? Search(string name) => Popups.FirstOrDefault(type => type.Name == name);

    /// <summary>Whether there is such a class. To ask whether the screen is up, use <see cref="IsVisible"/>.</summary>
    public bool Exists(string name) => Search(name) is not null;

    public bool IsVisible(string name) => IsSomethingBeingShown && Find(name) is { IsVisible: true };

    /// <summary>The screen of that name, if it was made and hasn't closed. It may be hiding.</summary>
    public BasePopup? Find(string name)
    {
        foreach (BasePopup popup in m_popupSaved)
        {
            if (popup.IsAlive && popup.PopupName == name)
                return popup;
        }

        return null;
    }

    public T? Find<T>()
        where T : BasePopup => (T?)Find(typeof(T).Name);

    /// <summary>The screen of that class while the player sees it. Outside the play scene it is always null.</summary>
    public static T? Visible<T>()
        where T : BasePopup => Instance?.Find<T>() is { IsVisible: true } screen ? screen : null;

    /// <summary>
    /// Returns an existing screen unchanged, even if it is hiding, or else a new one. Null for an unknown name.
    /// </summary>
    public BasePopup? Get(string name, ePopupAppeareance appearance = ePopupAppeareance.APPEAR) =>
        Find(name) ?? Create(name, appearance);

    /// <inheritdoc cref="Get(string, ePopupAppeareance)"/>
    public T Get<T>(ePopupAppeareance appearance = ePopupAppeareance.APPEAR)
        where T : BasePopup, new() => Find<T>() ?? Create<T>(appearance);

    /// <summary>Shows an existing screen again, or else makes a new one. Null for an unknown name.</summary>
    public BasePopup? Create(string name, ePopupAppeareance appearance = ePopupAppeareance.APPEAR) =>
        BringBack(Find(name), appearance) ?? (Search(name) is { } type ? Make(type, appearance) : null);

    /// <inheritdoc cref="Create(string, ePopupAppeareance)"/>
    public T Create<T>(ePopupAppeareance appearance = ePopupAppeareance.APPEAR)
        where T : BasePopup, new() => (T)(BringBack(Find<T>(), appearance) ?? Make(typeof(T), appearance));

    /// <summary>Always makes a new screen, of the class at that place in <see cref="Popups"/>.</summary>
    public BasePopup Create(int index, ePopupAppeareance appearance) => Make(Popups[index], appearance);

    public void Event_Create(string name) => Create(name);

    public void Hide(string name)
    {
        if (Find(name) is { } popup)
            Hide(popup);
    }

    /// <summary>Hides a screen and removes it at once, without its animation.</summary>
    public void Hide(BasePopup popup)
    {
        popup.Hide();
        Remove(popup);
        GameEvents.Trigger_PopupStateChanged();
    }

    /// <summary>Destroys a screen. Returns null if it wasn't on the stack.</summary>
    public BasePopup? Remove(BasePopup popup)
    {
        TimePopupHidden = FrameTime.RealNow;
        UiPointer.Current.NoteChange();
        m_popupSaved.Remove(popup);
        popup.Owner.Destroy();
        return m_popupBeingShown.Remove(popup) ? popup : null;
    }

    /// <summary>Destroys all screens on the stack, and returns the lowest.</summary>
    public BasePopup? RemoveAll()
    {
        BasePopup? last = null;
        while (TopPopup is { } popup)
            last = Remove(popup);
        return last;
    }

    /// <param name="force">Also hides the screens that aren't on the stack.</param>
    public void HideAll(bool force = false)
    {
        HideAll([]);
        if (force)
            Owner.FindAllBelow<BasePopup>().FindAll(popup => !popup.BlocksPlay).ForEach(popup => popup.Hide());
    }

    public void HideAll(string nameToKeep) => HideAll([nameToKeep]);

    public void HideAll(IReadOnlyCollection<string> namesToKeep)
    {
        while (m_popupBeingShown.FindLast(MustGo) is { } popup)
            PopAndHide(popup);

        bool MustGo(BasePopup popup) => popup is { IsAlive: true, BlocksPlay: false } && !namesToKeep.Contains(popup.PopupName);
    }

    /// <summary>Like a click, the back key doesn't reach a screen that has only just come unasked.</summary>
    public void BackButtonAction()
    {
        if (TopPopup is { RootCanvas.Interactable: true, IsAbleToHideItself: true } popup)
            popup.OnBackKey();
    }

    public void PopupIsHiding(BasePopup popup)
    {
        TimePopupHidden = FrameTime.RealNow;
        PlaySound(popup.HideSoundName, HideSoundName);
    }

    /// <summary>Draws a screen above the others, without changing the stack.</summary>
    public bool MoveToTop(string name) => MoveTo(name, int.MaxValue);

    public bool MoveToBottom(string name) => MoveTo(name, 0);

    /// <summary>
    /// Leaves gaps between the screens' drawing orders, so that whatever is sorted within one stays below the next.
    /// </summary>
    public void RefreshPopupOrder()
    {
        int order = 0;
        foreach (SceneObject child in Owner.Children)
        {
            if (child.Find<BasePopup>() is not { RootCanvas.Active: true } popup)
                continue;
            order += OrderStep;
            popup.RootCanvas.Order = order;
            child.FindAllBelow<CanvasOffsetSorter>().ForEach(sorter => sorter.UpdateOrder());
        }
    }

    /// <summary>For a screen that is shown again after <see cref="HideAll(bool)"/> took it off.</summary>
    internal void ReturnToStack(BasePopup popup)
    {
        if (m_popupSaved.Contains(popup) && !m_popupBeingShown.Contains(popup))
            m_popupBeingShown.Add(popup);
    }

    protected override void OnLateUpdate()
    {
        // Backwards, since a screen may close and leave the list.
        for (int i = Owner.Children.Count - 1; i >= 0; i--)
            Owner.Children[i].Find<BasePopup>()?.Follow();

        Camera.Main?.LowestDrawn = HighestCoverOrder() is { } order ? (SortingLayer.Popup, order) : null;
    }

    private int? HighestCoverOrder()
    {
        int? highest = null;
        foreach (BasePopup popup in m_popupSaved)
        {
            if (popup is { IsAlive: true, CoversScene: true })
                highest = Math.Max(highest ?? 0, popup.RootCanvas.Order);
        }

        return highest;
    }

    private static void PlaySound(string own, string usual)
    {
        if (usual.Length > 0)
            SoundManager.Play(own.Length > 0 ? own : usual);
    }

    private BasePopup Make(Type type, ePopupAppeareance appearance)
    {
        var popup = (BasePopup)Activator.CreateInstance(type)!;
        PopupTransformParent.AddChildWith(popup);
        m_popupBeingShown.Add(popup);
        m_popupSaved.Add(popup);
        popup.Init(this);
        if (appearance == ePopupAppeareance.APPEAR)
            popup.Show();
        PlaySound(popup.ShowSoundName, ShowSoundName);
        return popup;
    }

    private BasePopup? BringBack(BasePopup? popup, ePopupAppeareance appearance)
    {
        if (popup is null || appearance != ePopupAppeareance.APPEAR)
            return popup;

        // It is drawn on top from now on, so it must also be the top screen for the back key and the HUD.
        m_popupBeingShown.Remove(popup);
        m_popupBeingShown.Add(popup);
        popup.Show();
        return popup;
    }

    private void PopAndHide(BasePopup popup)
    {
        m_popupBeingShown.Remove(popup);
        popup.Hide();
    }

    private bool MoveTo(string name, int index)
    {
        BasePopup? popup = Find(name);
        popup?.Owner.SetSiblingIndex(index);
        RefreshPopupOrder();
        return popup is not null;
    }
}
