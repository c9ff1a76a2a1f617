namespace Greenstack.Engine;

/// <summary>One showing of the test video, as its screen controls it.</summary>
public interface ITestVideo
{
    string? Placement { get; }

    double Length { get; }

    /// <summary>At 0 the reward is earned.</summary>
    double SecondsLeft { get; }

    void Play(double seconds);

    /// <summary>Only the first call counts.</summary>
    void Close();
}
