namespace Verdane.Game.Player;

/// <summary>Runs the local player's death: a countdown, a fade to black and the respawn.</summary>
public sealed class PlayerDeathController : Component
{
    [Wired] internal GameModeDependant<int> respawnTime;
    [Wired] internal IDeathController IDeathControllerImplementation;

    /// <summary>The local record, from a death until the respawn.</summary>
    private IPlayerCustomProperties? playerProperties;
    private float timer;
    private int remainingRespawnTime;

    public static event Action<DamageInfo>? OnPlayerDeath;

    public static event Action? OnPlayerRespawn;

    public static event Action<int>? OnRespawnTimerChange;

    /// <summary>Raised every frame from the end of the countdown until the respawn.</summary>
    public static event Action? OnRespawnTimeEnd;

    public void Die(DamageInfo damageInfo)
    {
        playerProperties = PlayerCustomPropertiesController.GetProperties(Require<NetObject>().Authority);
        remainingRespawnTime = respawnTime.CharacterValue;
        timer = 1;
        PlayerSpawnController.ShouldRandomSpawnInPvp = true;
        OnPlayerDeath?.Invoke(damageInfo);
        IDeathControllerImplementation.Die(damageInfo);
    }

    public void Respawn()
    {
        IDeathControllerImplementation.Respawn();
        EndDeath();
    }

    /// <summary>Stops the countdown of a player who is back on their feet.</summary>
    public void EndDeath()
    {
        playerProperties = null;
        OnPlayerRespawn?.Invoke();
    }

    protected override void OnDisable() => playerProperties = null;

    protected override void OnFrame()
    {
        if (playerProperties is null or NetComponent { IsSpawned: false } || playerProperties.IsAlive)
            return;

        timer += Time.Delta;
        if (timer >= 1)
        {
            OnRespawnTimerChange?.Invoke(remainingRespawnTime--);
            timer = 0;
        }

        if (remainingRespawnTime >= 0)
            return;

        if (DeathScreenEffectController.Current is { IsScreenBlack: false } screen)
            screen.EnableBlackScreen();
        else
            Respawn();
        OnRespawnTimeEnd?.Invoke();
    }
}
