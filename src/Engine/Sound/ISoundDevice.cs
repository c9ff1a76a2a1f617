namespace Greenstack.Engine;

/// <summary>Plays sounds. A world without one is silent.</summary>
public interface ISoundDevice
{
    /// <summary>Starts a clip from its beginning, without blocking; null when it can't be played.</summary>
    IVoice? Start(SoundClip clip, float volume);
}
