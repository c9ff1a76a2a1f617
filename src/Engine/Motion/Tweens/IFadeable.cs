namespace Greenstack.Engine;

/// <summary>Something that <see cref="TweenExtensions.TweenFade"/> can fade.</summary>
public interface IFadeable
{
    /// <summary>From 0, unseen, to 1, opaque.</summary>
    float Alpha { get; set; }
}
