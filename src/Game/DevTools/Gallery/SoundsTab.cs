/*
 * Groups the game's sounds into one section per category, with a symbol for each and a tap that
 * plays or stops it.
 */
namespace Greenstack.Game;

/// <summary>Every sound by category. A tap plays it; a second one stops a track.</summary>
internal sealed class SoundsTab : IGalleryTab
{
    public string Title => "Sounds";

    /// <summary>
    /// False sorts before true, so sounds that don't loop come first. GroupBy keeps that order,
    /// both within a category and for the categories themselves, which follow their first sound.
    /// </summary>
    public IReadOnlyList<GallerySection> ListSections(Gallery gallery) =>
    [
        .. SoundClip.All.Values
            .OrderBy(clip => clip.Loops)
            .ThenBy(clip => clip.Name, StringComparer.OrdinalIgnoreCase)
            .GroupBy(clip => clip.Category, clip => new Exhibit(clip.Name, () => Symbol(clip)) { OnTap = () => Play(clip) })
            .Select(clips => new GallerySection(clips.Key.ToString().ToLowerInvariant(), Columns: 4, RowHeight: 92, [.. clips])),
    ];

    private static Widget Symbol(SoundClip clip) => new()
    {
        Children =
        [
            new Image(clip.Loops ? "icons/music" : "icons/sound") { Height = 44 },
            new Image("ui/badge-check").Pin(Anchor.TopRight).ShownWhen(() => SoundPlayer.Current.MusicName == clip.Name),
        ],
    };

    /// <summary>
    /// Only the clip that is now the music is stopped; others are played again.
    /// </summary>
    private static void Play(SoundClip clip)
    {
        if (SoundPlayer.Current.MusicName == clip.Name)
            SoundPlayer.Current.StopMusic();
        else
            SoundPlayer.Current.Play(clip.Name);
    }
}
