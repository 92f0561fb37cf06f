namespace Verdane.Game.TopDown;

/// <summary>An item in the world that is picked up by using it.</summary>
public sealed class TopDownCollectible : PointerTarget, IItemGrabbableProperties
{
    [Wired] internal CollectableBehavior collectible;
    [Wired] internal Body grabbableRigidbody;
    internal List<Collider> colliders = [];

    public event Action? OnHandReleased;
    public event Action<ItemBehavior>? OnHandGrabbed;
    public event Action<bool>? OnGrabbedChange;

    public Body GrabbableRigidbody => grabbableRigidbody;

    /// <summary>Loot that does not fit must not keep the player from a lever or from somebody's ear.</summary>
    public override bool IsOfUse => BackpackController.Instance.CanFitItem(collectible.ItemData);

    public void SetCanBeGrabbed(bool value) => IsInteractable = value;

    public bool CanBeGrabbed() => IsInteractable;

    public override void OnInteract(bool isInteracting)
    {
        if (isInteracting)
            collectible.Collect();
        base.OnInteract(isInteracting);
    }

    protected override void OnCreate() => IsInteractable = true;

    protected override void OnEnable()
    {
        collectible.OnDrop += OnDropped;
        collectible.OnEquip += OnEquipped;
        collectible.OnUnequip += OnUnequipped;
        collectible.OnOwnerSet.Add(OnOwnerSet);
    }

    protected override void OnDisable()
    {
        collectible.OnDrop -= OnDropped;
        collectible.OnEquip -= OnEquipped;
        collectible.OnUnequip -= OnUnequipped;
        collectible.OnOwnerSet.Remove(OnOwnerSet);
        IgnoreCollisionsWithOwner(false);

        // Out of the pool it may be anybody's to take; going into a hand says otherwise again.
        IsInteractable = !collectible.IsBeingHidden;
    }

    private void OnDropped() => IsInteractable = true;

    private void OnOwnerSet() => IgnoreCollisionsWithOwner(true);

    private void OnEquipped()
    {
        IsInteractable = false;
        OnGrabbedChange?.Invoke(true);
        OnHandGrabbed?.Invoke(collectible);
    }

    private void OnUnequipped()
    {
        IsInteractable = true;
        OnGrabbedChange?.Invoke(false);
        OnHandReleased?.Invoke();
    }

    private void IgnoreCollisionsWithOwner(bool isIgnored)
    {
        if (collectible.ItemOwner.OrNull()?.Object.Get<PlayerColliderController>() is not { } owner)
            return;
        foreach (var collider in colliders)
            owner.SetIgnoreCollision(collider, isIgnored);
    }
}
