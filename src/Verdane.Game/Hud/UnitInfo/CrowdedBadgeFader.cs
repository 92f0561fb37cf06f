namespace Verdane.Game.Hud;

/// <summary>In a horde or at close quarters the panels would hide the enemies, so only those that were just hit keep theirs.</summary>
public sealed class CrowdedBadgeFader : Component
{
    private const int Crowd = 8;
    private const float SecondsAfterHit = 1.5f;
    private const float FadeSeconds = 0.4f;

    [Wired] internal UiGroup panel;
    [Wired] internal Gauge health;

    private float knownHealth;
    private float hitTime;

    private static bool IsCrowded => CloseQuarters.IsFighting || UnitInfoViewManager.Current?.EnemyPanelCount > Crowd;

    private float WantedAlpha => IsCrowded && Time.Now > hitTime + SecondsAfterHit ? 0 : 1;

    protected override void OnEnable() => (panel.Alpha, knownHealth, hitTime) = (0, 0, float.NegativeInfinity);

    protected override void OnFrame()
    {
        if (health.Value < knownHealth)
            hitTime = Time.Now;

        knownHealth = health.Value;
        panel.Alpha = Scalar.Approach(panel.Alpha, WantedAlpha, Time.Delta / FadeSeconds);
    }
}
