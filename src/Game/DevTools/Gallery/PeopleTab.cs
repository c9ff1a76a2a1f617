/*
 * Lists the rig's figures and busts for the gallery, each as a section of its own, behind an
 * overview of everyone and a set of random outfits. Sections hold only builder functions; a puppet
 * is made when a cell is built, so one that scrolls away and returns starts afresh. The builders
 * make a puppet, set its clip, pose or mood, and let OnTheFloor wrap it in the scene object that
 * becomes its Owner.
 */
namespace Greenstack.Game;

/// <summary>Everyone at a glance, and for each a section with all clips and poses, or with all moods.</summary>
internal sealed class PeopleTab : IGalleryTab
{
    private const int Outfits = 12;
    private const float FigureRow = 200;
    private const float BustZoom = 0.35f;
    private const float WalkingSpeed = 55;
    private const float HalfTheWalk = 36;

    public string Title => "People";

    public IReadOnlyList<GallerySection> ListSections(Gallery gallery)
    {
        Rig rig = Rig.Packaged;
        GallerySection[] people = [.. rig.Figures.Keys.Select(Repertoire), .. rig.Busts.Values.Select(Moods)];
        // Borrows each person's first exhibit as the preview, so a person without any would throw
        // here. The tap hands over the same instance that is returned below, which the gallery
        // needs to find its button.
        Exhibit[] everyone = [.. people.Select(person =>
            new Exhibit(person.Name, person.Exhibits[0].Build) { OnTap = () => gallery.Show(person) })];
        return [new GallerySection("everyone", Columns: 3, FigureRow, everyone), Wardrobe(), .. people];
    }

    private static GallerySection Wardrobe() => new("wardrobe", Columns: 3, FigureRow,
        [.. Enumerable.Range(1, Outfits).Select(number => new Exhibit($"outfit {number}", DressedAtRandom))]);

    private static Widget DressedAtRandom()
    {
        var puppet = new Puppet("worker");
        // Comes before the outfit, because it gives the puppet the Owner that the outfit is added
        // to.
        Widget floor = OnTheFloor(puppet);
        puppet.Owner.Add(new Outfit(puppet)).Randomize();
        return floor;
    }

    /// <summary>
    /// Each figure gets the rig's whole list of clips and poses, so a search would find the same
    /// names once per figure.
    /// </summary>
    private static GallerySection Repertoire(string look) => new(look, Columns: 3, FigureRow,
    [
        .. Rig.Packaged.Clips.Values.Select(clip => new Exhibit($"clip: {clip.Name}", () => Playing(look, clip))),
        .. Rig.Packaged.Poses.Keys.Select(pose => new Exhibit($"pose: {pose}", () => Posing(look, pose))),
    ])
    { IsSearched = false };

    private static GallerySection Moods(BustFigure bust) => new(bust.Name, Columns: 3, FigureRow,
    [
        .. bust.Moods.Select(mood => new Exhibit(mood, () => Bust(bust.Name, mood, isTalking: false))),
        .. bust.Moods.Select(mood => new Exhibit($"{mood}, talking", () => Bust(bust.Name, mood, isTalking: true))),
    ])
    { IsSearched = false };

    private static Widget Playing(string look, PoseClip clip)
    {
        var puppet = new Puppet(look);
        puppet.Play(clip.Name);
        Widget floor = OnTheFloor(puppet);

        // Legs only move with the figure, so a walk needs room to pace up and down.
        if (clip.IsWalk)
            floor.OnRefresh = () => Pace(puppet);
        return floor;
    }

    private static void Pace(Puppet puppet)
    {
        puppet.Owner.X += (puppet.FacesLeft ? -WalkingSpeed : WalkingSpeed) * FrameTime.Delta;
        // Turns the figure towards the middle instead of just reversing it: at X = 37 it faces
        // left, and still does if the next frame finds it beyond 36.
        if (Math.Abs(puppet.Owner.X) > HalfTheWalk)
            puppet.Face(-puppet.Owner.X);
    }

    private static Widget Posing(string look, string pose)
    {
        var puppet = new Puppet(look);
        puppet.Strike(pose);
        return OnTheFloor(puppet);
    }

    private static Widget Bust(string who, string mood, bool isTalking) =>
        OnTheFloor(new BustPuppet(who, mood) { IsTalking = isTalking }, BustZoom);

    private static Widget OnTheFloor(Renderer person, float zoom = 1) => new()
    {
        Children = [new Widget { Children = [new SceneObject { Zoom = zoom, Components = [person] }] }.Pin(Anchor.Bottom, 0, -4)],
    };
}
