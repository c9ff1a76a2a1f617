namespace Greenstack.Game;

/// <summary>The white field for a name or a code.</summary>
public sealed class InputField : TextInput
{
    public InputField(string? placeholderKey = null)
        : base(TextStyles.Name)
    {
        SetSprite("ui/input");
        FocusedSprite = SpriteCatalog.Current.Get("ui/input-on");
        if (placeholderKey is not null)
            Placeholder = LocalizationController.Format(placeholderKey);
    }
}
