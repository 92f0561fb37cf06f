namespace Verdane.Game.VrWeapons;

/// <summary>The places for magazines that float beside the player's weapons: one for each hand that may hold one.</summary>
public sealed class PlayerAmmoGrabSlotsController : Component
{
    internal List<PlayerAmmoGrabSlot> grabSlots = [];

    /// <summary>Finds a slot that is free, which counts as taken from now on.</summary>
    public PlayerAmmoGrabSlot? GetFreeGrabSlot()
    {
        var free = grabSlots.Find(static slot => !slot.IsSlotTaken);
        free?.IsSlotTaken = true;
        return free;
    }
}
