using System.Diagnostics;

namespace Greenstack.Baker;

/// <summary>
/// Runs the steps whose inputs have changed. It compares contents and relative paths, never dates, so the output folder stays
/// valid when it is copied to another checkout.
/// </summary>
internal sealed class Bakery(string contentFolder, string outputFolder, TextWriter report)
{
    private const string ReceiptFolder = "receipts";

    /// <returns>What the authors have to correct; empty if all went well.</returns>
    public IReadOnlyList<ContentException> Run(IEnumerable<IBakeStep> steps)
    {
        Directory.CreateDirectory(Path.Combine(outputFolder, ReceiptFolder));
        string[] paths = [.. FilesBelow(contentFolder).Order(StringComparer.Ordinal)];
        List<ContentException> faults = [];
        HashSet<string> needed = [];
        foreach (IBakeStep step in steps)
        {
            try
            {
                needed.UnionWith(Run(step, paths));
            }
            catch (ContentException fault)
            {
                faults.Add(fault);
            }
            catch (AggregateException several) when (several.InnerExceptions.All(inner => inner is ContentException))
            {
                faults.AddRange(several.InnerExceptions.Cast<ContentException>());
            }
        }

        if (faults.Count == 0)
        {
            foreach (string leftover in FilesBelow(outputFolder).Except(needed).ToList())
                File.Delete(Path.Combine(outputFolder, leftover));
        }

        return faults;
    }

    private static IEnumerable<string> FilesBelow(string folder) =>
        Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories)
            .Select(file => Path.GetRelativePath(folder, file).Replace('\\', '/'));

    /// <summary>A step's receipt holds the key of its last run, then the files that belong to it.</summary>
    private string[] Run(IBakeStep step, string[] paths)
    {
        SourceFile[] inputs =
            [.. paths.AsParallel().AsOrdered().Where(path => Wildcard.MatchesAny(step.Inputs, path)).Select(Read)];
        Guid bakerVersion = typeof(Bakery).Module.ModuleVersionId;
        string key = SourceFile.HashOf($"{bakerVersion} {string.Join(' ', inputs.Select(file => file.Path + file.Hash))}");
        string receipt = $"{ReceiptFolder}/{step.Name}.txt";
        string receiptFile = Path.Combine(outputFolder, receipt);
        if (File.Exists(receiptFile)
            && File.ReadAllLines(receiptFile) is [string lastKey, .. string[] kept]
            && lastKey == key
            && kept.All(path => File.Exists(Path.Combine(outputFolder, path))))
        {
            return kept;
        }

        File.Delete(receiptFile);
        var watch = Stopwatch.StartNew();
        var job = new BakeJob(inputs, outputFolder);
        step.Bake(job);
        string[] outputs = [.. job.Outputs.Order(StringComparer.Ordinal), receipt];
        File.WriteAllLines(receiptFile, [key, .. outputs]);
        report.WriteLine($"Baked {step.Name} in {watch.Elapsed.TotalSeconds:0.0} s");
        return outputs;
    }

    private SourceFile Read(string path) => new(path, File.ReadAllBytes(Path.Combine(contentFolder, path)));
}
