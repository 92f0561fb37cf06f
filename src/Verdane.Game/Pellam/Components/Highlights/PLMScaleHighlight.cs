namespace Verdane.Game.Pellam;

/// <summary>Grows while it is hovered.</summary>
public class PLMScaleHighlight : PLMGrabbableHoverBase
{
    private Vector3 targetScale;

    public Vector3 HoverScale { get; set; } = new(1.3f);

    public Vector3 UnhoverScale { get; set; } = new(0.1f);

    /// <summary>The share of the way to the target that each sixtieth of a second covers.</summary>
    public float ScaleSpeed { get; set; } = 0.05f;

    public override void Hover() => targetScale = HoverScale;

    public override void Unhover() => targetScale = UnhoverScale;

    public override void Enable() => targetScale = UnhoverScale;

    public override void Disable() => targetScale = Vector3.Zero;

    protected override void OnCreate() => targetScale = Transform.LocalScale;

    protected override void OnFrame()
    {
        var share = 1 - MathF.Pow(1 - Scalar.Clamp01(ScaleSpeed), Time.Delta * 60);
        Transform.LocalScale = Vector3.Mix(Transform.LocalScale, targetScale, share);
    }
}
