namespace Greenstack.Tests;

/// <summary>The dice and the finger of a random player.</summary>
/// <param name="step">Runs one frame of this many seconds.</param>
public sealed class RandomHand(Random random, Action<double> step)
{
    private static InputState Input => InputState.Current;

    public static bool CanReach(Widget widget) => Screen.Bounds.Contains(widget.ScreenRect.Center)
        && UiPointer.Current.HitAt(widget.ScreenRect.Center)?.IsOrIsBelow(widget) == true;

    /// <summary>A list to pick from that contains each move as often as its weight says.</summary>
    public static Action[] Weighted(params (int Weight, Action Move)[] odds) =>
        [.. odds.SelectMany(entry => Enumerable.Repeat(entry.Move, entry.Weight))];

    public T Pick<T>(IReadOnlyList<T> choices) => choices[random.Next(choices.Count)];

    public bool OneIn(int count) => random.Next(count) == 0;

    public Vector2 AnyPoint() => new(random.Next((int)Screen.Width), random.Next((int)Screen.Height));

    public void Run(int frames, double seconds = TestGame.Frame)
    {
        for (int i = 0; i < frames; i++)
            step(seconds);
    }

    /// <summary>A tap, or now and then a hold.</summary>
    public void Press(Vector2 point, Action? whileDown = null)
    {
        Input.Press(0, point);
        Run(frames: OneIn(5) ? 14 : 1, seconds: 0.06);
        whileDown?.Invoke();
        Input.Release(0, point);
        Run(frames: 1);
    }

    public void Drag()
    {
        (Vector2 from, Vector2 to) = (AnyPoint(), AnyPoint());
        Input.Press(0, from);
        for (int i = 0; i <= 4; i++)
        {
            Input.Move(0, Vector2.Lerp(from, to, i / 4f));
            Run(frames: 1);
        }
        Input.Release(0, to);
        Run(frames: 2);
    }
}
