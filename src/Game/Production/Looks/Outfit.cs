namespace Greenstack.Game;

/// <summary>
/// Dresses a puppet part by part, either in a fixed set of sprites or in one picked at random from the wardrobe.
/// </summary>
public sealed class Outfit(Puppet puppet) : Component
{
    private bool randomizeOnStart;

    /// <summary>While set, the picks come from here instead of being random.</summary>
    private Random? identity;

    public enum Gender
    {
        male,
        female,
    }

    /// <summary>In the order of the wardrobe's variations: fair, amber, dark, tan and brown.</summary>
    public enum Skin
    {
        caucasian,
        hispanic,
        africanamerican,
        asian,
        middleeastern,
    }

    public ClothingSettings Clothes { get; init; } = ClothingSettings.Packaged;

    public Gender gender { get; set; }

    public Skin skintone { get; set; }

    /// <summary>
    /// The fixed set of clothes or, after <see cref="Randomize"/>, the one that was picked. Null leaves the puppet as it is.
    /// </summary>
    public ClothingSprites? ManualAssignment { get; set; }

    /// <summary>What the puppet wears.</summary>
    public ClothingSprites ClothingSlots { get; private set; } = new();

    /// <summary>The index that was picked last.</summary>
    public int rand { get; private set; }

    public bool GetRando() => randomizeOnStart;

    public void SetRando(bool rando) => randomizeOnStart = rando;

    public void SetParts()
    {
        if (ManualAssignment is null)
            return;

        ClothingSlots = ManualAssignment with { };
        puppet.Wear(Clothes.Figures[gender], ClothingSlots);
    }

    /// <summary>The sleeves come after the gloves, because they cover the gloves' forearms.</summary>
    public void Randomize()
    {
        RandGender();
        RandSkintone();
        RandHead();
        RandGloves();
        RandUpperBody();
        RandPants();
        RandShoes();
        ManualAssignment = ClothingSlots with { };
        SetParts();
    }

    /// <summary>Always picks the same person for the same job, so that the staff is the same after a restart.</summary>
    public void RandomizeFor(string job)
    {
        // A string's own hash code differs from run to run.
        identity = new Random(job.Aggregate(17, static (hash, letter) => unchecked((hash ^ letter) * 16777619)));
        Randomize();
        identity = null;
    }

    public void RandGender() => gender = Pick(Enum.GetValues<Gender>());

    public void RandSkintone() => skintone = Pick(Enum.GetValues<Skin>());

    public void RandHead()
    {
        ClothingSlots.Head = Get(ForSkin(Pick(Clothes.MaleHeads, Clothes.FemaleHeads).skintone_variations).head);
        ClothingSettings.HairColor hair = Pick(Clothes.MaleHair, Clothes.FemaleHair);
        ClothingSlots.Hair = Get(Pick(hair.style_variations));
        ClothingSlots.Eyes = Get(Pick(hair.eyebrow_variations));
        ClothingSlots.Nose = Get(Pick(Clothes.MaleNoses, Clothes.FemaleNoses));
        ClothingSlots.Mouth = Get(Pick(Clothes.MaleMouths, Clothes.FemaleMouths));
    }

    public void RandGloves()
    {
        ClothingSettings.GloveVariation gloves = ForSkin(Pick(Clothes.MaleGloves, Clothes.FemaleGloves).skintone_variations);
        ClothingSlots.FrontHand = Get(gloves.foreward_hand);
        ClothingSlots.FrontArmLower = Get(gloves.lowerarm_forward);
        ClothingSlots.BackArmLower = Get(gloves.lowerarm_back);
        ClothingSlots.BackHand = Get(gloves.back_hand);
        ClothingSlots.OpenHand = Get(gloves.open_hand);
    }

    public void RandUpperBody()
    {
        ClothingSettings.ShirtVariation shirt = ForSkin(Pick(Clothes.MaleShirts, Clothes.FemaleShirts).skintone_variations);
        ClothingSlots.Torso = Get(shirt.torso);
        ClothingSlots.FrontArmUpper = Get(shirt.arm_forward);
        ClothingSlots.BackArmUpper = Get(shirt.arm_back);
        ClothingSlots.BackArmLower = Get(shirt.lower_arm_back);
        ClothingSlots.FrontArmLower = Get(shirt.lower_arm_forward);
    }

    public void RandPants()
    {
        ClothingSettings.PantVariation pants = ForSkin(Pick(Clothes.MalePants, Clothes.FemalePants).skintone_variations);
        ClothingSlots.Hips = Get(pants.hips);
        ClothingSlots.FrontLeg = Get(pants.leg_forward);
        ClothingSlots.BackLeg = Get(pants.leg_back);
    }

    public void RandShoes()
    {
        ClothingSettings.ShoeVariation shoes = ForSkin(Pick(Clothes.MaleShoes, Clothes.FemaleShoes).skintone_variations);
        ClothingSlots.FrontFoot = Get(shoes.foot_forward);
        ClothingSlots.BackFoot = Get(shoes.foot_back);
    }

    protected override void OnStart()
    {
        if (randomizeOnStart)
            Randomize();
        else
            SetParts();
    }

    private static Sprite Get(string name) => SpriteCatalog.Current.Get(name);

    private T Pick<T>(T[] choice)
    {
        rand = identity?.Next(choice.Length) ?? Jitter.Index(choice.Length);
        return choice[rand];
    }

    private T Pick<T>(T[] forMen, T[] forWomen) => Pick(gender == Gender.male ? forMen : forWomen);

    private T ForSkin<T>(T[] variations) => variations[variations.Length == 1 ? 0 : (int)skintone];
}
