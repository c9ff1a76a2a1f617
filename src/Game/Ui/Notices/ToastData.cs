namespace Greenstack.Game;

/// <summary>A toast that waits for its turn.</summary>
public readonly record struct ToastData(Sprite? Icon, Color IconColor, string Message);
