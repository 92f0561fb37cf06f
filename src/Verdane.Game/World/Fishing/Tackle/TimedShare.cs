namespace Verdane.Game.World;

/// <summary>A value between 0 and 1 that moves to a target over a given time.</summary>
internal sealed class TimedShare(Func<float, float> ease)
{
    private float from;
    private float to;
    private float startTime;
    private float seconds;

    public float Value => Time.Now >= startTime + seconds ? to : Scalar.Mix(from, to, ease((Time.Now - startTime) / seconds));

    public void MoveTo(float target, float duration) =>
        (from, to, startTime, seconds) = (Value, Scalar.Clamp01(target), Time.Now, duration);

    public void Reset() => MoveTo(0, 0);
}
