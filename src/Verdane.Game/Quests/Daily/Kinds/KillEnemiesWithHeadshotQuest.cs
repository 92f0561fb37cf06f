namespace Verdane.Game.Quests;

/// <summary>Offered only to those who own something to aim with.</summary>
public sealed class KillEnemiesWithHeadshotQuest : DailyQuest
{
    [Wired] internal ItemsCollection weaponList;

    public override bool CanBeActivated => PlayerSaveController.GetAllUniqueUsableItemId().Exists(CanAim);

    private bool CanAim(int itemId) =>
        weaponList.GetItem(itemId) is { AdditionalType: not (WeaponTypes.NotWeapon or WeaponTypes.Melee or WeaponTypes.Throwable) };
}
