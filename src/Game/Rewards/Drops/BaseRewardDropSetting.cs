namespace Greenstack.Game;

/// <summary>A reward that is described by two texts: its kind and its value.</summary>
public abstract class BaseRewardDropSetting : BaseNonComponent
{
    /// <summary>One of <see cref="RewardDropTypes"/>.</summary>
    public virtual string RewardType => "";

    /// <summary>By kind: a number, "count:loot table", the key of a boost or the name of a crate.</summary>
    public virtual string RewardValue => "";
}
