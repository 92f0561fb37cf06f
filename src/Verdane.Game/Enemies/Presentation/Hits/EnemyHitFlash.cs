namespace Verdane.Game.Enemies;

/// <summary>Lights a figure up for a moment when it is hit.</summary>
public sealed class EnemyHitFlash : Component
{
    private const float Seconds = 0.14f;

    /// <summary>Under automatic fire a figure would stay white, and nobody could see it wind up for a blow.</summary>
    private const float SecondsBetween = 0.4f;

    [Wired] internal IHealthStats health;
    [Wired] internal Visual visual;
    internal float strength = 0.6f;

    private float endTime;

    protected override void OnCreate() => health.OnReceiveDamage += Flash;

    protected override void OnDisable() => visual.Flash = Color.Clear;

    private void Flash(DamageInfo hit)
    {
        if (!IsLive || hit.damage <= 0 || Time.Now < endTime - Seconds + SecondsBetween)
            return;

        endTime = Time.Now + Seconds;
        StartRoutine(Fade());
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
