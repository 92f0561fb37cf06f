namespace Verdane.Game.Quests;

/// <summary>Warns whoever sets out in the evening or by night. Earlier in the day it leaves the word to another line, if there is one.</summary>
public sealed class LateVoicelineGetter(VoiceLineDialogues warning, IVoicelineGetter? byDay) : IVoicelineGetter
{
    public VoiceLineDialogues? GetDialogue() => GameManager.Instance.WorldCycle.IsLate ? warning : byDay?.GetDialogue();
}
