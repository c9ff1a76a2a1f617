/*
 * Checks which tracks SoundManager starts and keeps audible as mute options, themes, travel and
 * the intro change. Each test drives a whole TestGame. Played is read where a sound must not have
 * started at all, Audible where it matters what can be heard at that moment.
 */
namespace Greenstack.Tests;

public class SoundManagerTests
{
    [Fact]
    public void AMutedPlayerHearsNothingAtBootOrOnTravelUntilTheMusicIsSwitchedOn()
    {
        using var game = TestGame.Boot();
        game.State.Options.MuteMusic = game.State.Options.MuteSfx = true;
        // The options are set before the restart, so the boot itself is covered as well as travel
        // and the sound effect.
        game.Restart().FinishBoot();
        GameEvents.Trigger_LocationChanged();
        SoundManager.Play("Pop-In");
        Assert.Empty(game.Sound.Played);

        game.State.CurrentLocationId = "event1";
        // The test never sets MuteMusic back to false, so PlayMusic has to make the track audible
        // by itself.
        SoundManager.PlayMusic();
        Assert.Equal([SoundManager.EventTrack], game.Sound.Audible);
    }

    [Fact]
    public void MusicThatIsSwitchedOffDuringAThemeStaysOffAfterIt()
    {
        using var game = TestGame.Boot();
        SoundManager.PlayTheme("Map-Theme");
        game.Run(1);
        Assert.Equal(["Map-Theme"], game.Sound.Audible.Intersect(["Map-Theme", SoundManager.ShopTrack]));

        // The music is muted while the theme still plays, so EndTheme must not bring the shop
        // track back; that takes the later PlayMusic.
        game.State.Options.MuteMusic = true;
        SoundManager.MuteMusic();
        SoundManager.EndTheme("Map-Theme");
        game.Run(1);
        Assert.DoesNotContain(SoundManager.ShopTrack, game.Sound.Audible);

        SoundManager.PlayMusic();
        Assert.Contains(SoundManager.ShopTrack, game.Sound.Audible);
    }

    [Fact]
    public void TheShopsMusicWaitsForTheEndOfTheIntro()
    {
        using var game = new TestGame(new AppSettings());
        game.RunUntil(() => World.FindActive<IntroManager>() is not null);
        game.Run(1, 0.05);
        Assert.DoesNotContain(SoundManager.ShopTrack, game.Sound.Played);
        string theme = Assert.IsType<string>(SoundPlayer.Current.MusicName);

        new Pupil(game).Arrive();
        game.Run(3, 0.1);
        Assert.Contains(SoundManager.ShopTrack, game.Sound.Audible);
        Assert.DoesNotContain(theme, game.Sound.Audible);
    }
}
