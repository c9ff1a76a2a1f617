/*
 * Drives the crate picture and its beam through calls that set the skin, the rarity colour and the
 * lid. Both ways to choose a skin end in Dress, and every lid movement ends in SetOpenness, which
 * keeps lid and beam in step. The lock is checked when a call comes in, so a lid tween already
 * running goes on.
 */
namespace Greenstack.Game;

/// <summary>Controls the crate on the crate screen: its look, its lid and the light that rises from it.</summary>
public sealed class AnimatorBoxConnector(SkinnedCrateIcon crate, Image beam) : BaseComponent
{
    /// <summary>
    /// CrateCardAnimationController takes the same time to move the old card out, so the card is
    /// gone when the lid is shut.
    /// </summary>
    public const float CloseSeconds = 0.13f;

    private const float OpenSeconds = 0.2f;
    private const float HideSeconds = 0.18f;
    private const float BeamAlpha = 0.6f;

    private Tween lidMotion;

    /// <summary>While set, every call is ignored.</summary>
    public bool locked { get; set; }

    public void setSkinByLootBoxSetting(LootBoxSetting box)
    {
        if (locked)
            return;
        if (box.BoxSizeOverride)
            setAnimatorSkin(box.BoxSize, box.BoxSkin);
        else
            Dress(box.CrateSkinType);
        if (box.CratePrefab is { } makeOrnament)
            crate.Adorn(makeOrnament());
    }

    /// <summary>There are six chests, three bags (the last is the envelope) and four event boxes.</summary>
    public void setAnimatorSkin(eBoxSize size, eBoxSkin skin) => Dress(size switch
    {
        eBoxSize.Huge => CrateSkinType.Crate1 + (int)skin,
        eBoxSize.Low => CrateSkinType.Manager1 + Math.Min((int)skin, 2),
        _ => CrateSkinType.Trophy1 + Math.Min((int)skin, 3),
    });

    public void setAnimatorObjectRarity(RarityLevels rarity)
    {
        if (!locked)
            beam.Color = rarity == RarityLevels.Common ? Palette.Paper : ColorHelper.Lighten(RarityColors.Lookup(rarity), 0.4f);
    }

    public void setAnimatorAction(eBoxAction action)
    {
        if (locked)
            return;
        // Keeps two tweens from setting the lid at once. The new one starts from the present
        // openness, so a close can take over halfway through an opening without a jump.
        lidMotion.Kill();
        if (action == eBoxAction.Open)
            lidMotion = Tweens.Value(this, crate.Openness, 1, OpenSeconds, SetOpenness).Eased(Ease.OutBack);
        else if (action == eBoxAction.Close)
            lidMotion = Tweens.Value(this, crate.Openness, 0, CloseSeconds, SetOpenness).Eased(Ease.InQuad);
        else
            SetOpenness(action == eBoxAction.OpenIdle ? 1 : 0);
        if (crate.Skin is { } skin && action is eBoxAction.Close)
            SoundManager.Play(skin.SoundCard);
    }

    public void hideAnimator()
    {
        if (!locked)
            (Owner as Widget)?.TweenFade(0, HideSeconds);
    }

    protected override void OnAttach() => SetOpenness(0);

    /// <summary>
    /// setAnimatorSkin has no lock check of its own and relies on the one here.
    /// </summary>
    private void Dress(CrateSkinType type)
    {
        if (locked)
            return;
        crate.SkinType = type;
        crate.Refresh();
    }

    /// <summary>
    /// The beam stays dark until the lid is half open: openness 0.5 gives alpha 0, 0.75 gives 0.3
    /// and 1 gives 0.6. The clamp holds it there when OutBack carries the lid past 1.
    /// </summary>
    private void SetOpenness(float openness)
    {
        crate.Openness = openness;
        beam.Alpha = BeamAlpha * Math.Clamp((2 * openness) - 1, 0, 1);
    }
}
