namespace Greenstack.Game;

/// <summary>Sends its object's animator the trigger "Reverse" at the start.</summary>
public sealed class ReverseController : Component
{
    public bool reverse;

    protected override void OnStart()
    {
        if (reverse)
            Owner.Find<Animator>()?.SetTrigger("Reverse");
    }
}
