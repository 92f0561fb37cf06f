namespace Verdane.Game.Quests;

/// <summary>A word in passing: no subtitles, and never over the radio.</summary>
public sealed class SmallTalkVoiceLineDialogues(Phrase voiceLine, NPCName npcName, DialogueType type)
    : VoiceLineDialogues(voiceLine, npcName)
{
    public DialogueType Type => type;
    public override bool CanUseWalkieTalkie => false;
    public override bool DisplaysVoiceLineWindow => false;
}
