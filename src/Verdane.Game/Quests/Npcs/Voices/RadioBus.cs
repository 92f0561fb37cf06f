namespace Verdane.Game.Quests;

/// <summary>A bus that can make a voice sound like a walkie-talkie. It suits one speaker at a time, as each is at a distance of their own.</summary>
public sealed record RadioBus(MixerBus Bus, MixerParameter Highpass, MixerParameter FrequencyGainHigh, MixerParameter FrequencyGainLow)
{
    public bool IsTaken { get; set; }
}
