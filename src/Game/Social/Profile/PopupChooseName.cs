namespace Greenstack.Game;

/// <summary>The player's name and avatar. The first name is free; every change costs gems.</summary>
public sealed class PopupChooseName : BasePopup
{
    /// <summary>The backend doesn't accept longer ones.</summary>
    private const int LongestName = 16;

    private readonly InputField inputField = InputField.Prominent(LongestName);
    private readonly UILocSheet Description = new(null, NoticeParts.Prompt);
    private readonly Avatar AvatarIcon = new(116);

    /// <summary>The player has chosen a name before, so this screen charges gems.</summary>
    private readonly bool isChange = GameState.HasSetPlayerName;

    private string _playerName = "";
    private Action<string>? _callbackWhenNameSet;
    private bool isLoading;

    public PopupChooseName() => ShowGemsHUD = isChange;

    private bool CanAfford => !isChange || GameState.Gems >= DefaultSettings.NameResetCost;

    /// <param name="src">Who is asking. It makes no difference.</param>
    /// <param name="callbackOnNameAssigned">Called for a first name, but not when a name is changed.</param>
    public void ShowNamePopup(string src, Action<string>? callbackOnNameAssigned)
    {
        _callbackWhenNameSet = callbackOnNameAssigned;
        Show();
    }

    public override void OnShow()
    {
        // A name that was sent earlier may only now have been accepted.
        HoldsWhile = () => isChange == GameState.HasSetPlayerName;
        Refresh();
    }

    public void Refresh()
    {
        isLoading = false;
        inputField.Text = "";
        inputField.Placeholder = isChange ? OutsideText.Name(GameState.PlayerName) : "";
        Description.SetText(isChange ? "label-nameReset" : "label-nameChoose");
        RefreshPlayerAvatar();
    }

    public void RefreshPlayerAvatar()
    {
        if (string.IsNullOrEmpty(GameState.PlayerAvatar))
            GameState.PlayerAvatar = GameState.GetRandomOwnedAvatar;
        AvatarIcon.Show(GameState.PlayerAvatar);
    }

    /// <summary>The name is sent as it was typed, since the backend decides what counts as a name.</summary>
    public void OnNameSubmit()
    {
        if (isLoading)
            return;
        _playerName = inputField.Text;
        if (!CanAfford)
        {
            OverlayMessageManager.Say("om-notEnoughForNameReset");
            return;
        }

        isLoading = true;
        SendPlayerNicknameSetApi(_playerName);
    }

    public void AvatarBtnPressed() => popupController.Create<PopupChooseAvatar>();

    /// <param name="isAuto">The name was given to the player automatically, so they may still choose one for free.</param>
    public void CreatePlayerName(string name, bool isAuto)
    {
        GameState.PlayerName = name;
        GameState.HasSetPlayerName = !isAuto;
        HideIfOpen();
        Action<string>? callback = _callbackWhenNameSet;
        _callbackWhenNameSet = null;
        callback?.Invoke(name);
    }

    protected override Widget Build()
    {
        inputField.Submitted += _ => OnNameSubmit();
        inputField.EnabledWhen = () => !isLoading;
        var pencil = new Image(RoundButton.Gold).Wide(42).Holding(new Icon("ui/sym-edit", 24).Pin(Anchor.Center, 0, -2));
        GameButton head = new GameButton(AvatarBtnPressed).Named("Avatar").Holding(AvatarIcon, pencil.CenterAt(106, 98));
        var change = new GemButton(() => DefaultSettings.NameResetCost, OnNameSubmit, "popup-name-change");
        Widget confirm = isChange ? change : new TextButton(Tone.Green, "label-ok", OnNameSubmit);

        return NoticeParts.Window("popup-name-title").Holding(
            new Stage(Stage.Of(RarityLevels.Epic)).Tall(150).Holding(
                head.Pin(Anchor.Center, 0, 2).ShownWhen(() => !isLoading),
                new Spinner(64).Pin(Anchor.Center).ShownWhen(() => isLoading)),
            Description,
            inputField,
            NoticeParts.Foot(confirm.ShownWhen(() => !isLoading)));
    }

    /// <summary>
    /// There is nothing else to type into, so the field takes the keyboard back, for instance after the player has chosen a head.
    /// </summary>
    protected override void OnUpdate()
    {
        if (!isLoading && !inputField.IsFocused && popupController.TopMostPopup == this)
            inputField.Select();
    }

    private void SendPlayerNicknameSetApi(string name)
    {
        var request = new ApiRequest("/players/nickname/set") { callback = ProcessSetNameResponse };
        request.AddField("name", name);
        request.AddField("state", GameStateSaveManager.Instance.Save());
        request.Send();
    }

    /// <summary>The reply may come after the screen has closed, but an accepted name still counts.</summary>
    private void ProcessSetNameResponse(ApiResponse response)
    {
        bool wasRefused = response.ContainsKey("error");
        if (!wasRefused && response.ContainsKey("success"))
        {
            UpdateName();
            return;
        }

        if (IsAlive)
            Refresh();
        OverlayMessage?.Show(
            wasRefused ? OutsideText.Line(response.GetText("error")) : LocalizationController.Format("om-problemSaving"));
    }

    /// <summary>The backend has left out the spaces around the name.</summary>
    private void UpdateName()
    {
        string name = _playerName.Trim();
        if (isChange)
            ResetPlayerName(name);
        else
            CreatePlayerName(name, isAuto: false);
    }

    private void ResetPlayerName(string name)
    {
        HideIfOpen();

        // An older save may still have such spaces.
        if (name != GameState.PlayerName?.Trim() && !GameState.DeductGems(DefaultSettings.NameResetCost, "Name-Reset", "Name"))
        {
            OverlayMessageManager.Say("label-notEnoughGems");
            return;
        }

        GameState.PlayerName = name;
        OverlayMessageManager.Say("om-yourNameIs", name);
    }

    private void HideIfOpen()
    {
        if (IsAlive)
            Hide();
    }
}
