namespace Greenstack.Game;

/// <summary>An English text that travels with the design data.</summary>
public sealed class LabelSetting : BaseNonComponent
{
    public string Key = "";
    public string Body_En = "";
}
