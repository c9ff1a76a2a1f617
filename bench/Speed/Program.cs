using System.Diagnostics;

namespace Greenstack.Bench;

/// <summary>
/// Runs every <see cref="IBenchmark"/>, or those whose name contains an argument. If an aim is missed, the exit code is 1.
/// </summary>
internal static class Program
{
    private static int Main(string[] arguments)
    {
        if (arguments is [EmptyWindow.Option, string logPath])
        {
            using var window = new EmptyWindow();
            window.OnFirstPicture = () => File.WriteAllText(logPath, Desktop.Program.FirstPictureLine);
            window.Run();
            return 0;
        }

        Type[] chosen =
        [
            .. typeof(Program).Assembly.GetTypes()
                .Where(type => !type.IsAbstract && type.IsAssignableTo(typeof(IBenchmark)))
                .Where(type => arguments.Length == 0
                    || arguments.Any(name => type.Name.Contains(name, StringComparison.OrdinalIgnoreCase)))
                .OrderBy(type => type.Name),
        ];
        if (chosen.Length == 0)
        {
            Console.Error.WriteLine($"No benchmark is named like '{string.Join("' or '", arguments)}'.");
            return 1;
        }

        return chosen is [Type only] ? Run(only) : chosen.Select(RunApart).Max();
    }

    private static int Run(Type benchmark)
    {
        Console.WriteLine(benchmark.Name);
        bool hasMissed = false;
        foreach (Figure figure in ((IBenchmark)Activator.CreateInstance(benchmark)!).Measure())
        {
            Console.WriteLine(figure);
            hasMissed |= figure.MissesAim;
        }

        return hasMissed ? 1 : 0;
    }

    /// <summary>Uses a process of its own, so that no benchmark inherits another's memory or compiled code.</summary>
    private static int RunApart(Type benchmark)
    {
        using var process = Process.Start("dotnet", [typeof(Program).Assembly.Location, benchmark.Name]);
        process.WaitForExit();
        return process.ExitCode;
    }
}
