namespace Verdane.Game.Items;

/// <summary>
/// The marker over dropped loot. It shows from afar once the loot lies still, and fades as the player comes close or into the thick of a fight.
/// </summary>
public sealed class DropIndicator : Component
{
    private const float RestingSpeedSquared = 1e-4f;
    private const float GroundRayLength = 2;

    /// <summary>From any nearer to the eyes, the light would hide the loot itself.</summary>
    private const float NearestGlow = 4;

    /// <summary>From any further away it is left to grow small.</summary>
    private const float FurthestInSight = 30;

    [Wired] internal SceneObject ui;
    [Wired] internal Body rigidbody;

    /// <summary>Stands upright on the ground however the item lies.</summary>
    [Wired] internal Transform rotatePoint;

    internal IItemGrabbableProperties? grabbableProperties;
    internal List<Image> imagesToFade = [];

    /// <summary>Shines from when the loot lies still until it is at hand, except in the thick of a fight.</summary>
    internal ParticleEmitter? glow;

    internal float fadeTime = 1.25f;
    internal float fadeDistance = 2;

    /// <summary>From how far on it keeps its size to the eye, or grass and bushes would hide it.</summary>
    internal float keepsSizeFrom = float.PositiveInfinity;
    internal LayerMask groundLayers;

    private bool isActivated;
    private bool isLootStopped;
    private float activationTime;
    private FadingState fading;

    public enum FadingState
    {
        Out = 0,
        In = 1,
    }

    public float CurrentAlpha
    {
        get;
        private set
        {
            field = value;
            foreach (var image in imagesToFade)
                image.Alpha = value;
        }
    }

    public void ActivateIndicator()
    {
        ui.SetActive(true);
        isActivated = true;
        activationTime = Time.Now;
    }

    public void OnGrabbed(ItemBehavior item) => Deactivate();

    public void Fade(FadingState state) => fading = state;

    protected override void OnEnable()
    {
        grabbableProperties?.OnHandGrabbed += OnGrabbed;
        CurrentAlpha = 0;
    }

    protected override void OnDisable()
    {
        grabbableProperties?.OnHandGrabbed -= OnGrabbed;
        Deactivate();
    }

    protected override void OnFrame()
    {
        if (!isActivated || PlayerIdentity.LocalPlayerInstance is not { } player)
            return;
        if (!isLootStopped)
        {
            TrySettle();
            return;
        }

        rotatePoint.Rotation = Quaternion.Identity;
        var isAtHand = false;
        if (Camera.Main is { Transform: var eyes })
        {
            ui.Transform.Rotation = Quaternion.Look(eyes.Forward.Flat);
            var distance = Vector3.Distance(eyes.Position, Transform.Position);
            isAtHand = distance < NearestGlow;
            rotatePoint.LocalScale = new Vector3(MathF.Max(1, MathF.Min(distance, FurthestInSight) / keepsSizeFrom));
        }

        var isNear = Vector3.Distance(player.movementTransformRoot.Position, Transform.Position) < fadeDistance;
        Fade(isNear || CloseQuarters.IsFighting ? FadingState.Out : FadingState.In);
        CurrentAlpha = Scalar.Approach(CurrentAlpha, fading == FadingState.In ? 1 : 0, Time.Delta / fadeTime);
        SetGlowing(!isAtHand && !CloseQuarters.IsFighting);
    }

    private void SetGlowing(bool isGlowing)
    {
        if (glow is null || glow.IsEmitting == isGlowing)
            return;
        if (isGlowing)
            glow.Play();
        else
            glow.Stop();
    }

    private void TrySettle()
    {
        // Before its first physics step even falling loot has no speed.
        isLootStopped = Time.Now > activationTime + Time.PhysicsStep && rigidbody.Velocity.LengthSquared() < RestingSpeedSquared;
        if (isLootStopped && Probe.CastRay(Transform.Position + Vector3.Up, Vector3.Down, out var ground, GroundRayLength, groundLayers))
            rotatePoint.Position = ground.Point;
    }

    private void Deactivate()
    {
        ui.SetActive(false);
        glow?.StopAndClear();
        (rotatePoint.LocalPosition, rotatePoint.LocalScale) = (Vector3.Zero, Vector3.One);
        isActivated = isLootStopped = false;
    }
}
