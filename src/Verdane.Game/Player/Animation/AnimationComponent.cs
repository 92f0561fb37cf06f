namespace Verdane.Game.Player;

/// <summary>Leads from the player's animator to its hands.</summary>
public sealed class AnimationComponent : Component
{
    [Wired] internal InventoryController inventoryController;

    public InventoryController InventoryController => inventoryController;
}
