namespace Greenstack.Bench;

/// <summary>Runs every <see cref="IBenchmark"/>, or those whose name contains an argument. A missed aim ends it with 1.</summary>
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

        IEnumerable<Type> chosen = typeof(Program).Assembly.GetTypes()
            .Where(type => !type.IsAbstract && type.IsAssignableTo(typeof(IBenchmark)))
            .Where(type => arguments.Length == 0
                || arguments.Any(name => type.Name.Contains(name, StringComparison.OrdinalIgnoreCase)))
            .OrderBy(type => type.Name);

        bool hasMissed = false;
        foreach (IBenchmark benchmark in chosen.Select(Activator.CreateInstance).OfType<IBenchmark>())
        {
            Console.WriteLine(benchmark.GetType().Name);
            foreach (Figure figure in benchmark.Measure())
            {
                Console.WriteLine(figure);
                hasMissed |= figure.MissesAim;
            }
        }

        return hasMissed ? 1 : 0;
    }
}
