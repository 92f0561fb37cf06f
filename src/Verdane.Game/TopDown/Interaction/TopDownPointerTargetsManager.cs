namespace Verdane.Game.TopDown;

/// <summary>
/// Selects the local player's target and hands it the interact input: the nearest inside its trigger, unless a pointer rests on one.
/// </summary>
public sealed class TopDownPointerTargetsManager : NetComponent
{
    /// <summary>Further than from any edge of the largest target to its middle.</summary>
    private const float FarthestReach = 10;

    /// <summary>Whoever has just picked something up may press again for more, and means nothing else by it.</summary>
    private const float SecondsOfGathering = 0.7f;

    [Wired] internal TopDownPlayerController playerController;
    [Wired] internal PointerTargetDetector pointerTargetDetector;

    private readonly List<PointerTarget> pointerTargets = [];
    private PlayerInteracter? interacter;
    private bool isAutoSelectLocked;
    private float lastPickUp = float.NegativeInfinity;

    /// <summary>Raised for a new target, and for the present one when it comes into or leaves the range of interaction.</summary>
    public event Action<PointerTarget?>? OnCurrentTargetChanged;

    public PointerTarget? CurrentTarget { get; private set; }

    private bool IsGathering => Time.Now < lastPickUp + SecondsOfGathering;

    public bool IsTargetInInteractionRange(PointerTarget target) => pointerTargets.Contains(target);

    protected override void OnSpawned()
    {
        if (!HasAuthority)
            return;
        interacter = playerController.GetInChildren<PlayerInteracter>();
        playerController.onInteractInputChanged += OnInteractInput;
        PointerTarget.PointerEnter += OnPointerEnter;
        PointerTarget.PointerExit += OnPointerExit;
        PointerTarget.OnDestroyed += Forget;
    }

    protected override void OnDespawned()
    {
        playerController.onInteractInputChanged -= OnInteractInput;
        PointerTarget.PointerEnter -= OnPointerEnter;
        PointerTarget.PointerExit -= OnPointerExit;
        PointerTarget.OnDestroyed -= Forget;
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (!HasAuthority || other.GetInParents<PointerTarget>() is not { } target || pointerTargets.Contains(target))
            return;
        pointerTargets.Add(target);
        if (target == CurrentTarget)
            SetCurrent(target);
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (other.GetInParents<PointerTarget>() is not { } target || !pointerTargets.Remove(target) || target != CurrentTarget)
            return;
        if (isAutoSelectLocked)
            SetCurrent(target);
        else
            target.OnPointerExit(null);
    }

    protected override void OnFrame()
    {
        for (var index = pointerTargets.Count - 1; index >= 0; index--)
        {
            if (!pointerTargets[index].Object.IsActiveInHierarchy || IsLeftBehind(pointerTargets[index]))
                Forget(pointerTargets[index]);
        }

        if (CurrentTarget is { } current && (!current.IsInteractable || !current.Object.IsActiveInHierarchy || YieldsToNearer(current)))
            isAutoSelectLocked = false;
        if (CurrentTarget is null || !isAutoSelectLocked)
            SelectClosest();
        interacter?.IsOutbid = CurrentTarget is { } selected ? IsTargetInInteractionRange(selected) : IsGathering && !interacter.IsOfferedLoot;
    }

    /// <summary>A pointer that merely rests on something far away must not keep the player from what is at hand.</summary>
    private bool YieldsToNearer(PointerTarget target) => !IsTargetInInteractionRange(target) && FindClosest() is not null;

    /// <summary>A target whose collider is replaced while it is touched never tells that the player has left it.</summary>
    private bool IsLeftBehind(PointerTarget target) =>
        Vector3.DistanceSquared(target.Transform.Position, playerController.MovementTransformRoot.Position) > FarthestReach * FarthestReach;

    private void SelectClosest()
    {
        var closest = FindClosest();
        if (closest == CurrentTarget)
            return;
        isAutoSelectLocked = false;
        CurrentTarget?.OnPointerExit(null);
        closest?.OnPointerEnter(null);
    }

    private PointerTarget? FindClosest()
    {
        var position = playerController.MovementTransformRoot.Position;
        var offered = interacter?.OfferDistance ?? float.PositiveInfinity;
        var closest = (Target: (PointerTarget?)null, Distance: offered * offered);
        foreach (var target in pointerTargets)
        {
            var distance = Vector3.DistanceSquared(target.Transform.Position, position);
            if (!target.IsOfUse)
                distance += FarthestReach * FarthestReach;
            if (IsGathering && target is not TopDownCollectible)
                continue;
            if (distance < closest.Distance && pointerTargetDetector.IsTargetValid(target, checkOutsideRange: false))
                closest = (target, distance);
        }

        return closest.Target;
    }

    private void SetCurrent(PointerTarget? target)
    {
        CurrentTarget = target;
        OnCurrentTargetChanged?.Invoke(target);
    }

    private void Forget(PointerTarget target)
    {
        pointerTargets.Remove(target);
        if (target == CurrentTarget)
            target.OnPointerExit(null);
    }

    private void OnPointerEnter(PointerTarget target, UiPointer? pointer)
    {
        if (!pointerTargetDetector.IsTargetValid(target, checkOutsideRange: pointer is not null) || YieldsToNearer(target))
            return;
        isAutoSelectLocked |= pointer is not null;
        if (target == CurrentTarget)
            return;
        CurrentTarget?.OnPointerExit(null);
        SetCurrent(target);
    }

    private void OnPointerExit(PointerTarget target, UiPointer? pointer)
    {
        if (pointer is not null)
            isAutoSelectLocked = false;
        if (target == CurrentTarget && (pointer is null || target != FindClosest()))
            SetCurrent(null);
    }

    private void OnInteractInput(bool isPressed)
    {
        if (CurrentTarget is not { } target || !IsTargetInInteractionRange(target))
            return;
        target.OnInteract(isPressed);

        // What a friend's game is in charge of goes a moment later.
        if (isPressed && target is TopDownCollectible { IsOfUse: true })
            lastPickUp = Time.Now;
        if (target.Object.IsActiveInHierarchy)
            return;

        lastPickUp = Time.Now;
        Forget(target);
    }
}
