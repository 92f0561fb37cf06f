namespace Verdane.Game.Quests;

/// <summary>Counts taking a kind of weapon in hand.</summary>
public sealed class HoldWeaponQuestController : QuestStepController
{
    internal WeaponTypes weaponType;

    protected override void OnFrame()
    {
        if (IsStepInProgress && PlayerIdentity.LocalPlayerInstance?.Inventory.DominantHandItem?.AdditionalType == weaponType)
            UpdateQuestStep();
    }
}
