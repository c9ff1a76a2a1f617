namespace Greenstack.Game;

/// <summary>The flask that rises over a milestone before its Elixir flies off.</summary>
public interface IMilestoneTokin
{
    void PlayTokinAnimation();
}
