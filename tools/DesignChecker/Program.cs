/*
 * Checks the design in three stages, each of which runs only if the one before found nothing. The
 * first reads the files in the given folder, while the later two check the packaged tables and use
 * the folder just to locate problems. The exit code is 0 for no findings, 1 for some and 2 for
 * wrong arguments.
 */
using System.Text;
using Greenstack.Services;

namespace Greenstack.DesignChecker;

internal static class Program
{
    private static int Main(string[] args)
    {
        if (args is not [string folder])
        {
            Console.Error.WriteLine("Usage: Greenstack.DesignChecker <folder of the design tables>");
            return 2;
        }

        using var world = new World();
        var files = new TableFiles(Path.GetFullPath(folder));
        List<Finding> findings = [.. files.CheckShapes()];
        if (findings.Count == 0)
        {
            GameSettings settings = DatedDesign();
            findings.AddRange(DesignCheck.Run(settings).Select(files.Locate));
            if (findings.Count == 0)
                findings.AddRange(PackageCheck.Run(settings).Select(files.Locate));
        }

        // Findings are records, so those with equal file, line and message are printed once.
        foreach (Finding finding in findings.Distinct())
            Console.Error.WriteLine(finding);
        return findings.Count == 0 ? 0 : 1;
    }

    /// <summary>The packaged tables with the rows that the calendar adds, as a content server would serve them today.</summary>
    private static GameSettings DatedDesign()
    {
        byte[] dated = Calendar.Date(Encoding.UTF8.GetBytes(GameConfigData.CurrentDataJson), DateTimeOffset.UtcNow);
        return GameJson.Read<GameConfigData>(Encoding.UTF8.GetString(dated))!.Settings;
    }
}
