using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Notices when a hand is by the second grip of a weapon.</summary>
public sealed class ItemDetector : Component
{
    [Wired] internal InventoryController inventory;
    [Wired] internal PLMHandGrabber hand;

    private readonly HashSet<Collider> closeItems = [];

    /// <summary>Raised with whether there is one close by.</summary>
    public event Action<bool>? OnItemCloseUp;

    public bool IsHandFull => hand.IsGrabbing;

    public void ClearCloseItemsList()
    {
        if (closeItems.Count == 0)
            return;
        closeItems.Clear();
        OnItemCloseUp?.Invoke(false);
    }

    protected override void OnEnable()
    {
        inventory.OnHandsUpdated += OnHandsUpdated;
        hand.Released.Add(TryDisableWeaponInteraction);
    }

    protected override void OnDisable()
    {
        inventory.OnHandsUpdated -= OnHandsUpdated;
        hand.Released.Remove(TryDisableWeaponInteraction);
        ClearCloseItemsList();
    }

    protected override void OnTriggerEnter(Collider other)
    {
        // After a teleport, what was close enters once more without having left.
        if (other.Get<WeaponOffHandInteractable>() is not null && closeItems.Add(other) && closeItems.Count == 1)
            OnItemCloseUp?.Invoke(true);
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (closeItems.Remove(other) && closeItems.Count == 0)
            OnItemCloseUp?.Invoke(false);
    }

    /// <summary>The weapon may have gone while the hand still held its grip.</summary>
    private void TryDisableWeaponInteraction(PLMGrabberBase grabber, PLMGrabbable grabbable)
    {
        if (closeItems.Count == 0)
            OnItemCloseUp?.Invoke(false);
    }

    private void OnHandsUpdated(ItemBehavior item) => ClearCloseItemsList();
}
