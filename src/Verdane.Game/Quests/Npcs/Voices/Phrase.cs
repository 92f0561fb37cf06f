namespace Verdane.Game.Quests;

/// <summary>A voice clip with its subtitles. It is voiced when first needed, so that its pace fits the text as it is then read.</summary>
public sealed class Phrase(Func<(SoundClip Clip, IReadOnlyList<PhraseTiming> Timings)> voice) : DataAsset
{
    private readonly Lazy<(SoundClip Clip, IReadOnlyList<PhraseTiming> Timings)> take = new(voice);

    public SoundClip Clip => take.Value.Clip;
    public IReadOnlyList<PhraseTiming> Timings => take.Value.Timings;
}
