/*
 * Forwards to the animator's own properties; the clip can be null, the name is declared non-null.
 */
namespace Greenstack.Game;

/// <summary>Asks an animator what it plays.</summary>
public static class QuendleAnimatorExtensions
{
    public static AnimationClip? GetCurrentAnimationClip(this Animator animator) => animator.CurrentClip;

    public static string GetCurrentClipName(this Animator animator) => animator.CurrentClipName;
}
