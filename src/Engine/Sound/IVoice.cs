namespace Greenstack.Engine;

/// <summary>One playing of a clip on a device.</summary>
public interface IVoice
{
    float Volume { get; set; }

    bool IsPaused { get; set; }

    /// <summary>It has played to its end or been stopped.</summary>
    bool IsOver { get; }

    void Stop();
}
