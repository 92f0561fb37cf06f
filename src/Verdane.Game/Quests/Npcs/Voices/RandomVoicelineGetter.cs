/*
 * Each call draws anew and wraps the phrase in a new line for npcName; a null or empty collection
 * gives null.
 */
namespace Verdane.Game.Quests;

/// <summary>Draws any one phrase of a collection.</summary>
public sealed class RandomVoicelineGetter(VoicelinesCollection? voicelinesCollection, NPCName npcName) : IVoicelineGetter
{
    public VoiceLineDialogues? GetDialogue() =>
        voicelinesCollection?.Voicelines is { Count: > 0 } phrases ? new VoiceLineDialogues(Rng.Pick(phrases), npcName) : null;
}
