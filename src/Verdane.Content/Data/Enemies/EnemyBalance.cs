using System.Runtime.CompilerServices;

namespace Verdane.Content.Data;

/// <summary>The strength of enemies by level. All grow alike, so the kinds keep their ratios.</summary>
public static class EnemyBalance
{
    private const int Levels = 100;

    /// <summary>The measure of all rewards.</summary>
    public static readonly ScalableZombieStats Basic = Stats(health: 56, damage: 8.5f, worth: 1);
    public static readonly ScalableZombieStats MiniBoss = Stats(health: 420, damage: 22, worth: 9);

    /// <summary>The level of what lives at a place: 1 by the camp, and about 27 at the far end of the island.</summary>
    public static int LevelAt(Vector3 position) => 1 + Scalar.Round(26 * MathF.Pow(Island.DangerAt(position), 1.6f));

    /// <summary>
    /// The strength of a kind at level 0, and its worth in common zombies. Health grows with what weapons can be upgraded to, and damage
    /// with the player's health.
    /// </summary>
    internal static ScalableZombieStats Stats(
        int health, float damage, float worth, float pace = 1.2f, [CallerMemberName] string name = "") => new()
    {
        AssetName = name + "Stats",
        maxHp = health,
        attackDamage = damage,
        attackSpeed = pace,
        HealthA = 60,
        HealthB = 0.07,
        HealthC = 3.7,
        DamageA = 130,
        DamageC = 2.1,
        loosenTheStartingLevels = true,
        difficultyCurveDamageBoost = Curve.Linear((6, 0.15f), (15, 1)),
        difficultyCurveDamagePenalty = Curve.Linear((6, 0.85f), (12, 0.5f), (25, 0.25f)),
        rewardsPenaltyCurve = Curve.Linear((5, 0.85f), (10, 0.5f), (20, 0.15f)),
        killRewards = new ScalableRewards
        {
            expReward = Scalar.Round(10 * worth),
            goldCurve = Curve.Linear((0, 4 * worth), (10, 14 * worth), (30, 28 * worth), (Levels, 80 * worth)),
        }.CacheCurve(Levels),
    };
}
