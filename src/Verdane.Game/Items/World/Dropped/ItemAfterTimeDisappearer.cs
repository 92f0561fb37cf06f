namespace Verdane.Game.Items;

/// <summary>Removes a dropped item that nobody picks up.</summary>
public sealed class ItemAfterTimeDisappearer : Component
{
    [Wired] internal ItemDestroyer itemDestroyer;
    [Wired] internal CollectableBehavior collectableBehavior;
    internal int timeToDisappearInSeconds = 300;

    private Routine? countdown;

    /// <summary>Setting it starts the countdown, clearing it stops it.</summary>
    public bool CanBeDespawned
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            if (value)
                StartCountdown();
            else
                StopAllCountdowns();
        }
    }

    public void StartCountdown()
    {
        StopAllCountdowns();
        if (IsLive)
            countdown = StartRoutine(Disappear());
    }

    public void StopAllCountdowns() => countdown?.Stop();

    protected override void OnEnable()
    {
        collectableBehavior.OnDrop += OnDropped;
        collectableBehavior.OnEquip += OnTaken;
        Get<IItemGrabbableProperties>()?.OnGrabbedChange += OnGrabbedChange;
    }

    /// <summary>The next use of a pooled instance may well be in a hand, so it starts without a countdown.</summary>
    protected override void OnDisable()
    {
        collectableBehavior.OnDrop -= OnDropped;
        collectableBehavior.OnEquip -= OnTaken;
        Get<IItemGrabbableProperties>()?.OnGrabbedChange -= OnGrabbedChange;
        CanBeDespawned = false;
    }

    private void OnDropped() => CanBeDespawned = true;

    private void OnTaken() => CanBeDespawned = false;

    /// <summary>A hand can also pick a thing up without equipping it.</summary>
    private void OnGrabbedChange(bool isGrabbed)
    {
        if (isGrabbed)
            OnTaken();
    }

    private IEnumerator<Wait> Disappear()
    {
        yield return Wait.Seconds(timeToDisappearInSeconds);

        // A friend who has taken it counts anew.
        if (CanBeDespawned && GetInParents<NetworkItemController>() is not { IsProxy: true })
            itemDestroyer.DestroyItem();
    }
}
