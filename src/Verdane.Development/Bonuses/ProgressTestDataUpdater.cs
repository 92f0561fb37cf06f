namespace Verdane.Development;

/// <summary>Shows how high the rewards have been raised, and for how long.</summary>
public sealed class ProgressTestDataUpdater : Component
{
    [Wired] internal Label time;
    [Wired] internal Label multiplier;

    private float startTime;

    public void Init(float data)
    {
        startTime = Time.Now;
        multiplier.Text = $" X {data} ";
    }

    protected override void OnEnable() => CallEvery(1, () => time.Text = TimeConverter.SecondsToDateString(Time.Now - startTime));

    protected override void OnDisable() => CancelCalls();
}
