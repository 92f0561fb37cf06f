/*
 * Carries out commands on the local player's health, needs and speed. Each command looks the
 * player up anew, does nothing when there is none, and otherwise reports the outcome. Whether the
 * player is immortal is read from the health itself, while god mode and the speed boost are
 * toggles whose state is kept here.
 */
namespace Verdane.Development;

/// <summary>Commands for the local player's body.</summary>
public sealed class DevPlayerTools : Component
{
    private const float ImmortalSeconds = 999999;
    private const int DeadlyDamage = 999999;

    /// <summary>How many times the usual speed it adds.</summary>
    private const float SpeedBoost = 10;

    private readonly GodMode godMode = new();
    private bool isSpeedSet;

    private static PlayerController? Player => PlayerIdentity.LocalPlayerInstance;

    public void Imortality()
    {
        if (Player?.Health is not { } health)
            return;

        // Remembered before the call, because the report depends on which way the toggle went. In
        // a save zone the toggle still happens, but the report speaks of the zone instead.
        var wasImmortal = health.IsImmortal;
        health.GiveImmortality(wasImmortal ? 0 : ImmortalSeconds);
        DevReport.Say(
            health.IsInSaveZone ? "This is a safe area, where nobody can be hurt anyway."
            : wasImmortal ? "You can be hurt again."
            : "Nothing can hurt you until you hit somebody. God mode lasts longer.");
    }

    public void GodMode()
    {
        if (Player?.Health is not { } health)
            return;

        if (godMode.IsOn)
            godMode.End();
        else
            godMode.Begin(health);
        // IsOn has changed by now and so tells the new state, and MaxHp is read after Begin has
        // raised it.
        DevReport.Say(godMode.IsOn ? $"God mode is on: {health.MaxHp} health, which is always full." : "God mode is off.");
    }

    public void Suicide()
    {
        if (Player is not { } player)
            return;

        player.Health.GiveDamage(new DamageInfo { damage = DeadlyDamage, from = player.Transform });
        DevReport.Say($"You took {DeadlyDamage} damage.");
    }

    public void Starve() => Empty(PlayerStatType.Hunger, "You are starving.");

    public void Dehydrate() => Empty(PlayerStatType.Thirst, "You are parched.");

    public void Exhaust()
    {
        if (Player is not { } player)
            return;

        // Stamina has a controller of its own, apart from the needs, so Empty can't do this.
        player.PlayerStaminaController.Deplete();
        DevReport.Say("You are out of breath.");
    }

    /// <param name="value">In percent.</param>
    public void ChangePoison(int value)
    {
        if (Player?.PlayerNeedsController.GetController(PlayerStatType.Poisoning) is not { } poison)
            return;

        // The need is changed in fractions: 10 percent is passed as 0.1. Dividing by a whole 100
        // would turn it into 0.
        poison.Change(value / 100f);
        DevReport.Say($"You are {PlayerNeedController.GetPercentage(poison.Value)}% poisoned.");
    }

    public void MakeMoveSpeedFast()
    {
        if (Player is not { } player)
            return;

        isSpeedSet = !isSpeedSet;
        // The boost is taken back by adding its negative, so both presses must use the same
        // amount: 10 and then -10.
        player.AddSpeedPercent(isSpeedSet ? SpeedBoost : -SpeedBoost);
        DevReport.Say(isSpeedSet ? "You are as fast as a car." : "You walk as before.");
    }

    /// <summary>
    /// God mode listens to the player's health and to level-ups, and must let go of both. End
    /// returns at once if it is off.
    /// </summary>
    protected override void OnDestroy() => godMode.End();

    private static void Empty(PlayerStatType need, string report)
    {
        if (Player?.PlayerNeedsController.GetController(need) is not { } controller)
            return;

        controller.DesatiateFully();
        DevReport.Say(report);
    }
}
