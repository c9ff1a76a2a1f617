namespace Greenstack.Game;

/// <summary>
/// A text in which this member is missing or null counts as damaged, since an empty value in its place would lose progress.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class EssentialAttribute : Attribute;
