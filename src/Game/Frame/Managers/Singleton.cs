namespace Greenstack.Game;

/// <summary>A component of which a world has one. Whoever overrides <see cref="OnWake"/> calls the base first.</summary>
public abstract class Singleton<T> : BaseComponent
    where T : Singleton<T>
{
    protected Singleton() => World.Shared<Slot>().Candidates.Add((T)this);

    /// <summary>The object that woke last, or once that is destroyed any other active one; null when there is none.</summary>
    public static T? Instance
    {
        get
        {
            Slot slot = World.Shared<Slot>();
            return slot.Occupant is { IsAlive: true } occupant ? occupant : slot.Refill();
        }
    }

    /// <summary><see cref="Instance"/>, for callers to whom its absence is a mistake.</summary>
    public static T Required => Instance ?? throw new InvalidOperationException($"There is no {typeof(T).Name} in the scene.");

    protected override void OnWake()
    {
        Slot slot = World.Shared<Slot>();
        slot.Candidates.RemoveAll(candidate => !candidate.IsAlive);
        slot.Occupant = (T)this;
    }

    /// <summary>Knows all objects of the class, so that asking for an absent one never walks the scene.</summary>
    private sealed class Slot
    {
        public List<T> Candidates { get; } = [];

        public T? Occupant { get; set; }

        public T? Refill() => Occupant = Candidates.Find(candidate => candidate.IsActiveInScene);
    }
}
