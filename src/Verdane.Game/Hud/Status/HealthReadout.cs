/*
 * Compares the local player's health with the last figure shown on each frame, rewriting the text
 * on a change and colouring it for two seconds after a loss.
 */
namespace Verdane.Game.Hud;

/// <summary>The player's health as a figure, for windows that cover the bar: somebody may strike meanwhile.</summary>
public sealed class HealthReadout : Component
{
    private const float SecondsOfAlarm = 2;

    [Wired] internal Label text;
    internal Color alarmColor = Color.Red;

    private Color restingColor;
    private int shown;
    private float alarmEnd;

    protected override void OnCreate() => restingColor = text.Color;

    /// <summary>
    /// Starting from zero makes the first reading, say 80, count as a rise, so opening the window
    /// raises no alarm.
    /// </summary>
    protected override void OnEnable() => shown = 0;

    protected override void OnFrame()
    {
        if (PlayerIdentity.LocalPlayerInstance is not { Health: var health })
            return;

        text.Color = Time.Now < alarmEnd ? alarmColor : restingColor;
        if (health.Hp == shown)
            return;

        alarmEnd = health.Hp < shown ? Time.Now + SecondsOfAlarm : alarmEnd;
        shown = health.Hp;
        text.Text = $"{health.Hp}/{health.MaxHp}";
    }
}
