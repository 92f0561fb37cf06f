namespace Verdane.Game.Hud;

/// <summary>
/// In a horde or at close quarters the panels would hide the enemies, so only those that were just hit keep theirs. Nobody has one behind
/// the HUD, which it would show through.
/// </summary>
public sealed class CrowdedBadgeFader : Component
{
    private const int Crowd = 8;
    private const float SecondsAfterHit = 1.5f;
    private const float FadeSeconds = 0.4f;
    private const int FramesBetweenLooks = 8;

    [Wired] internal UiGroup panel;
    [Wired] internal Gauge health;

    private float knownHealth;
    private float hitTime;
    private bool isCovered;

    private static bool IsCrowded => CloseQuarters.IsFighting || UnitInfoViewManager.Current?.EnemyPanelCount > Crowd;

    private float WantedAlpha => isCovered || (IsCrowded && Time.Now > hitTime + SecondsAfterHit) ? 0 : 1;

    protected override void OnEnable() => (panel.Alpha, knownHealth, hitTime) = (0, 0, float.NegativeInfinity);

    protected override void OnFrame()
    {
        if (health.Value < knownHealth)
            hitTime = Time.Now;

        knownHealth = health.Value;
        if (Time.Frame % FramesBetweenLooks == 0 && CameraController.Current is { } view)
            isCovered = Pointers.IsPanelAt(view.MainCamera.ToScreen(panel.Transform.Position).XY);

        panel.Alpha = Scalar.Approach(panel.Alpha, WantedAlpha, Time.Delta / FadeSeconds);
    }
}
