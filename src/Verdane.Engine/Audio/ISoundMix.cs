namespace Verdane.Engine.Audio;

/// <summary>Everything that is playing, as samples.</summary>
public interface ISoundMix
{
    /// <summary>Fills the buffer with the next stretch of sound, left and right interleaved. Safe on any thread.</summary>
    void Render(Span<float> stereo);
}
