namespace Greenstack.Game;

/// <summary>
/// Gives the animator's parameter "rand" a new random value with each clip, so that transitions can choose among variations.
/// </summary>
public sealed class randAnim
{
    public enum StateSelection
    {
        Enter,
        Exit,
    }

    public StateSelection RandomOnState { get; init; }

    public AnimationClip AttachTo(AnimationClip clip, Animator animator)
    {
        return RandomOnState == StateSelection.Enter ? clip.OnEnter(Draw) : clip.OnExit(Draw);

        void Draw() => animator.SetFloat("rand", Dice.Range(0, 100) / 100f);
    }
}
