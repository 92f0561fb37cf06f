/*
 * Keeps the targets that touch the trigger in one collection and those of them in sight in
 * another. Entering tests a target at once, OnFrame repeats the test whenever its checker allows,
 * and Drop ends the tracking. Changes of validity go through SetValid, which raises the event only
 * if the set really changed. IsTargetValid answers from that set and, on request, casts afresh for
 * a target not in it.
 */
namespace Verdane.Game.TopDown;

/// <summary>Keeps track of which targets inside its trigger the local player can see.</summary>
public sealed class PointerTargetDetector : Component
{
    [Wired] internal PlayerController playerController;
    internal LayerMask itemsViewBlockerLayers;
    internal Vector3 secondCastTargetOffset = new(0, 0.2f, 0);
    internal Vector3 rayCheckOffset = new(0, 0, 0.5f);
    internal int targetsCheckFrequency = 5;

    private readonly Dictionary<PointerTarget, FrequencyChecker> pointersInRange = [];
    private readonly HashSet<PointerTarget> validTargets = [];

    public event Action<PointerTarget, bool>? OnPointerValidStateChanged;

    public bool IsTargetValid(PointerTarget target, bool checkOutsideRange) =>
        target.IsInteractable && (validTargets.Contains(target) || (checkOutsideRange && IsInSight(target)));

    protected override void OnTriggerEnter(Collider other)
    {
        // A target with several colliders is taken in once, as TryAdd fails for the others.
        if (playerController.IsMine
            && other.GetInParents<PointerTarget>() is { } target
            && pointersInRange.TryAdd(target, new FrequencyChecker(targetsCheckFrequency)))
        {
            SetValid(target, IsInSight(target));
        }
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (other.GetInParents<PointerTarget>() is { } target)
            Drop(target);
    }

    protected override void OnFrame()
    {
        foreach (var (target, checker) in pointersInRange)
        {
            // Drop may remove the entry in mid-loop, since Dictionary tolerates Remove while it is
            // enumerated; an Add would make the next step throw.
            if (!target.Exists() || !target.Object.IsActiveInHierarchy)
                Drop(target);
            else if (checker.CanProcess)
                SetValid(target, IsInSight(target));
        }
    }

    /// <summary>Listeners hear of it even if the target is gone, or a pooled item would come back still outlined.</summary>
    private void Drop(PointerTarget target)
    {
        pointersInRange.Remove(target);
        SetValid(target, false);
    }

    private void SetValid(PointerTarget target, bool isValid)
    {
        if (isValid ? validTargets.Add(target) : validTargets.Remove(target))
            OnPointerValidStateChanged?.Invoke(target, isValid);
    }

    private bool IsInSight(PointerTarget target)
    {
        if (!playerController.IsAlive || !target.IsInteractable)
            return false;
        var point = target.SightPoint.Position;
        // The head's position is moved to the height of the sight point, so the line runs level.
        var viewer = playerController.ModelData.Head.Position with { Y = point.Y };
        var origin = viewer + Quaternion.FromYaw((viewer - point).Yaw) * rayCheckOffset;
        // The second line, 0.2 higher by default, is cast only if the first is blocked, so a low
        // obstacle alone does not hide the target.
        return IsClear(origin, point, target) || IsClear(origin + secondCastTargetOffset, point + secondCastTargetOffset, target);
    }

    /// <summary>
    /// Hitting the target's own collider counts as a clear view, and triggers do not block.
    /// </summary>
    private bool IsClear(Vector3 from, Vector3 to, PointerTarget target) =>
        !Probe.CastLine(from, to, out var hit, itemsViewBlockerLayers, triggers: false) || hit.Collider.Object.IsInside(target.Object);
}
