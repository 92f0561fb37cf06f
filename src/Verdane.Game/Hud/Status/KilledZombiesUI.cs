/*
 * Shows kills as a bar and a fraction for a PVP character, redrawn when a kill is counted or the
 * number needed changes. OnStart decides once whether to subscribe or to switch the object off.
 */
namespace Verdane.Game.Hud;

/// <summary>The zombie kills that a PVP character has made towards the next skill point. For the story's it hides itself.</summary>
public sealed class KilledZombiesUI : Component
{
    [Wired] internal Gauge FillBar;
    [Wired] internal Label CountText;

    public void UpdateZombiesKilledValue()
    {
        var needed = PvpSkillsManager.ZombiesToKillForSkillPoint;
        // The remainder starts over at each point: with 10 needed, 23 kills show 3/10 and 20 show
        // 0/10.
        var killed = PVPKillsCounter.Instance.ZombiesKilled % needed;
        FillBar.Value = (float)killed / needed;
        CountText.Text = $"{killed}/{needed}";
    }

    protected override void OnStart()
    {
        if (!PlayerSaveController.CurrentPlayerSave.IsPvp)
        {
            Object.SetActive(false);
            return;
        }

        UpdateZombiesKilledValue();
        PVPKillsCounter.Instance.ZombieKilled += UpdateZombiesKilledValue;
        PvpSkillsManager.ZombiesToKillChanged += UpdateZombiesKilledValue;
    }

    protected override void OnDestroy()
    {
        // Harmless for a story character too, which never subscribed.
        PVPKillsCounter.Current?.ZombieKilled -= UpdateZombiesKilledValue;
        PvpSkillsManager.ZombiesToKillChanged -= UpdateZombiesKilledValue;
    }
}
