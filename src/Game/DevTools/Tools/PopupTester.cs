namespace Greenstack.Game;

/// <summary>Flips a flag of an animator, to watch something come and go.</summary>
public sealed class PopupTester(Animator animator) : Component
{
    public const string ShowFlag = "show";

    public bool IsShown { get; private set; }

    public void ToggleShow()
    {
        IsShown = !IsShown;
        animator.SetBool(ShowFlag, IsShown);
    }
}
