namespace Greenstack.Engine;

/// <summary>Poses that follow each other evenly in a loop.</summary>
/// <param name="Seconds">How long one round takes; 0 for a walk and for a single pose.</param>
/// <param name="Stride">For a walk: the distance that legs of the usual length cover in one round.</param>
public sealed record PoseClip(string Name, Pose[] Keys, float Seconds = 0, float Stride = 0)
{
    public bool IsWalk => Stride > 0;

    /// <summary>The pose after a share of a round, from 0 up to 1.</summary>
    public Pose Sample(float phase)
    {
        float place = phase * Keys.Length;
        int key = (int)place;

        // A planted foot must move as evenly as the ground does; gestures look better when they linger at their keys.
        float share = IsWalk ? place - key : Ease.InOutSine.At(place - key);
        return Pose.Blend(Keys[key % Keys.Length], Keys[(key + 1) % Keys.Length], share);
    }
}
