using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Lets the player teleport only so often, only to where one could walk, and further only in return for stamina.</summary>
public sealed class PLMTeleporterWithCooldown : PLMTeleporter, IStaminaConsumer
{
    private const float DeepestWater = 2;

    /// <summary>Nearer, a wall would be all that the player sees.</summary>
    private const float ClearView = 0.8f;

    private const float FingerLength = 0.1f;

    /// <summary>Nobody waits for ever, however slowed.</summary>
    private const float SlowestPace = 0.25f;

    /// <summary>In seconds, and also what a far teleport costs.</summary>
    internal float cooldown = 2;

    internal LayerMask waterLayer;

    internal float sprintDistancePercentage = 0.6f;
    internal float maxDistanceOffNavmesh = 0.2f;
    internal float maxHeightOffNavmesh = 1.1f;
    [Wired] internal PlayerSprintWithEquippedItemsController equippedItemsController;

    private bool onCooldown;
    private bool takeStamina;
    private bool canSprint = true;
    private bool isFar;

    public BonusType BonusType => BonusType.SprintStaminaCostReduction;

    public float CurrentCooldown { get; set; }

    public bool IsOnCooldown => onCooldown;

    /// <summary>Whether the spot aimed at is too far for a walk.</summary>
    public bool IsSprintingDistance => IsFar(TeleportDestination);

    public void ChangeCooldown(float newCooldown) => CurrentCooldown = newCooldown;

    public bool CheckSprintDistance(Vector3 destination) =>
        !IsFar(destination) || (canSprint && equippedItemsController.CanSprintWithEquippedItems);

    public bool CheckNavmeshPosition(Vector3 destination) => WalkWorld.TryNearest(destination, maxDistanceOffNavmesh, out _);

    public bool IsUsingStamina(out float staminaCost)
    {
        staminaCost = takeStamina ? cooldown : 0;
        var isUsing = takeStamina || onCooldown;
        takeStamina = false;
        return isUsing;
    }

    public void OnFatigueSet(bool isFatigued)
    {
        canSprint = !isFatigued;
        TeleportMarker?.UpdateState(IsTeleportValid);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        CurrentCooldown = cooldown;
    }

    protected override void OnDisable()
    {
        Disable();
        (onCooldown, takeStamina, canSprint) = (false, false, true);
    }

    protected override void Raycast()
    {
        base.Raycast();
        IsTeleportValid &= !onCooldown;
    }

    protected override void AfterRaycast()
    {
        base.AfterRaycast();
        (TeleportMarker as TeleportIndicator)?.UpdateIndicatorColor();
    }

    /// <summary>Keeps the marker on the water, as nobody would see it on the bed of the sea.</summary>
    protected override void UpdateMarkerPosition(Vector3 lastPoint)
    {
        base.UpdateMarkerPosition(lastPoint);
        if (TeleportMarker is { } mark
            && Probe.CastRay(mark.Transform.Position + Vector3.Up * DeepestWater, Vector3.Down, out var surface, DeepestWater, waterLayer))
        {
            mark.Transform.Position = surface.Point;
        }
    }

    /// <summary>Draws the curve from the fingertips on. Its own points begin half a metre ahead.</summary>
    protected override void UpdateLineRenderer(int count)
    {
        LineRenderer.PointCount = count + 1;
        LineRenderer.Points[0] = Origin + (LineRendererPoints[0] - Origin).LimitedTo(FingerLength);
        for (var i = 0; i < count; i++)
            LineRenderer.Points[i + 1] = LineRendererPoints[i];
    }

    /// <summary>The marker colours the curve too.</summary>
    protected override void CheckValidTeleportChanged(bool previous)
    {
    }

    protected override bool CheckValidDestination(SceneObject ground, Vector3 destination, Vector3 normal) =>
        CheckSprintDistance(destination) && base.CheckValidDestination(ground, destination, normal) && CheckNavmeshPosition(destination);

    protected override bool CheckPlayerFits(Vector3 destination) => base.CheckPlayerFits(destination) && HasView(destination);

    protected override bool CheckCanReachDestination(Vector3 destination) =>
        base.CheckCanReachDestination(destination)
        && Vector3.Distance(Player.Transform.Position, destination) < TeleportDistance
        && destination.Y - Player.Transform.Position.Y < maxHeightOffNavmesh;

    protected override void OnValidTeleport()
    {
        // Asked before the player stands there. A journey or a respawn comes without it, and costs nothing.
        isFar = IsSprintingDistance;
        base.OnValidTeleport();
    }

    protected override void OnAfterTeleport()
    {
        base.OnAfterTeleport();
        (takeStamina, isFar) = (isFar, false);
        StartRoutine(Cooldown());
    }

    private bool HasView(Vector3 destination)
    {
        var eyes = destination + Vector3.Up * (Camera.Position.Y - FeetPosition.Y);
        var way = (destination - FeetPosition).Flat.Normalized;
        return way == Vector3.Zero || !Probe.CastRay(eyes, way, out _, ClearView, ~PlayerFitIgnoreLayerMask, triggers: false);
    }

    private bool IsFar(Vector3 destination) =>
        Vector3.Distance(Player.Transform.Position, destination) > TeleportDistance * sprintDistancePercentage;

    private IEnumerator<Wait> Cooldown()
    {
        onCooldown = true;
        yield return Wait.Seconds(CurrentCooldown / MathF.Max(Player.Pace, SlowestPace));
        onCooldown = false;
        TeleportMarker?.UpdateState(IsTeleportValid);
    }
}
