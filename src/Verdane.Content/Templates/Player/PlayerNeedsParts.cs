/*
 * Builds three needs, each on its own child with a warning controller and a damage controller, and
 * a gate that ties health regeneration to all three. Hunger and thirst do harm when they run out,
 * poisoning while there is any of it, so the two kinds use opposite conditions. Add returns the
 * needs controller and the gate, which PlayerCoreParts stores on the player's controller.
 */
namespace Verdane.Content.Templates;

/// <summary>Hunger, thirst and poisoning, with their warnings, their damage and their hold on regeneration.</summary>
internal static class PlayerNeedsParts
{
    private const float Minute = 60;
    private const float DamageTick = 0.5f;

    /// <summary>Below this share of food or water, wounds stop healing.</summary>
    private const float FedEnough = 0.2f;

    public static (PlayerNeedsController Needs, PlayerNeedsHealthRegenController Gate) Add(SceneObject root, PlayerHealth health)
    {
        // Times are handed on in seconds: food lasts 35 * 60 = 2100, and once it is gone a full
        // health bar takes 180 to drain. For thirst the figures are 1500 and 120.
        var hunger = AddAppetite(
            root.Child("Hunger"), health, PlayerStatType.Hunger, DamageType.Hunger, lasts: 35 * Minute, kills: 3 * Minute);
        var thirst = AddAppetite(
            root.Child("Thirst"), health, PlayerStatType.Thirst, DamageType.Thirst, lasts: 25 * Minute, kills: 2 * Minute);
        var poisoning = AddPoisoning(root.Child("Poisoning"), health);
        // With food at 0.5, water at 0.1 and no poison, the thirst condition fails and healing
        // stops, although the other two hold.
        var gate = root.Add(new PlayerNeedsHealthRegenController
        {
            regenController = root.Add(new HealthRegenController { health = health, healthFractionToRegenPerSecond = 0.01f }),
            needsRegenConditions = [Above(hunger, FedEnough), Above(thirst, FedEnough), AtMost(poisoning, 0)],
        });
        return (root.Add(new PlayerNeedsController { playerNeeds = [hunger, thirst, poisoning] }), gate);
    }

    private static PlayerNeedController AddAppetite(
        SceneObject holder, PlayerHealth health, PlayerStatType stat, DamageType harm, float lasts, float kills)
    {
        var need = holder.Add(new PlayerNeedController
        {
            statType = stat, timeToEnableDecreasing = 30, timeToFullDecrease = lasts, tickRate = 2, satiationAfterDeath = new(0.6f, 1),
        });
        // The middle warning uses FedEnough, so it comes at the level where healing stops and
        // moves along with it. Only the warning at zero repeats.
        holder.Add(new PlayerNeedWarningController
        {
            playerNeed = need,
            warningLevels = [new() { level = 0.35f }, new() { level = FedEnough }, new() { level = 0, isRepeatable = true }],
            repeatWarningInterval = 25,
        });
        // Harm waits for zero and not for FedEnough: between 0.2 and 0 the player stops healing
        // but loses nothing yet.
        holder.Add(new PlayerNeedDamageController
        {
            playerNeed = need,
            damageCondition = AtMost(need, 0),
            damageDealer = holder.Add(new TimeToFullLoseDamager
            {
                health = health,
                fullHealthLooseTime = kills,
                tickRate = 2,
                damageType = harm,
            }),
        });
        return need;
    }

    /// <summary>
    /// Here a high value is the bad one. It drains by itself within 45 from full, and a death
    /// resets it to 0, whereas an appetite comes back at 0.6 or 1.
    /// </summary>
    private static PlayerNeedController AddPoisoning(SceneObject holder, PlayerHealth health)
    {
        var need = holder.Add(new PlayerNeedController
        {
            statType = PlayerStatType.Poisoning,
            timeToEnableDecreasing = 1,
            timeToFullDecrease = 45,
            tickRate = 0.5f,
            satiationAfterDeath = new(0),
        });
        // The direction is set to Increasing because these warnings are for poison building up;
        // the appetites leave it at its default.
        holder.Add(new PlayerNeedWarningController
        {
            playerNeed = need,
            satiationChangeType = ValueChangeType.Increasing,
            warningLevels = [new() { level = 0.01f }, new() { level = 0.5f, isRepeatable = true }],
            repeatWarningInterval = 10,
        });
        // The harm grows with the dose. The curve is linear from 0.4 to 1.4, so a half-full
        // poisoning takes 0.9 per tick, and the condition ends it once the value is back at 0.
        holder.Add(new PlayerNeedDamageController
        {
            playerNeed = need,
            damageCondition = Above(need, 0),
            damageDealer = holder.Add(new PercentagePerTickDamager
            {
                playerStat = need,
                health = health,
                healthPercentPerTick = Curve.Linear((0, 0.4f), (1, 1.4f)),
                tickRate = DamageTick,
                damageType = DamageType.Poisoning,
            }),
        });
        return need;
    }

    /// <summary>
    /// Each call adds a new condition to the need's own object, so hunger ends up with two: this
    /// one for healing and AtMost for damage. They differ only in changeType, which picks the side
    /// of the threshold that counts.
    /// </summary>
    private static PlayerStatThresholdCondition Above(PlayerNeedController need, float threshold) =>
        need.Object.Add(new PlayerStatThresholdCondition
        {
            playerStat = need,
            threshold = threshold,
            changeType = ValueChangeType.Increasing,
        });

    private static PlayerStatThresholdCondition AtMost(PlayerNeedController need, float threshold) =>
        need.Object.Add(new PlayerStatThresholdCondition
        {
            playerStat = need,
            threshold = threshold,
            changeType = ValueChangeType.Decreasing,
        });
}
