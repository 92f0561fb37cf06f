/*
 * Keeps two counts: the streak of killed players, held here, and the killed zombies, held in the
 * current character's save. Both setters raise their event on every assignment, resets included.
 * Player kills come from the KilledByLocalPlayer event of each spawned player, and the death of
 * the local player clears both counts. Those subscriptions follow enabling and disabling, while
 * the one for zombies starts with SetupForPvp and lasts until OnDestroy.
 */
namespace Verdane.Game.Combat;

/// <summary>Counts the players and zombies that the local player has killed since its last death.</summary>
public sealed class PVPKillsCounter : SceneSingleton<PVPKillsCounter>, IPvpSetupable
{
    private PlayerHealth? localPlayerHealth;

    public event Action? PlayersKillStreakChanged;

    public event Action? ZombieKilled;

    /// <summary>The streak, whether it was a headshot, and the victim's nickname.</summary>
    public event Action<int, bool, string>? KillStreakIncreased;

    public int PlayersKillStreak
    {
        get;
        set
        {
            field = value;
            PlayersKillStreakChanged?.Invoke();
        }
    }

    public int ZombiesKilled
    {
        get => PlayerSaveController.CurrentPlayerSave.ZombiesKilled;
        set
        {
            PlayerSaveController.CurrentPlayerSave.ZombiesKilled = value;
            ZombieKilled?.Invoke();
        }
    }

    /// <summary>
    /// Meant to run once for each instance: a second call would count each zombie twice, and
    /// OnDestroy takes only one handler off.
    /// </summary>
    public void SetupForPvp() => ZombieManager.Instance.zombieDeathWithInfo += OnEnemyDied;

    public void ResetKilledZombies() => ZombiesKilled = 0;

    protected override void OnEnable()
    {
        NetworkPool.Instance.OnPlayerSpawned += Watch;
        NetworkPool.Instance.OnPlayerDestroyed += Unwatch;
        PlayerIdentity.OnLocalPlayerInstanceChange += FollowLocalPlayer;
    }

    protected override void OnDisable()
    {
        // The pool may already be gone here. If it is not, the players still in it are let go one
        // by one, since their removal will no longer be heard.
        if (NetworkPool.Current is { } pool)
        {
            pool.OnPlayerSpawned -= Watch;
            pool.OnPlayerDestroyed -= Unwatch;
            foreach (var player in pool.PlayerControllers)
                Unwatch(player);
        }

        PlayerIdentity.OnLocalPlayerInstanceChange -= FollowLocalPlayer;
        localPlayerHealth?.OnDeath -= OnLocalPlayerDied;
    }

    protected override void OnDestroy()
    {
        ZombieManager.Current?.zombieDeathWithInfo -= OnEnemyDied;
        base.OnDestroy();
    }

    private void Watch(PlayerController player) => player.playerIdentity.KilledByLocalPlayer += OnPlayerKilled;

    private void Unwatch(PlayerController player) => player.playerIdentity.KilledByLocalPlayer -= OnPlayerKilled;

    private void FollowLocalPlayer()
    {
        // The old health is let go before the field is overwritten, as afterwards nothing would
        // lead back to it. Without a local player the field becomes null.
        localPlayerHealth?.OnDeath -= OnLocalPlayerDied;
        localPlayerHealth = PlayerIdentity.LocalPlayerInstance?.Health;
        localPlayerHealth?.OnDeath += OnLocalPlayerDied;
    }

    private void OnEnemyDied(ZombieHitInfo kill)
    {
        // Counts a zombie only if its killer has a network object over which this peer has
        // authority. Animals and deaths without a source are left out.
        if (!kill.IsAnimal && kill.DamageInfo.from.OrNull()?.Object.Get<NetObject>() is { HasAuthority: true })
            ZombiesKilled++;
    }

    private void OnPlayerKilled(PlayerIdentity victim, DamageInfoRpc hit)
    {
        // Raised before the event, so that the first kill reports a streak of 1.
        PlayersKillStreak++;
        var nickname = PlayerCustomPropertiesController.GetProperties(victim.Authority)?.Nickname ?? "";
        KillStreakIncreased?.Invoke(PlayersKillStreak, new DamageInfo(hit).headshot, nickname);
    }

    private void OnLocalPlayerDied(DamageInfo hit)
    {
        PlayersKillStreak = 0;
        ResetKilledZombies();
    }
}
