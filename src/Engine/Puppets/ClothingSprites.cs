namespace Greenstack.Engine;

/// <summary>
/// What a puppet shows in each of its slots. An empty slot isn't drawn, since a head may have its own face and hair.
/// </summary>
public sealed record ClothingSprites
{
    public Sprite? Head { get; set; }

    public Sprite? Eyes { get; set; }

    public Sprite? Nose { get; set; }

    public Sprite? Mouth { get; set; }

    public Sprite? Hair { get; set; }

    public Sprite? Torso { get; set; }

    public Sprite? Hips { get; set; }

    public Sprite? BackArmUpper { get; set; }

    public Sprite? BackArmLower { get; set; }

    public Sprite? BackHand { get; set; }

    public Sprite? FrontArmUpper { get; set; }

    public Sprite? FrontArmLower { get; set; }

    public Sprite? FrontHand { get; set; }

    public Sprite? FrontLeg { get; set; }

    public Sprite? FrontFoot { get; set; }

    public Sprite? BackLeg { get; set; }

    public Sprite? BackFoot { get; set; }

    /// <summary>Drawn over the fist when a pose opens the hand.</summary>
    public Sprite? OpenHand { get; set; }
}
