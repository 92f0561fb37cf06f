/*
 * Picks a random enemy type from those open to the player's level and counts a kill of that type.
 * The target id is the UnitType cast to int.
 */
namespace Verdane.Game.Quests;

/// <summary>Kill a number of one kind of enemy, anywhere.</summary>
public class GenericKillQuest : GenericQuest
{
    internal List<AllowedUnit> allowedUnitTypes = [];

    public override GenericQuestType GenericQuestType => GenericQuestType.KillEnemies;
    public override bool HasTarget => UnitsForCharacter.Count > 0;

    /// <summary>
    /// Filtered anew on each read, so a level gained widens the choice: at level 5, minimum levels
    /// 1 and 5 pass and 6 does not.
    /// </summary>
    private List<AllowedUnit> UnitsForCharacter =>
        allowedUnitTypes.FindAll(unit => unit.MinimumLevel <= PlayerSaveController.CurrentPlayerSave.Level);

    public override int GetRandomTargetId() => (int)Rng.Pick(UnitsForCharacter).Type;

    public override string GetTargetName(int targetId) =>
        LocalizationController.Text(GlobalLocalizationConverter.Instance.GetUnitTypeKey((UnitType)targetId));

    public override bool CanUpdateProgression(int targetId, object? additionalData) =>
        additionalData is UnitType unit && (int)unit == targetId;

    public sealed record AllowedUnit(UnitType Type, int MinimumLevel);
}
