namespace Greenstack.Game;

/// <summary>Sets the alpha of all sprites and labels on and below its object, inactive ones included.</summary>
public sealed class SpriteGroupAlpha : Component
{
    private readonly List<IFadeable> members = [];

    public float alpha
    {
        get;
        set
        {
            field = value;
            Owner.CollectBelow(members, includeInactive: true);
            foreach (IFadeable member in members)
            {
                if (member is SpriteRenderer or Label)
                    member.Alpha = value;
            }

            members.Clear();
        }
    } = 1;

    protected override void OnStart() => alpha = 1;
}
