namespace Greenstack.Game;

/// <summary>A component of which a world has only one. An override of <see cref="OnWake"/> must call the base first.</summary>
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

    /// <summary>Like <see cref="Instance"/>, but throws if there is none.</summary>
    public static T Required => Instance ?? throw new InvalidOperationException($"There is no {typeof(T).Name} in the scene.");

    protected override void OnWake()
    {
        Slot slot = World.Shared<Slot>();
        slot.Candidates.RemoveAll(candidate => !candidate.IsAlive);
        slot.Occupant = (T)this;
    }

    /// <summary>Knows all objects of the class, so that asking for one that doesn't exist never searches the scene.</summary>
    private sealed class Slot
    {
        public List<T> Candidates { get; } = [];

        public T? Occupant { get; set; }

        public T? Refill() => Occupant = Candidates.Find(candidate => candidate.IsActiveInScene);
    }
}
