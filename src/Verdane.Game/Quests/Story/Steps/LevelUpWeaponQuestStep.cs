/*
 * Accepts a level-up by the weapon's type, not its id, and also counts a weapon that was improved
 * before the step began.
 */
namespace Verdane.Game.Quests;

/// <summary>A step that is done by raising the level of a kind of weapon.</summary>
public sealed class LevelUpWeaponQuestStep : StoryQuestStep
{
    internal WeaponTypes weaponType;

    public override QuestStepType StepType => QuestStepType.LevelUpWeapon;

    /// <summary>
    /// An unknown id yields null, which equals no weapon type.
    /// </summary>
    public override bool CanUpdateProgression(int targetId, object? additionalData) =>
        ItemPrefabsCollection.Instance.GetItemData(targetId)?.AdditionalType == weaponType;

    /// <summary>
    /// Null, unlike 0, leaves the saved counter alone.
    /// </summary>
    public override int? GetProgressOnActivation() =>
        BackpackController.Current?.GetOwnedItems(ItemType.Weapon).Exists(IsImproved) == true ? 1 : null;

    private bool IsImproved((ItemSaveData Save, Item Data) weapon) =>
        weapon.Data.AdditionalType == weaponType && (weapon.Save.Lvl > 0 || weapon.Save.Rank > 0);
}
