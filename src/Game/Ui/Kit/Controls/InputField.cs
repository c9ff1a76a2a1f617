namespace Greenstack.Game;

/// <summary>The white field for a name or a code.</summary>
public sealed class InputField : TextInput
{
    public InputField(string? placeholderKey = null, TextStyle? style = null)
        : base(style ?? TextStyles.Name)
    {
        SetSprite("ui/input");
        FocusedSprite = SpriteCatalog.Current.Get("ui/input-on");
        if (placeholderKey is not null)
            Placeholder = LocalizationController.Format(placeholderKey);
    }

    /// <summary>A screen's main field: tall, with large centred letters.</summary>
    public static InputField Prominent(int maxLength) =>
        new(style: TextStyles.Name with { Size = 22 }) { Name = "Input", Height = 54, MaxLength = maxLength, IsCentered = true };
}
