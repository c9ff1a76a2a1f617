namespace Greenstack.Game;

/// <summary>A loot box, put together from the lines that carry its id.</summary>
public sealed class LootBoxSetting
{
    public string Id = "";
    public LootBoxEntrySetting[] BoxEntries = [];

    /// <summary>It was won, so it isn't one of the store's crates, even if it looks like one.</summary>
    public bool IsPrize;

    /// <summary>Makes an ornament that the crate wears while it is opened.</summary>
    public Func<SceneObject>? CratePrefab;

    /// <summary>Shows the crate in <see cref="BoxSize"/> and <see cref="BoxSkin"/> in place of the look of its lines.</summary>
    public bool BoxSizeOverride;

    public eBoxSize BoxSize;
    public eBoxSkin BoxSkin;

    /// <summary>The look of the first line; a box without lines is a plain crate.</summary>
    public CrateSkinType CrateSkinType => BoxEntries is [var first, ..] ? first.CrateSkinType : CrateSkinType.Crate1;

    public int DropCount => BoxEntries.Length;

    public bool HasManagerCards => Array.Exists(BoxEntries, line => line.IsManagerCardEntry);

    public LootBoxCardSummary CardDropSummary => new(BoxEntries);

    /// <summary>The box that pays the rewards of an event, a tournament or a coupon, named after its key.</summary>
    public static LootBoxSetting FromRewards(string key, IEnumerable<BaseRewardDropSetting> rewards, CrateSkinType crateSkin)
    {
        string id = key + "_rewards";
        return new LootBoxSetting
        {
            Id = id,
            IsPrize = true,
            BoxEntries =
            [
                .. rewards.Select(reward => LootBoxEntrySetting.CreateFromEventReward(reward, id, crateSkin))
                    .OfType<LootBoxEntrySetting>(),
            ],
            CratePrefab = EventTrophyType.IsTrophyCrate(crateSkin) ? CrateOrnaments.TrophyCrate : null,
        };
    }
}
