namespace Verdane.Game.Pellam;

/// <summary>The slide of a pistol, which locks back on an empty gun.</summary>
public class PLMSlide : PLMCockingHandle
{
    private bool isCaught;

    public override void PushBack()
    {
        base.PushBack();
        isCaught = Grabbable is { IsHandGrabbed: true };
    }

    protected override void OnFrame()
    {
        if (!isCaught)
            base.OnFrame();
    }

    /// <summary>A hand that has drawn out the last round leaves the slide open.</summary>
    protected override void OnReleased(PLMHandGrabber hand, PLMGrabbable grabbable)
    {
        if (!isCaught)
            base.OnReleased(hand, grabbable);
        isCaught = false;
    }
}
