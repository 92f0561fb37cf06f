namespace Verdane.Engine.Audio;

/// <summary>Records mono samples at <see cref="Speakers.SampleRate"/>.</summary>
public interface IMicrophone
{
    /// <summary>Begins recording; false when there is no microphone or the system refuses it.</summary>
    bool Start();

    /// <summary>Ends recording and drops what was not read.</summary>
    void Stop();

    /// <summary>Takes as many recorded samples as there are and as fit, and returns their number.</summary>
    int Read(Span<float> samples);
}
