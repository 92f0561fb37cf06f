namespace Verdane.Game.VrPlayer;

/// <summary>Has a player who does business in a zone put away what the better hand holds, until they leave.</summary>
public sealed class InteractionWeaponDisabler : Component
{
    [Wired] internal InteractController interactTrigger;

    private static InventoryController? Inventory => PlayerIdentity.LocalPlayerInstance?.Inventory;

    protected override void OnEnable()
    {
        interactTrigger.LocalTriggerEvents.onTriggerEnter += Enter;
        interactTrigger.LocalTriggerEvents.onTriggerExit += Exit;
    }

    protected override void OnDisable()
    {
        interactTrigger.LocalTriggerEvents.onTriggerEnter -= Enter;
        interactTrigger.LocalTriggerEvents.onTriggerExit -= Exit;
        interactTrigger.OnInteract -= HideWeapon;
    }

    private static void HideWeapon()
    {
        if (Inventory is { DominantHandItem.IsBeingHidden: false } inventory)
            inventory.HideItem(true, true);
    }

    private void Enter(Collider other)
    {
        if (!other.IsLocalInteracter())
            return;
        interactTrigger.OnInteract -= HideWeapon;
        interactTrigger.OnInteract += HideWeapon;
    }

    private void Exit(Collider other)
    {
        if (!other.IsLocalInteracter())
            return;
        interactTrigger.OnInteract -= HideWeapon;

        // Those who die there get it back with their life.
        if (Inventory is { DominantHandItem.IsBeingHidden: true } inventory && UiWindow.IsUIClosed() && !HUDManager.IsPlayerDead)
            inventory.UnhideItem(true);
    }
}
