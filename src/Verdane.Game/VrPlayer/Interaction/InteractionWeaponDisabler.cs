namespace Verdane.Game.VrPlayer;

/// <summary>Has the player put the weapon away to talk to somebody, and gives it back as soon as they walk off.</summary>
public sealed class InteractionWeaponDisabler : Component
{
    [Wired] internal InteractController interactTrigger;

    protected override void OnEnable()
    {
        interactTrigger.OnInteract += PutAway;
        interactTrigger.LocalTriggerEvents.onTriggerExit += OnLeft;
    }

    protected override void OnDisable()
    {
        interactTrigger.OnInteract -= PutAway;
        interactTrigger.LocalTriggerEvents.onTriggerExit -= OnLeft;
    }

    private static void PutAway() => PlayerIdentity.LocalPlayerInstance?.Inventory.HideWeapons(true);

    /// <summary>An open window gives it back itself.</summary>
    private static void OnLeft(Collider other)
    {
        if (other.IsLocalInteracter() && UiWindow.IsUIClosed() && PlayerIdentity.LocalPlayerInstance is { IsSpawned: true, IsAlive: true } player)
            player.Inventory.HideWeapons(false);
    }
}
