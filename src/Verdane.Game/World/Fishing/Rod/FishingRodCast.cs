namespace Verdane.Game.World;

/// <summary>Casts the hook: at a given point, or where a swing of the rod from behind the shoulder throws it.</summary>
public sealed class FishingRodCast : Component
{
    private const float CastPointSubmergeOffset = 0.01f;

    [Wired] internal FishingHook fishingHook;
    [Wired] internal Transform rodOrigin;
    [Wired] internal Transform rodEnd;
    [Wired] internal AudioEmiter rodCast;

    /// <summary>With no angles the rod cannot be cast by swinging it.</summary>
    internal float swingBackMinAngle;

    internal float swingForwardMinAngle;
    internal float swingSideMaxAngle;
    internal float castSpeedMultiplier = 0.3f;
    internal float castDistanceMin = 5;
    internal float castDistanceMax = 30;

    private bool isUiElement;
    private bool isCasting;
    private bool isSwingBack;
    private float? swingStartTime;
    private Vector3 swingBackPosition;
    private (float Back, float Ahead, Vector3 Tip) last;

    public event Action<Vector3>? OnRodCast;

    /// <summary>True from the hook's landing until it is reset.</summary>
    public bool IsFishing { get; private set; }

    public float CastDistanceMin => castDistanceMin;

    public float CastDistanceMax => castDistanceMax;

    public FishingRPCsCaller? FishingRPCsCaller
    {
        get;
        set
        {
            field?.onRPCCastHook -= CastHook;
            field = value;
            field?.onRPCCastHook += CastHook;
        }
    }

    private float SwingAngle => swingBackMinAngle + swingForwardMinAngle;

    public void ForceCastHook(Vector3 target) => FishingRPCsCaller?.SendRPCCastHook(Submerged(target));

    public bool ReachesWater(Vector3 target) =>
        Probe.CastRay(target, Vector3.Down, out var hit, layers: ~fishingHook.layersToExcludeFromPathBlockingCheck)
        && hit.Collider.Object.CompareTag(GameTags.Water);

    protected override void OnCreate()
    {
        isUiElement = GetInParents<MenuModelsController>(includeInactive: true) is not null;
        fishingHook.OnHookLand += () => (IsFishing, isCasting) = (true, false);
        fishingHook.OnHookReset += () => IsFishing = isCasting = false;
    }

    protected override void OnDisable() => FishingRPCsCaller = null;

    protected override void OnFrame()
    {
        if (IsFishing || isCasting || isUiElement || SwingAngle <= 0)
            return;

        var now = (
            Back: HeightOver(swingBackMinAngle, Transform.Right),
            Ahead: HeightOver(swingForwardMinAngle, -Transform.Right),
            Tip: rodEnd.Position);
        if (now.Back <= 0)
        {
            isSwingBack = true;
        }
        else if (isSwingBack && swingStartTime is null)
        {
            var share = ShareBefore(last.Back, now.Back);
            (swingStartTime, swingBackPosition) = (TimeAt(share), Vector3.Mix(last.Tip, now.Tip, share));
        }

        if (isSwingBack && now.Ahead <= 0)
            FinishSwing(now.Tip, TimeAt(ShareBefore(last.Ahead, now.Ahead)));
        last = now;
    }

    /// <summary>
    /// How much of the last frame had passed when the tip went through a plane. A swing takes few frames where they are long, and would
    /// throw the hook anywhere if it were timed by whole ones.
    /// </summary>
    private static float ShareBefore(float before, float now) => before > 0 == now > 0 ? 1 : before / (before - now);

    private static float TimeAt(float share) => Time.Now - Time.Delta * (1 - share);

    private Vector3 Submerged(Vector3 target) =>
        Probe.CastRay(target, Vector3.Down, out var hit, layers: ~fishingHook.layersToExcludeFromPathBlockingCheck)
            ? hit.Point + Vector3.Down * CastPointSubmergeOffset
            : target;

    /// <summary>Of the tip, over the plane through the grip that leans by this angle.</summary>
    private float HeightOver(float angle, Vector3 axis) =>
        Vector3.Dot(Quaternion.AroundAxis(axis, angle) * Vector3.Up, rodEnd.Position - rodOrigin.Position);

    private void FinishSwing(Vector3 tip, float time)
    {
        var target = GetCastTarget(tip, time - (swingStartTime ?? 0));
        (isSwingBack, swingStartTime) = (false, null);
        if (!IsCastDistanceToShort(tip, target) && !IsRodSkewed(tip))
            FishingRPCsCaller?.SendRPCCastHook(target);
    }

    /// <summary>The quicker the swing, the further the cast.</summary>
    private Vector3 GetCastTarget(Vector3 tip, float seconds)
    {
        var distance = Scalar.Clamp(castSpeedMultiplier * SwingAngle / seconds, 0, castDistanceMax);
        return Submerged(Transform.Position + (tip - swingBackPosition).Flat.Normalized * distance);
    }

    private bool IsCastDistanceToShort(Vector3 tip, Vector3 target) => Vector3.Distance(tip, target) < castDistanceMin;

    private bool IsRodSkewed(Vector3 tip)
    {
        var sweep = tip - swingBackPosition;
        var toSweep = (swingBackPosition - Transform.Position).OnPlane(sweep.Normalized);
        return tip.Y < Transform.Position.Y || Vector3.Angle(toSweep.OnPlane(sweep.Flat.Normalized), Vector3.Up) > swingSideMaxAngle;
    }

    private void CastHook(Vector3 target)
    {
        isCasting = true;
        OnRodCast?.Invoke(target);
        rodCast.Play();
    }
}
