/*
 * Turns kills into skill points: a killed player gives them at once, and zombies give as many when
 * their count in PVPKillsCounter reaches the current quota, after which the count restarts. The
 * quota depends on the points the character has, unspent or put into skills, and is worked out
 * again when points are gained or the player respawns. SetupForPvp makes the subscriptions and
 * OnDestroy removes them.
 */
namespace Verdane.Game.Combat;

/// <summary>In a PVP room, gives skill points for killing players, and for ever more zombies.</summary>
public sealed class PvpSkillsManager : Component, IPvpSetupable
{
    internal int skillPointsToGain = 1;

    /// <summary>The first entry whose threshold is above the points earned so far applies, or else the last.</summary>
    internal List<(int gainedSkillsThreshold, int zombiesToKill)> zombiesToKillForSkillPointSetup = [];

    private PlayerSkills? skills;

    public static event Action? ZombiesToKillChanged;

    public static int ZombiesToKillForSkillPoint { get; private set; } = 5;

    public void SetupForPvp()
    {
        FollowCurrentCharacter();
        PVPKillsCounter.Instance.ZombieKilled += OnZombieKilled;
        PVPKillsCounter.Instance.KillStreakIncreased += OnPlayerKilled;
        PlayerDeathController.OnPlayerRespawn += FollowCurrentCharacter;
    }

    protected override void OnDestroy()
    {
        skills?.OnSkillPointsGain -= UpdateThreshold;
        PVPKillsCounter.Current?.ZombieKilled -= OnZombieKilled;
        PVPKillsCounter.Current?.KillStreakIncreased -= OnPlayerKilled;
        PlayerDeathController.OnPlayerRespawn -= FollowCurrentCharacter;
    }

    private void FollowCurrentCharacter()
    {
        // A respawn can bring another character with skills of its own, so the handler moves from
        // the old skills to the new ones.
        skills?.OnSkillPointsGain -= UpdateThreshold;
        skills = PlayerSaveController.CurrentPlayerSave.Skills;
        skills.OnSkillPointsGain += UpdateThreshold;
        UpdateThreshold(0);
    }

    private void UpdateThreshold(int gained)
    {
        var total = skills!.AvailablePoints + Enum.GetValues<PlayerSkillType>().Sum(type => skills[type]);
        foreach (var (threshold, zombiesToKill) in zombiesToKillForSkillPointSetup)
        {
            // Set before the test, so the last entry stays when no threshold is above the total.
            // With (5, 10) and (10, 20), a total of 4 asks for 10 zombies, while 5 and 30 both ask
            // for 20.
            ZombiesToKillForSkillPoint = zombiesToKill;
            if (threshold > total)
                break;
        }

        ZombiesToKillChanged?.Invoke();
    }

    private void OnZombieKilled()
    {
        // The reset below raises ZombieKilled and so calls this method again with a count of 0.
        // Asking for at least 1 ends it there; a quota of 0 would give points without end.
        if (PVPKillsCounter.Instance.ZombiesKilled < Math.Max(1, ZombiesToKillForSkillPoint))
            return;
        GivePoints();
        PVPKillsCounter.Instance.ResetKilledZombies();
    }

    private void OnPlayerKilled(int streak, bool headshot, string victim) => GivePoints();

    private void GivePoints() => PlayerSaveController.CurrentPlayerSave.Skills.IncreaseAvailablePoints(skillPointsToGain);
}
