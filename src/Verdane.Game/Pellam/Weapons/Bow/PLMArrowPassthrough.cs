namespace Verdane.Game.Pellam;

/// <summary>A part of an arrow that hands the grab on to the whole.</summary>
public class PLMArrowPassthrough : PLMGrabbable
{
    /// <summary>The nearest above this unless it is set.</summary>
    public PLMGrabbable? Arrow { get; set; }

    protected override void OnCreate()
    {
        base.OnCreate();
        Arrow ??= Object.Parent?.GetInParents<PLMGrabbable>(includeInactive: true);
    }

    protected internal override void OnGrabbed(PLMGrabberBase grabber)
    {
        base.OnGrabbed(grabber);
        grabber.ForceRelease();
        if (Arrow.Exists())
            grabber.StartRoutine(PassOn(grabber, Arrow));
    }

    private static IEnumerator<Wait> PassOn(PLMGrabberBase grabber, PLMGrabbable arrow)
    {
        grabber.AllowGrabbing = false;
        yield return Wait.Frame;
        grabber.AllowGrabbing = true;
        if (arrow.Exists())
            grabber.TryGrab(arrow, force: true);
    }
}
