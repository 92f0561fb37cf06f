/*
 * Hover enter and exit each start a routine that moves the local scale of Target, over ScaleTime
 * seconds, to Scale or back to the scale recorded at the start.
 */
namespace Verdane.Game.Pellam;

/// <summary>Grows or shrinks its target while something is in the socket's reach.</summary>
public sealed class PLMSocketHoverScale : PLMSocketHoverAction
{
    private Vector3 initialScale = Vector3.One;
    private Routine? scaling;

    public Vector3 Scale { get; set; } = Vector3.One;

    public float ScaleTime { get; set; } = 0.25f;

    public bool ScaleIfInvalid { get; set; }

    public override void OnHoverEnter(PLMSocket socket, PLMGrabbable? grabbable, bool isValid)
    {
        if (isValid || ScaleIfInvalid)
            ScaleTo(Scale);
    }

    public override void OnHoverExit(PLMSocket socket, PLMGrabbable? grabbable, bool isValid) => ScaleTo(initialScale);

    protected override void OnStart() => initialScale = Target?.LocalScale ?? initialScale;

    private void ScaleTo(Vector3 scale)
    {
        // Two routines at once would both write the scale in each frame.
        scaling?.Stop();
        if (Target.Exists())
            scaling = StartRoutine(Approach(Target, scale));
    }

    private IEnumerator<Wait> Approach(Transform target, Vector3 scale)
    {
        // Starting from the present scale lets a hover that ends halfway turn back without a jump.
        var start = target.LocalScale;
        for (var elapsed = 0f; elapsed < ScaleTime && target.Exists(); elapsed += Time.Delta)
        {
            target.LocalScale = Vector3.Mix(start, scale, elapsed / ScaleTime);
            yield return Wait.Frame;
        }

        // The loop ends before its fraction is sure to reach 1, so the exact scale is set here;
        // with a ScaleTime of 0 this is the only step.
        if (target.Exists())
            target.LocalScale = scale;
    }
}
