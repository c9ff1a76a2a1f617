/*
 * Reads the people's data from one packaged JSON file into dictionaries of poses, clips, figures
 * and busts. The first use of Packaged runs the constructor, which fills the tables in order of
 * need: upright props, then poses, then the clips built from those poses. The small readers decide
 * what may be left out and turn the file's directions into the engine's. The result holds sprite
 * names and no sprites, so one rig can serve every world.
 */
using System.Collections.Concurrent;
using System.Text.Json;

namespace Greenstack.Engine;

/// <summary>
/// The joints, poses and clips of all people. The artists' file counts y downwards and turns clockwise; both
/// are converted here, once.
/// </summary>
public sealed class Rig
{
    internal const string SpriteFolder = "people/";

    private const string PackagedPath = "art/sprites/people/rig.json";

    /// <summary>
    /// Lazy lets a single thread do the parsing. If that throws, the same exception is kept and
    /// thrown again at each later use.
    /// </summary>
    private static readonly Lazy<Rig> Parsed = new(() =>
        new Rig(PackagedFiles.ReadText(PackagedPath) ?? throw new FileNotFoundException($"content/{PackagedPath} is missing.")));

    private readonly HashSet<string> uprightProps;
    /// <summary>
    /// Filled while the rig is read and also later, when GetProp is asked for a new name; the same
    /// name gives the same Prop.
    /// </summary>
    private readonly ConcurrentDictionary<string, Prop> props = [];

    private Rig(string json)
    {
        // The document is disposed when the constructor ends, so every lazy query over its
        // elements must be turned into a collection before then.
        using var document = JsonDocument.Parse(json);
        JsonElement root = document.RootElement;
        // Must come before the poses and figures, since reading their props looks in this set.
        uprightProps = [.. Texts(root, "upright props")];
        Poses = Table(root, "poses", (name, pose) => new PoseClip(name, [ReadPose(pose)]));
        // A clip copies the first key of each pose it names, so a name that isn't among the poses
        // throws. Without "seconds" or "stride" the value is 0.
        Clips = Table(root, "clips", (name, clip) => new PoseClip(
            name, [.. Texts(clip, "keys").Select(key => Poses[key].Keys[0])], Number(clip, "seconds"), Number(clip, "stride")));
        Figures = Table(root, "people", ReadFigure);
        Busts = Table(root, "advisors", (name, bust) =>
            new BustFigure(name, Point(bust, "neck"), Point(bust, "elbow"), [.. Texts(bust, "moods")]));
    }

    public static Rig Packaged => Parsed.Value;

    /// <summary>Each pose as a clip that stands still.</summary>
    public IReadOnlyDictionary<string, PoseClip> Poses { get; }

    public IReadOnlyDictionary<string, PoseClip> Clips { get; }

    public IReadOnlyDictionary<string, Figure> Figures { get; }

    public IReadOnlyDictionary<string, BustFigure> Busts { get; }

    /// <summary>The prop with a name such as "prop-bag" or "tool-hammer".</summary>
    public Prop GetProp(string name) =>
        props.GetOrAdd(name, static (key, upright) => new Prop(key, SpriteFolder + key, upright.Contains(key)), uprightProps);

    /// <summary>
    /// The table itself must exist. Rows that aren't objects are skipped, and a name that occurs
    /// twice throws.
    /// </summary>
    private static Dictionary<string, T> Table<T>(JsonElement owner, string key, Func<string, JsonElement, T> read) =>
        owner.GetProperty(key).EnumerateObject()
            .Where(row => row.Value.ValueKind == JsonValueKind.Object)
            .ToDictionary(row => row.Name, row => read(row.Name, row.Value));

    private static IEnumerable<string> Texts(JsonElement owner, string key) =>
        owner.GetProperty(key).EnumerateArray().Select(text => text.ToString());

    private static string? Text(JsonElement owner, string key) =>
        owner.TryGetProperty(key, out JsonElement text) ? text.GetString() : null;

    private static float Number(JsonElement owner, string key, float fallback = 0) =>
        owner.TryGetProperty(key, out JsonElement number) ? number.GetSingle() : fallback;

    /// <summary>
    /// The pair [4, -70] becomes (4, 70), as y counts upwards here; a missing point becomes (0, 0).
    /// </summary>
    private static Vector2 Point(JsonElement owner, string key) =>
        owner.TryGetProperty(key, out JsonElement pair) ? new Vector2(pair[0].GetSingle(), -pair[1].GetSingle()) : default;

    private Prop? ReadProp(JsonElement owner, string key) => Text(owner, key) is { } name ? GetProp(name) : null;

    /// <summary>
    /// Angles change sign, so a "leg" of 20 becomes -20. Lift, bob and rise keep theirs, as they
    /// already count upwards. Both arms are required; the other entries may be missing.
    /// </summary>
    private Pose ReadPose(JsonElement pose)
    {
        string? openHand = Text(pose, "hand");
        return new Pose
        {
            NearLeg = new LegPose(-Number(pose, "leg"), Number(pose, "lift")),
            FarLeg = new LegPose(-Number(pose, "legFar"), Number(pose, "liftFar")),
            NearArm = Arm(pose.GetProperty("nearArm"), openHand is "near" or "both", "prop"),
            FarArm = Arm(pose.GetProperty("farArm"), openHand is "far" or "both", "farProp"),
            Lean = -Number(pose, "lean"),
            Head = -Number(pose, "head"),
            Bob = Number(pose, "bob"),
            Rise = Number(pose, "rise"),
            Narrow = Number(pose, "narrow"),
        };

        // The pair is upper arm, then forearm: [10, -30] gives an Upper of -10 and a Lower of 30.
        ArmPose Arm(JsonElement angles, bool isOpen, string propKey) =>
            new(-angles[0].GetSingle(), -angles[1].GetSingle(), isOpen, ReadProp(pose, propKey));
    }

    /// <summary>
    /// Without "sprites", the prefix is the folder and the person's name, so "worker" gives
    /// "people/worker". A given prefix is used as it stands, whereas "face" and "hand" get the
    /// folder put in front.
    /// </summary>
    private Figure ReadFigure(string name, JsonElement figure) => new()
    {
        Name = name,
        SpritePrefix = Text(figure, "sprites") ?? SpriteFolder + name,
        Face = Text(figure, "face") is { } face ? SpriteFolder + face : null,
        OpenHand = SpriteFolder + Text(figure, "hand"),
        Head = Point(figure, "head"),
        Torso = Point(figure, "torso"),
        NearShoulder = Point(figure, "shoulderNear"),
        FarShoulder = Point(figure, "shoulderFar"),
        NearHip = Point(figure, "hipNear"),
        FarHip = Point(figure, "hipFar"),
        Bubble = Point(figure, "bubble"),
        LegLength = Number(figure, "leg", Figure.UsualLegLength),
        NearProp = ReadProp(figure, "prop"),
        FarProp = ReadProp(figure, "farProp"),
    };
}
