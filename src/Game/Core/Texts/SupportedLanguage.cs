namespace Greenstack.Game;

/// <summary>The languages of the game. The numbers are saved.</summary>
public enum SupportedLanguage
{
    /// <summary>Not chosen yet.</summary>
    Default = 0,
    English = 1,
    Spanish = 2,
    French = 3,
    German = 4,
    Italian = 5,
    Portuguese = 6,
}
