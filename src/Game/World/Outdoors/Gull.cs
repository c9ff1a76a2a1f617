namespace Greenstack.Game;

/// <summary>A gull that beats its wings, and rises and sinks a little as it goes.</summary>
public sealed class Gull(Color light) : Component
{
    private const float SecondsPerFrame = 0.12f;

    private readonly Sprite[] frames = [.. "acbc".Select(pose => SpriteCatalog.Current.Get($"outdoor/bird-{pose}"))];
    private readonly SpriteRenderer picture = new() { Color = light };

    protected override void OnAttach() => Owner.Add(picture);

    protected override void OnUpdate()
    {
        picture.Sprite = frames[(long)(FrameTime.Now / SecondsPerFrame) % frames.Length];
        Owner.Y = 10 * (float)Math.Sin(FrameTime.Now * 1.1);
    }
}
