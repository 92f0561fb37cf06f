/*
 * Adds experience to the current character and reports the outcome; without an argument it gives
 * expToGive.
 */
namespace Verdane.Development;

/// <summary>Gives experience, from which levels follow as in play.</summary>
public sealed class CheatExp : Component
{
    internal int expToGive = 50;

    public void GibbeExperience() => GibbeExperience(expToGive);

    public void GibbeExperience(int exp)
    {
        var character = PlayerSaveController.CurrentPlayerSave;
        character.Experience += exp;
        // Read after the gain, so it belongs to the level just reached.
        var needed = LevelFunction.GetExpForLevel(character.Level);
        DevReport.Say($"+{exp} experience. Level {character.Level}, {character.Experience} of {needed}.");
    }
}
