/*
 * Wraps a phrase that may be null, in which case the clip is null and the subtitle list empty.
 * Reading either one voices the phrase if that has not happened yet.
 */
namespace Verdane.Game.Quests;

/// <summary>A phrase, and who says it.</summary>
public class VoiceLineDialogues(Phrase? voiceLine, NPCName npcName, float delaySeconds = 0)
{
    public SoundClip? Clip => voiceLine?.Clip;
    public IReadOnlyList<PhraseTiming> Dialogues => voiceLine?.Timings ?? [];
    public NPCName NPCName => npcName;
    public float DelaySeconds => delaySeconds;

    public virtual bool CanUseWalkieTalkie => true;
    public virtual bool DisplaysVoiceLineWindow => true;
}
