/*
 * Offers the quest only to owners of a usable weapon of the set type, and counts only reports that
 * carry this type.
 */
namespace Verdane.Game.Quests;

/// <summary>A daily quest for kills with one kind of weapon.</summary>
public sealed class KillEnemiesWithWeaponType : DailyQuest
{
    [Wired] internal ItemsCollection weaponList;
    internal WeaponTypes weaponType;

    public override string Title => LocalizationController.Text(titleLocKey, LocalizationController.Text(weaponType.ToString()));
    public override bool CanBeActivated =>
        weaponList.GetItemsByAdditionalType(weaponType).Exists(item => PlayerSaveController.HasUsableItem(item.Id));

    /// <summary>
    /// A report with no data, or with data that is not a WeaponTypes value, does not count.
    /// </summary>
    public override bool CanUpdateProgression(object? additionalData) => additionalData is WeaponTypes used && used == weaponType;
}
