namespace Verdane.Game.World;

/// <summary>A sound that is played and faded elsewhere, and is not heard in the dark.</summary>
public sealed class DaylightSoundData(SoundSource source) : CycleData
{
    private const float DarknessAtSilence = 0.4f;

    public override void ProcessData(in TimelineData data) => source.IsMuted = data.SkyboxBlend > DarknessAtSilence;
}
