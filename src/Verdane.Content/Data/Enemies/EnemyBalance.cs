namespace Verdane.Content.Data;

/// <summary>The strength and worth of each kind of enemy at level 0. All grow alike, so the kinds keep their ratios.</summary>
public static class EnemyBalance
{
    private const int Levels = 100;

    /// <summary>The measure of all rewards.</summary>
    public static readonly ScalableZombieStats Basic = Stats(nameof(Basic), health: 56, damage: 8.5f, worth: 1);
    public static readonly ScalableZombieStats Sprinter = Stats(nameof(Sprinter), health: 34, damage: 7, worth: 1.2f, attackSpeed: 1.6f);
    public static readonly ScalableZombieStats Crawler = Stats(nameof(Crawler), health: 40, damage: 17, worth: 0.9f);
    public static readonly ScalableZombieStats Armored = Stats(nameof(Armored), health: 80, damage: 13, worth: 2.2f);
    public static readonly ScalableZombieStats Spitter = Stats(nameof(Spitter), health: 44, damage: 17, worth: 1.8f);
    public static readonly ScalableZombieStats Colossus = Stats(nameof(Colossus), health: 280, damage: 34, worth: 5, attackSpeed: 0.8f);
    public static readonly ScalableZombieStats Prisoner = Stats(nameof(Prisoner), health: 800, damage: 12, worth: 18, attackSpeed: 1);
    public static readonly ScalableZombieStats Boss = Stats(nameof(Boss), health: 1150, damage: 36, worth: 20, attackSpeed: 0.85f);
    public static readonly ScalableZombieStats MiniBoss = Stats(nameof(MiniBoss), health: 420, damage: 22, worth: 9);
    public static readonly ScalableZombieStats Raider = Stats(nameof(Raider), health: 70, damage: 13, worth: 2, attackSpeed: 1.4f);
    public static readonly ScalableZombieStats Rat = Stats(nameof(Rat), health: 16, damage: 6, worth: 0.4f, attackSpeed: 3);
    public static readonly ScalableZombieStats Bear = Stats(nameof(Bear), health: 380, damage: 28, worth: 6, attackSpeed: 0.9f);
    public static readonly ScalableZombieStats Boar = Stats(nameof(Boar), health: 80, damage: 14, worth: 1.5f);
    public static readonly ScalableZombieStats Deer = Stats(nameof(Deer), health: 36, damage: 1, worth: 0.8f);
    public static readonly ScalableZombieStats Stag = Stats(nameof(Stag), health: 60, damage: 1, worth: 1.3f);
    public static readonly ScalableZombieStats SmallGame = Stats(nameof(SmallGame), health: 12, damage: 1, worth: 0.4f);

    /// <summary>The level of what lives at a place: 1 by the camp, and about 27 at the far end of the island.</summary>
    public static int LevelAt(Vector3 position) => 1 + Scalar.Round(26 * MathF.Pow(Island.DangerAt(position), 1.6f));

    /// <summary>Health follows what weapons can be upgraded to, and damage follows the player's health.</summary>
    private static ScalableZombieStats Stats(string name, int health, float damage, float worth, float attackSpeed = 1.2f) => new()
    {
        AssetName = name + "Stats",
        maxHp = health,
        attackDamage = damage,
        attackSpeed = attackSpeed,
        HealthA = 60,
        HealthB = 0.07,
        HealthC = 3,
        DamageA = 130,
        DamageC = 1.6,
        loosenTheStartingLevels = true,
        difficultyCurveDamageBoost = Curve.Linear((6, 0.15f), (15, 1)),
        difficultyCurveDamagePenalty = Curve.Linear((6, 0.85f), (12, 0.5f), (25, 0.25f)),
        rewardsPenaltyCurve = Curve.Linear((5, 0.85f), (10, 0.5f), (20, 0.15f)),
        killRewards = new ScalableRewards
        {
            expReward = Scalar.Round(10 * worth),
            goldCurve = Curve.Linear((0, 4 * worth), (10, 14 * worth), (30, 50 * worth), (Levels, 220 * worth)),
        }.CacheCurve(Levels),
    };
}
