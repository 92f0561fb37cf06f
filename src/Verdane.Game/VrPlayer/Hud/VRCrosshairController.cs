namespace Verdane.Game.VrPlayer;

/// <summary>A crosshair in the world, which rests on whatever a weapon points at and keeps its apparent size.</summary>
public sealed class VRCrosshairController : Component
{
    /// <summary>The share of its size from which on it is noticed.</summary>
    private const float Noticeable = 0.5f;

    [Wired] internal Transform targetGraphic;
    [Wired] internal SceneObject hitMark;

    /// <summary>Below 1: each sixtieth of a second the graphic shrinks by it while invisible, and grows by it otherwise.</summary>
    internal float crosshairDisappearSpeed = 0.9f;

    internal float minimumCrosshairSize = 0.001f;
    internal float lerpSpeed = 20;
    internal float crosshairDistanceModifier = 0.6f;
    internal float crosshairScaleBModifier = 6;
    internal float crosshairMaxDistance = 25;
    internal float crosshairMinDistance = 0.2f;
    internal float hitMarkTimeOnScreen = 0.5f;
    internal LayerMask layers = LayerMask.All;
    internal bool isEnabledByDefault;

    private bool hasGrown;

    /// <summary>Where shots leave the weapon.</summary>
    public Transform? TargetPoint { get; private set; }

    public bool IsInvisible { get; set; }

    /// <summary>Whether the player sees it, and not only the beginning of it.</summary>
    public bool IsNoticed => hasGrown && !IsInvisible && Object.IsActiveInHierarchy;

    public bool IsChangingCrosshairBlocked { get; set; }

    public void SetTargetPoint(Transform? target)
    {
        TargetPoint = target;
        Object.SetActive(target is not null);
    }

    public void SetToPlayer(PlayerController player) => player.Inventory.OnWeaponHit += ShowHitMark;

    public void ShowHitMark()
    {
        if (!Object.IsActiveInHierarchy)
            return;
        hitMark.SetActive(true);
        CancelCalls();
        CallAfter(hitMarkTimeOnScreen, HideHitMark);
    }

    protected override void OnCreate() => IsInvisible = IsChangingCrosshairBlocked = !isEnabledByDefault;

    protected override void OnDisable()
    {
        hasGrown = false;
        HideHitMark();
    }

    protected override void OnLateFrame()
    {
        if (TargetPoint.OrNull() is not { } muzzle)
            return;
        var aim = new Ray(muzzle.Position, muzzle.Forward);
        var distance = Probe.CastRay(aim, out var hit, crosshairMaxDistance, layers)
            ? MathF.Max(hit.Distance, crosshairMinDistance)
            : crosshairMaxDistance;

        // A short way is eased, and a long one is jumped.
        var way = aim.At(distance) - targetGraphic.Position;
        targetGraphic.Position += way * Scalar.Clamp01(Scalar.Clamp01(MathF.Log10(way.Length())) + lerpSpeed * Time.Delta);

        var change = MathF.Pow(crosshairDisappearSpeed, Time.Delta * 60);
        var scale = targetGraphic.LocalScale.X * (IsInvisible ? change : 1 / change);
        var largest = (distance * crosshairDistanceModifier + 0.5f) / crosshairScaleBModifier;
        hasGrown = !IsInvisible && (hasGrown || scale >= largest * Noticeable);
        targetGraphic.LocalScale = new Vector3(MathF.Max(MathF.Min(scale, largest), minimumCrosshairSize));
        targetGraphic.Rotation = Quaternion.Look(targetGraphic.Position - CameraController.Instance.MainCamera.Transform.Position);
    }

    private void HideHitMark() => hitMark.SetActive(false);
}
