/*
 * Relies on RecordContract, which saves these public fields under their own names; a renamed field
 * needs a JsonAlias to read older saves.
 */
namespace Greenstack.Game;

/// <summary>The player's saved options.</summary>
public sealed class OptionsState
{
    public bool MuteSfx;
    public bool MuteMusic;
    public bool SilenceNotifications;
    public LevelUpgradeOptions DispensaryUpgradeOption;
    public LevelUpgradeOptions ProcessingUpgradeOption;
    public LevelUpgradeOptions GrowRoomUpgradeOption;
    public bool UseGameCenter;
    public bool UseGooglePlayGames;
}
