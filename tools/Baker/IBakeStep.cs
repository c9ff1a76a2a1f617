namespace Greenstack.Baker;

/// <summary>Turns some files of the content folder into files of the package. It runs only when one of them changed.</summary>
internal interface IBakeStep
{
    string Name { get; }

    /// <summary>All that the step reads, as <see cref="Wildcard"/> patterns of paths in the content folder.</summary>
    IReadOnlyList<string> Inputs { get; }

    /// <exception cref="ContentException">An input is bad.</exception>
    void Bake(BakeJob job);
}
