namespace Greenstack.Game;

/// <summary>Reads what is packaged with the game.</summary>
public static class ResourceDataManager
{
    /// <param name="path">Without its extension, such as "Config/LocalGameConfig".</param>
    public static string? LoadText(string path)
    {
        string? text = PackagedFiles.ReadText(path);
        if (text is null)
            Log.Error($"Failed to find Text resource: {path}");
        return text;
    }
}
