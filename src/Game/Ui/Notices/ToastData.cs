namespace Greenstack.Game;

/// <summary>A toast that waits for its turn.</summary>
/// <param name="Subject">The control whose purchase it announces, if any.</param>
public readonly record struct ToastData(Sprite? Icon, Color IconColor, string Message, Widget? Subject = null);
