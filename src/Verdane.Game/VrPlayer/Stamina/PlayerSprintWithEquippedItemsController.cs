namespace Verdane.Game.VrPlayer;

/// <summary>Nobody runs with a rifle or a shotgun in hand, unless they have learnt to.</summary>
public sealed class PlayerSprintWithEquippedItemsController : Component
{
    [Wired] internal InventoryController inventory;

    public bool CanSprintWithEquippedItems => inventory.DominantHandItem?.AdditionalType is not (WeaponTypes.Rifle or WeaponTypes.Shotgun)
        || PlayerAbilitiesManager.Current?.GetAbility(PlayerAbilityType.SprintingWithHeavyWeapons) == true;
}
