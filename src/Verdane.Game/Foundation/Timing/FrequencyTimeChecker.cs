namespace Verdane.Game.Foundation;

/// <summary>Lets work run once in a period of game time. The period is jittered once, and the first check is due at once.</summary>
public sealed class FrequencyTimeChecker(float period, float randomOffsetScale = 0)
{
    private readonly float checkFrequency = period + Rng.Range(-period * randomOffsetScale, period * randomOffsetScale);
    private float nextProcess;

    /// <summary>Reading true starts the next period.</summary>
    public bool CanProcess
    {
        get
        {
            if (Time.Now < nextProcess)
                return false;
            ResetTimer();
            return true;
        }
    }

    public void ResetTimer() => nextProcess = Time.Now + checkFrequency;
}
