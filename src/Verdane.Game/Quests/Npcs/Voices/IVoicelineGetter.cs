namespace Verdane.Game.Quests;

/// <summary>Gives the line that someone is to speak.</summary>
public interface IVoicelineGetter
{
    VoiceLineDialogues? GetDialogue();
}
