/*
 * Holds the animators that enlisted on being enabled; each run advances them by scaled or unscaled
 * time, then drops those no longer running.
 */
namespace Greenstack.Engine;

/// <summary>Advances a world's enabled animators.</summary>
internal sealed class AnimatorRunner
{
    private readonly List<Animator> animators = [];

    public void Enlist(Animator animator)
    {
        if (!animator.IsListed)
            animators.Add(animator);
        animator.IsListed = true;
    }

    public void Run(World world)
    {
        // Fixing the count makes animators enlisted by a callback wait for the next run.
        for (int i = 0, count = animators.Count; i < count; i++)
        {
            Animator animator = animators[i];
            try
            {
                if (animator.IsRunning)
                    animator.Advance(animator.IsUnscaled ? (float)world.Time.UnscaledDelta : world.Time.Delta);
            }
            catch (Exception fault) when (world.Survives(fault))
            {
            }
        }

        // Clearing the flag on removal lets the animator enlist again.
        animators.RemoveAll(static animator => !(animator.IsListed = animator.IsRunning));
    }
}
