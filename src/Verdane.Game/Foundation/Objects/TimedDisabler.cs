namespace Verdane.Game.Foundation;

/// <summary>Switches its object off a while after each time it comes on.</summary>
public sealed class TimedDisabler : Component
{
    internal float disableDelay = 20;

    private float disableTime;

    protected override void OnEnable() => disableTime = Time.Now + disableDelay;

    protected override void OnFrame()
    {
        if (Time.Now >= disableTime)
            Object.SetActive(false);
    }
}
