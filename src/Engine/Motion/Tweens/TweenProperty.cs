namespace Greenstack.Engine;

/// <summary>
/// What a tween reads and writes on its target. Keep it in a static field, so that starting a tween leaves no garbage.
/// </summary>
public sealed class TweenProperty<T> : ITweenProperty
    where T : class
{
    private readonly Func<T, Vector2> read;
    private readonly Action<T, Vector2> write;

    public TweenProperty(Func<T, Vector2> read, Action<T, Vector2> write)
    {
        this.read = read;
        this.write = write;
    }

    public TweenProperty(Func<T, float> read, Action<T, float> write)
        : this(target => new Vector2(read(target)), (T target, Vector2 value) => write(target, value.X))
    {
    }

    Vector2 ITweenProperty.Read(object target) => read((T)target);

    void ITweenProperty.Write(object target, Vector2 value) => write((T)target, value);
}

internal interface ITweenProperty
{
    Vector2 Read(object target);

    void Write(object target, Vector2 value);
}
