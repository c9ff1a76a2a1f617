using System.Reflection;

namespace Greenstack.Game;

/// <summary>Which build is running.</summary>
public static class BuildInfoManager
{
    /// <summary>The platform whose design data, bundles and backend records this build shares.</summary>
    public const string Platform = "Android";

    private static readonly Assembly Build = typeof(BuildInfoManager).Assembly;

    public static string VersionString { get; } =
        Build.GetCustomAttribute<AssemblyInformationalVersionAttribute>()?.InformationalVersion ?? "";

    /// <summary>Null if the version's name isn't a version number.</summary>
    public static Version? Version { get; } = ParseVersion(VersionString);

    /// <summary>The version of the design data that this build fetches.</summary>
    public static string ConfigLoadVersion { get; } = ConfigLoadVersionOf(Version);

    /// <summary>The value of the BuildNumber property at build time; empty for a local build.</summary>
    public static string BuildNumber { get; } =
        Build.GetCustomAttributes<AssemblyMetadataAttribute>().FirstOrDefault(entry => entry.Key == "buildNumber")?.Value ?? "";

    public static bool DevelopmentMode => AppSettings.Current.DevelopmentMode;

    public static Version? ParseVersion(string? text) => Version.TryParse(text, out Version? version) ? version : null;

    /// <summary>1.7.3 gives "107".</summary>
    public static string ConfigLoadVersionOf(Version? version) => version is null ? "" : $"{version.Major}{version.Minor:00}";
}
