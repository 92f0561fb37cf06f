namespace Verdane.Game.TopDown;

/// <summary>A part of the HUD that depends on what the local player holds.</summary>
public abstract class HeldItemFollower : LocalPlayerFollower
{
    /// <summary>Gets null when a hand is emptied.</summary>
    protected abstract void OnItemChange(ItemBehavior? item);

    protected override void OnStart()
    {
        Hide();
        base.OnStart();
    }

    protected override void Follow(PlayerController player)
    {
        player.Inventory.OnItemChange += OnItemChange;
        player.Inventory.OnUnequip += Hide;
        OnItemChange(player.Inventory.DominantHandItem);
    }

    protected override void Unfollow(PlayerController player)
    {
        player.Inventory.OnItemChange -= OnItemChange;
        player.Inventory.OnUnequip -= Hide;
    }

    private void Hide() => OnItemChange(null);
}
