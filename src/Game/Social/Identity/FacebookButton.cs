namespace Greenstack.Game;

/// <summary>Starts the Facebook login, and shows how many gems it pays, if any.</summary>
public sealed class FacebookButton : TextButton
{
    /// <param name="textKey">If null, the button shows the service's name and symbol.</param>
    public FacebookButton(string? textKey = null)
        : base(Tone.Blue, textKey, () => FacebookManager.Instance.Login(), textKey is null ? "ui/sym-friends" : null)
    {
        Name = PopupTestSignIn.NameOf(SignInService.Facebook);
        TextSize = 17;
        Padding = Padding with { Left = 8, Right = 8 };
        if (textKey is null)
            Caption.text = Name;
        var gems = new NumberLabel(() => FacebookManager.ConnectReward, count => $"+{count}", TextStyles.On(Tone.Blue, 16));
        Caption.Parent!.AddChild(
            new Row { Gap = 0, Children = [new Icon("icons/gem", 26), gems] }.ShownWhen(() => FacebookManager.ConnectReward > 0));
    }
}
