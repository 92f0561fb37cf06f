namespace Verdane.Game.Player;

/// <summary>
/// On a pointing hand: of the interactables in its trigger that the player sees, it offers the one that it points at, or else the nearest to
/// where it points.
/// </summary>
public sealed class DistanceInteractController : Component
{
    /// <summary>How far away a hand can use something, in metres.</summary>
    public const float Reach = 2.6f;

    /// <summary>From the middle of the view, in degrees.</summary>
    private const float FurthestInSight = 50;

    private const float ArmsLength = 0.7f;

    internal bool isRightHand;
    [Wired] internal PlayerHealth playerHealth;
    [Wired] internal PlayerInteracter playerInteracter;
    internal float maxDistanceAllowed;
    internal float maxHeightAllowed;
    internal LayerMask viewBlockerLayers;

    /// <summary>What a hand can point at.</summary>
    internal LayerMask solidLayers;

    private readonly List<DistanceInteractable> distanceInteractables = [];
    private DistanceInteractable? closestDistanceInteractable;
    private DistanceInteractable? currentlyInteracting;

    /// <summary>What it offers now.</summary>
    public DistanceInteractable? Offered => closestDistanceInteractable.OrNull();

    public static bool IsValid(DistanceInteractable interactable) => !interactable.IsInteracting;

    public void SetEnabled() => Enabled = UserGameSettings.Settings.isRightHandDominant == isRightHand;

    public void DisableInteractions()
    {
        closestDistanceInteractable.OrNull()?.HideInteractionTooltip();
        closestDistanceInteractable = null;
        currentlyInteracting.OrNull()?.CancelInteract();
        playerInteracter.RemoveAllInteractions();
    }

    protected override void OnStart()
    {
        UserGameSettings.OnUserSettingsSave += SetEnabled;
        SetEnabled();
    }

    protected override void OnEnable() => playerHealth.OnDeathCalled += OnDeathCalled;

    protected override void OnDisable()
    {
        playerHealth.OnDeathCalled -= OnDeathCalled;
        DisableInteractions();
    }

    protected override void OnDestroy() => UserGameSettings.OnUserSettingsSave -= SetEnabled;

    protected override void OnTriggerEnter(Collider other)
    {
        if (other.Get<DistanceInteractable>() is not { } interactable || distanceInteractables.Contains(interactable))
            return;
        if (!playerHealth.IsAlive || interactable.Transform.Position.Y - playerInteracter.Transform.Position.Y > maxHeightAllowed)
            return;
        distanceInteractables.Add(interactable);
        interactable.OnDeactivate += RemoveInteractable;
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (other.Get<DistanceInteractable>() is { } interactable)
            RemoveInteractable(interactable);
    }

    protected override void OnFrame()
    {
        if (currentlyInteracting.OrNull() is not { IsInteracting: true } open)
            currentlyInteracting = null;
        else if (Vector3.Distance(open.Transform.Position, Transform.Position) > maxDistanceAllowed)
            open.CancelInteract();

        Offer(playerHealth.IsAlive ? FindClosest() : null);
    }

    private DistanceInteractable? FindClosest()
    {
        var start = Transform.Position;
        var end = start + Transform.Forward * maxDistanceAllowed;
        var least = float.PositiveInfinity;
        DistanceInteractable? closest = null;
        var isOnSomething = Probe.CastRay(new Ray(start, Transform.Forward), out var hit, maxDistanceAllowed, solidLayers, triggers: false);
        foreach (var candidate in distanceInteractables)
        {
            if (!candidate.IsLive || !IsValid(candidate) || !IsAhead(candidate))
                continue;

            // Whoever points at the end of a large thing may be closer to the middle of its neighbour.
            var distance = VectorFunctions.DistanceFromPointToLine(candidate.Transform.Position, start, end);
            if (isOnSomething && hit.Collider.Object.IsInside(candidate.Whole))
                distance -= maxDistanceAllowed;
            if (distance < least && IsInSight(candidate))
                (closest, least) = (candidate, distance);
        }

        return closest;
    }

    /// <summary>Whether the player looks at a thing. Right before a door one looks at its leaf, and far past the place where it is used.</summary>
    private bool IsAhead(DistanceInteractable candidate) => Camera.Main is not { Transform: var eyes }
        || Vector3.Angle(eyes.Forward, candidate.Transform.Position - eyes.Position) < FurthestInSight
        || (Probe.CastRay(new Ray(eyes.Position, eyes.Forward), out var hit, ArmsLength, viewBlockerLayers, triggers: false)
            && hit.Collider.Object.IsInside(candidate.Whole));

    /// <summary>What stands under a table top is seen from beside it, so a clear line at its own height will do.</summary>
    private bool IsInSight(DistanceInteractable candidate)
    {
        var point = candidate.Transform.Position;
        return Camera.Main is not { Transform.Position: var eyes }
            || IsClear(eyes, point, candidate)
            || IsClear(eyes with { Y = point.Y }, point, candidate);
    }

    private bool IsClear(Vector3 from, Vector3 to, DistanceInteractable candidate) =>
        !Probe.CastLine(from, to, out var hit, viewBlockerLayers, triggers: false) || hit.Collider.Object.IsInside(candidate.Whole);

    private void Offer(DistanceInteractable? chosen)
    {
        if (chosen == closestDistanceInteractable)
            return;

        // The interacter counts offers, so each is taken back before the next is made.
        if (closestDistanceInteractable is not null)
            playerInteracter.RemoveInteraction(OnInteract);
        closestDistanceInteractable.OrNull()?.HideInteractionTooltip();

        closestDistanceInteractable = chosen;
        if (chosen is null)
            return;
        playerInteracter.SetInteraction(OnInteract, chosen.interactionType);
        chosen.ShowInteractionTooltip();
    }

    private void OnInteract()
    {
        // Its window would no longer close as the player walks away.
        currentlyInteracting.OrNull()?.CancelInteract();
        currentlyInteracting = closestDistanceInteractable;
        currentlyInteracting?.OnInteractCallback();
    }

    private void OnDeathCalled(Health health) => DisableInteractions();

    private void RemoveInteractable(DistanceInteractable interactable)
    {
        distanceInteractables.Remove(interactable);
        interactable.OnDeactivate -= RemoveInteractable;
    }
}
