/*
 * Hands out the same instance on every call, unless a subclass overrides GetDialogue.
 */
namespace Verdane.Game.Quests;

/// <summary>Always the same line.</summary>
public class VoicelineGetter(VoiceLineDialogues voiceline) : IVoicelineGetter
{
    public virtual VoiceLineDialogues GetDialogue() => voiceline;
}
