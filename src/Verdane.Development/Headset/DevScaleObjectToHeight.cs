namespace Verdane.Development;

/// <summary>Shrinks an object as a target, usually a tracked head, sinks below its usual height.</summary>
public sealed class DevScaleObjectToHeight : Component
{
    [Wired] internal Transform target;
    [Wired] internal Transform objToScale;
    internal float defaultHeight = 1;
    internal float minHeight;
    internal float targetOffset;

    protected override void OnFrame() =>
        objToScale.LocalScale = new Vector3(Scalar.Clamp01(MathF.Max(target.LocalPosition.Y + targetOffset, minHeight) / defaultHeight));

    protected override void OnDisable() => objToScale.LocalScale = Vector3.One;
}
