namespace Verdane.Game.World;

/// <summary>A loop that belongs to certain hours. It rests while it is silent.</summary>
public sealed class HourlySoundData(SoundSource source, Curve volumeByHour) : CycleData
{
    public override void ProcessData(in TimelineData data)
    {
        source.Volume = volumeByHour.Evaluate(data.Time);
        if (source.Volume == 0)
            source.Pause();
        else if (!source.IsPlaying)
            source.Play();
    }
}
