namespace Verdane.Game.Hud;

/// <summary>In a horde the badges would hide the enemies themselves, so only the wounded keep theirs.</summary>
public sealed class CrowdedBadgeFader : Component
{
    private const int Crowd = 8;
    private const float FadeSeconds = 0.4f;

    [Wired] internal UiGroup badge;
    [Wired] internal Gauge health;

    private float WantedAlpha => UnitInfoViewManager.Current?.EnemyPanelCount > Crowd && health.Value >= 1 ? 0 : 1;

    protected override void OnEnable() => badge.Alpha = 0;

    protected override void OnFrame() => badge.Alpha = Scalar.Approach(badge.Alpha, WantedAlpha, Time.Delta / FadeSeconds);
}
