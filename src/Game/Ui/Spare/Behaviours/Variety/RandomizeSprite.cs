namespace Greenstack.Game;

/// <summary>Gives its object's sprite renderer a random picture, offset and mirroring at the start.</summary>
public sealed class RandomizeSprite : Component
{
    public Sprite[] SpritePool { get; set; } = [];

    /// <summary>How far it may stray from <see cref="StartPos"/>, either way.</summary>
    public Vector2 RandomizePosition { get; set; }

    public bool RandomizeFlipX { get; set; } = true;

    public bool RandomizeFlipY { get; set; } = true;

    public Vector2 StartPos { get; private set; }

    public void SetStartPosition() => StartPos = Owner.Position;

    public void Randomize()
    {
        if (Owner.Find<SpriteRenderer>() is not { } theSprite)
            return;
        theSprite.Sprite = SpritePool.Random();
        var offset = new Vector2(Dice.Range(0, RandomizePosition.X), Dice.Range(0, RandomizePosition.Y));
        Owner.Position = StartPos + (offset * new Vector2(Toss() ? -1 : 1, Toss() ? -1 : 1));
        if (RandomizeFlipX)
            theSprite.FlipX = Toss();
        if (RandomizeFlipY)
            theSprite.FlipY = Toss();
    }

    protected override void OnStart()
    {
        SetStartPosition();
        Randomize();
    }

    private static bool Toss() => Dice.Value >= 0.5f;
}
