namespace Greenstack.Engine;

/// <summary>
/// Where the stand-ins for outside services offer their switches, such as "No video". The cheat panel shows whatever it
/// finds here, so the game needn't know the stand-ins. A real service has no switches.
/// </summary>
public sealed class Switchboard
{
    public static Switchboard Current => World.Shared<Switchboard>();

    public List<Lever> Switches { get; } = [];

    public List<Choice> Choices { get; } = [];

    public List<Deed> Deeds { get; } = [];

    public List<Field> Fields { get; } = [];

    /// <summary>Null where the servers are real and their time can't be moved.</summary>
    public IMovableClock? ServerClock { get; set; }

    /// <summary>
    /// Lets time pass for the servers, so that dates change. The game learns of it as it would after an absence.
    /// </summary>
    public void MoveServerClock(TimeSpan by)
    {
        ServerClock?.Offset += by;
        World.Current.SetPaused(true);
        World.Current.SetPaused(false);
    }

    public void AddSwitch(string caption, Func<bool> isOn, Action<bool> set) => Switches.Add(new Lever(caption, isOn, set));

    /// <param name="options">Two to four words.</param>
    public void AddChoice(string caption, string[] options, Func<int> chosen, Action<int> choose) =>
        Choices.Add(new Choice(caption, options, chosen, choose));

    /// <summary>A button that makes a stand-in do something once.</summary>
    public void AddDeed(string caption, Action run) => Deeds.Add(new Deed(caption, run));

    /// <summary>A text field, with buttons that hand its text to a stand-in.</summary>
    public void AddField(string caption, params (string Caption, Action<string> Run)[] buttons) =>
        Fields.Add(new Field(caption, buttons));

    public sealed record Field(string Caption, (string Caption, Action<string> Run)[] Buttons);

    public sealed record Lever(string Caption, Func<bool> IsOn, Action<bool> Set);

    public sealed record Choice(string Caption, string[] Options, Func<int> Chosen, Action<int> Choose);

    public sealed record Deed(string Caption, Action Run);
}
