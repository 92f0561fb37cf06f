namespace Verdane.Game.Pellam;

/// <summary>A ring that faces the player, and hides when it is far away or out of sight.</summary>
public sealed class PLMRingHighlight : PLMScaleHighlight
{
    private MeshVisual? ring;

    /// <summary>The framework's camera unless it is set.</summary>
    public Transform? Camera { get; set; }

    public float Distance { get; set; } = 5;

    public bool RequireLineOfSight { get; set; } = true;

    /// <summary>What hides the ring. It has to include the layer of the camera's own collider.</summary>
    public LayerMask LayerMask { get; set; }

    /// <summary>Nearer than this, nothing hides the ring.</summary>
    public float LineOfSightThreshold { get; set; } = 1.5f;

    public override void Enable()
    {
        base.Enable();
        Show(true);
    }

    public override void Disable()
    {
        base.Disable();
        Show(false);
    }

    protected override void OnStart()
    {
        Camera ??= PLMManager.Instance?.Camera;
        ring = Get<MeshVisual>();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (!Camera.Exists())
            return;

        Transform.LookAt(Camera.Position);
        if (!RequireLineOfSight)
            Show(Vector3.Distance(Camera.Position, Transform.Position) <= Distance);
    }

    protected override void OnPhysicsStep()
    {
        if (RequireLineOfSight && Camera.Exists())
            Show(IsInSight(Camera));
    }

    private bool IsInSight(Transform camera)
    {
        var toCamera = camera.Position - Transform.Position;
        return toCamera.Length() is var distance && distance <= Distance
            && (distance < LineOfSightThreshold
                || (Probe.CastRay(Transform.Position, toCamera, out var hit, Distance, LayerMask, triggers: false)
                    && hit.Collider.Object == camera.Object));
    }

    private void Show(bool visible)
    {
        if (ring.Exists())
            ring.Enabled = visible;
    }
}
