/*
 * The damage dealer is started or stopped by whether the condition holds, which is checked on
 * initialization and again at each announced change of the need.
 */
namespace Verdane.Game.Player;

/// <summary>Hurts the player while a need is past its threshold.</summary>
public sealed class PlayerNeedDamageController : NeedFollower
{
    [Wired] internal IDamageDealer damageDealer;
    [Wired] internal PlayerStatThresholdCondition damageCondition;

    public IDamageDealer DamageDealer => damageDealer;

    public PlayerStatThresholdCondition DamageContidion => damageCondition;

    public override void Initialize()
    {
        // The loaded value was announced before this ran, so a need already past its threshold has
        // to be checked here.
        UpdateDamageOverTime();
        base.Initialize();
    }

    public override void Disable()
    {
        damageDealer.StopDamage();
        base.Disable();
    }

    protected override void OnNeedChanged(float change) => UpdateDamageOverTime();

    private void UpdateDamageOverTime()
    {
        // A dealer at work is left alone, as TickDamager would restart its tick at each percent.
        if (!damageCondition.CheckCondition())
            damageDealer.StopDamage();
        else if (!damageDealer.IsDealingDamage)
            damageDealer.StartDamage();
    }
}
