namespace Verdane.Game.Enemies;

/// <summary>Lights a figure up for a moment when it is hit.</summary>
public sealed class EnemyHitFlash : Component
{
    private const float Seconds = 0.14f;

    [Wired] internal IHealthStats health;
    [Wired] internal Visual visual;
    internal float strength = 0.6f;

    private Routine? fading;
    private float endTime;

    protected override void OnCreate() => health.OnReceiveDamage += Flash;

    protected override void OnDisable() => visual.Flash = Color.Clear;

    private void Flash(DamageInfo hit)
    {
        endTime = Time.Now + Seconds;
        if (IsLive && hit.damage > 0 && fading is not { IsRunning: true })
            fading = StartRoutine(Fade());
    }

    private IEnumerator<Wait> Fade()
    {
        while (Time.Now < endTime)
        {
            visual.Flash = Color.White.WithAlpha(strength * (endTime - Time.Now) / Seconds);
            yield return Wait.Frame;
        }

        visual.Flash = Color.Clear;
    }
}
