namespace Verdane.Game.UI;

/// <summary>A button to hold that a short tap keeps held until the next one, so that the thumb is free for another.</summary>
public sealed class LatchingButtonInput : ContinuousButtonInput
{
    // More than the longest frame counts for, or a hitch would make a hold of a tap.
    private const float LongestTap = 0.3f;

    private float pressedAt;
    private bool isLatched;

    public override void OnPress(UiPointer pointer)
    {
        var wasLatched = isLatched;
        base.OnPress(pointer);
        (isLatched, pressedAt) = (false, wasLatched ? float.NegativeInfinity : Time.SteadyNow);
    }

    public override void OnRelease(UiPointer pointer)
    {
        isLatched = IsPressed && pointer.Dragged is null && Time.SteadyNow - pressedAt <= LongestTap;
        if (!isLatched)
            base.OnRelease(pointer);
    }

    public override void OnManualDisable()
    {
        isLatched = false;
        base.OnManualDisable();
    }

    protected override void OnFrame()
    {
        if (!isLatched)
            base.OnFrame();
    }
}
