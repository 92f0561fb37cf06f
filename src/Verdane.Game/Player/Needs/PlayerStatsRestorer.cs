namespace Verdane.Game.Player;

/// <summary>Applies what the player has consumed. The effects on one stat run one after another.</summary>
public sealed class PlayerStatsRestorer : Component
{
    [Wired] internal PlayerStatsManager statsManager;
    internal float effectTickInterval = 1;

    private readonly Dictionary<PlayerStatType, EffectExecution> effects =
        Enum.GetValues<PlayerStatType>().ToDictionary(type => type, _ => new EffectExecution());

    public void Restore(PlayerStatType statType, OverTimeEffect effect)
    {
        if (effect.EffectDuration == 0)
            statsManager[statType].Change(effect.Value);
        else
            effects[statType].Enqueue(effect);
    }

    /// <summary>Where the stat will end up once everything consumed has run its course.</summary>
    public float GetTargetStatValue(PlayerStatType statType)
    {
        var stat = statsManager[statType];

        // Effects are shares of the maximum.
        return Scalar.Clamp(stat.Value + effects[statType].ValueToCome * stat.MaxValue, 0, stat.MaxValue);
    }

    /// <summary>Whether a change would do the player good. Poisoning is the only stat that is better low.</summary>
    public bool WouldImprove(PlayerStatType statType, float change) => statType == PlayerStatType.Poisoning
        ? change < 0 && GetTargetStatValue(statType) > 0
        : change > 0 && GetTargetStatValue(statType) < statsManager[statType].MaxValue;

    protected override void OnEnable()
    {
        LobbyManager.Current?.OnLeaveSession += TakeFullEffect;
        App.QuitRequested += TakeFullEffect;
        PlayerSaveController.PlayerCharacterChanged += ForgetEffects;
    }

    protected override void OnDisable()
    {
        LobbyManager.Current?.OnLeaveSession -= TakeFullEffect;
        App.QuitRequested -= TakeFullEffect;
        PlayerSaveController.PlayerCharacterChanged -= ForgetEffects;
    }

    protected override void OnFrame()
    {
        foreach (var (type, execution) in effects)
        {
            if (execution.Advance(Time.Delta, effectTickInterval) is { } change)
                statsManager[type].Change(change);
        }
    }

    /// <summary>What has been used up is gone, so whoever leaves before it has worked gets the rest at once.</summary>
    private void TakeFullEffect()
    {
        foreach (var (type, execution) in effects)
        {
            if (execution.TakeRest() is var rest and not 0)
                statsManager[type].Change(rest);
        }
    }

    /// <summary>What a fallen PVP character ate does the next one no good.</summary>
    private void ForgetEffects()
    {
        foreach (var execution in effects.Values)
            execution.TakeRest();
    }
}
