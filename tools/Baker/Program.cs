/*
 * Runs the bake steps over a content folder and reports the outcome as an exit code: 2 for wrong
 * arguments, 1 when an author has something to correct, 0 otherwise.
 */
using Greenstack.Baker;

if (args is not [string contentFolder, string outputFolder, .. string[] chosenSteps])
{
    Console.Error.WriteLine("Usage: Greenstack.Baker <content folder> <output folder> [the only steps to run]");
    return 2;
}

// Each name must be unique, because it also names the step's receipt file. Steps run in this
// order.
IBakeStep[] steps =
[
    new CopyStep("texts", "texts/*.json"),
    new CopyStep("fonts", "fonts/*"),
    new CopyStep("bundles", "bundles/*.json"),
    new CopyStep("pages", "pages/*"),
    new CopyStep("downloads", "downloads/*.json"),
    new SoundStep(),
    new CopyStep("art data", "art/sprites/*.json"),
    new DesignStep(),
    new IconStep(),
    new SpriteStep(),
];

if (chosenSteps.Length > 0)
    steps = [.. steps.Where(step => chosenSteps.Contains(step.Name))];

IReadOnlyList<ContentException> faults = new Bakery(contentFolder, outputFolder, Console.Out).Run(steps);

// In this form the build shows each one as an error in its file.
foreach (ContentException fault in faults)
    Console.Error.WriteLine($"{Path.GetFullPath(Path.Combine(contentFolder, fault.File))} : error BAKE: {fault.Message}");
return faults.Count == 0 ? 0 : 1;
