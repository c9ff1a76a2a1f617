namespace Greenstack.Baker;

/// <summary>
/// Turns some files of the content folder into files of the package. It only runs when one of them has changed.
/// </summary>
internal interface IBakeStep
{
    string Name { get; }

    /// <summary>Everything that the step reads, as <see cref="Wildcard"/> patterns of paths in the content folder.</summary>
    IReadOnlyList<string> Inputs { get; }

    /// <exception cref="ContentException">An input is bad.</exception>
    void Bake(BakeJob job);
}
