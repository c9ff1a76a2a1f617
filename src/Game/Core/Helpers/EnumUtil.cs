namespace Greenstack.Game;

/// <summary>Enumeration values by name.</summary>
public static class EnumUtil
{
    public static T[] GetValues<T>()
        where T : struct, Enum => Enum.GetValues<T>();

    /// <exception cref="ArgumentException">No value has that name; case matters.</exception>
    public static T ParseEnum<T>(string value)
        where T : struct, Enum => Enum.Parse<T>(value);
}
