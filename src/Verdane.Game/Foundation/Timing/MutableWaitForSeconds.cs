namespace Verdane.Game.Foundation;

/// <summary>A wait for game time whose end can be moved while a routine is waiting on it.</summary>
public sealed class MutableWaitForSeconds
{
    private readonly Wait wait;
    private float endTime;

    public MutableWaitForSeconds(float seconds)
    {
        wait = Wait.While(() => KeepWaiting);
        Reset(seconds);
    }

    public bool KeepWaiting => Time.Now < endTime;

    public static implicit operator Wait(MutableWaitForSeconds timed) => timed.wait;

    public void Reset(float seconds) => endTime = Time.Now + seconds;
}
