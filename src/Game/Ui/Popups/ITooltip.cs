namespace Greenstack.Game;

/// <summary>A hint inside a screen, which is put away whenever that screen is shown.</summary>
public interface ITooltip
{
    void Hide();
}
