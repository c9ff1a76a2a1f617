namespace Greenstack.Game;

/// <summary>
/// People who make the line look full. They are purely visual and don't affect sales: they become customers at the shop's normal
/// rate, and pay at the same moment as somebody who only comes in from the street then.
/// </summary>
public sealed class Extras(DispensaryController dispensary)
{
    /// <summary>This many fit between the counter and the door.</summary>
    private const int FullLine = 3;

    /// <summary>The longest time for which a free place stays free, measured in sales.</summary>
    private const float LongestGap = 0.3f;

    /// <summary>Oldest first.</summary>
    private readonly List<CustomerController> people = new(FullLine);

    private float secondsToNext;

    public IReadOnlyList<CustomerController> People => people;

    public CustomerController? TakeFirst()
    {
        if (people is not [var first, ..])
            return null;
        people.RemoveAt(0);
        return first;
    }

    /// <summary>Lets them move up behind the customers, and lets another one in if there is room.</summary>
    /// <param name="last">The last customer in line, if there is one.</param>
    /// <param name="step">How far anybody walks in this frame.</param>
    public void Advance(CustomerController? last, float step, float secondsBetweenSales)
    {
        int place = last is null ? 0 : last.CustomerNumber + 1;
        foreach (CustomerController person in people)
        {
            person.MoveUp(place++, step);
            last = person;
        }

        if (place >= FullLine || last is { IsInDoorway: true } || (secondsToNext -= FrameTime.Delta) > 0)
            return;
        people.Add(dispensary.BringToDoor());
        secondsToNext = Jitter.Range(0, LongestGap * secondsBetweenSales);
    }
}
