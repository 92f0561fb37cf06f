/*
 * Adds up the damage the local player deals to one enemy and, when it dies, turns the sum into a
 * share of its gold and experience. Hits arrive through OnReceiveDamage and the payout through
 * OnDeath, so only hits reported before the death count. Pay keeps no state of its own, which lets
 * TutorialEnemyRewards call it directly with a fixed share.
 */
using System.Globalization;

namespace Verdane.Game.Enemies;

/// <summary>Pays the local player for their share in a kill. A PVP character is paid nothing.</summary>
public sealed class KillRewardsGiver : Component
{
    private const int LevelDifferenceForPenalty = 5;

    [Wired] internal EnemyStats enemyStats;
    internal bool areRewardsShared = true;

    public float DamageFromLocalPlayer { get; private set; }

    /// <summary>
    /// With sharing on, 30 damage to an enemy of 120 MaxHp gives 0.25, and the clamp holds the
    /// share at 1 when the hits add up to more than MaxHp. With it off, the share is 1 even for a
    /// player who dealt nothing.
    /// </summary>
    public float GetShareMultiplier() => areRewardsShared ? Scalar.Clamp01(DamageFromLocalPlayer / enemyStats.MaxHp) : 1;

    /// <summary>Pays the local player a share of what an enemy was worth, and shows the sums where it fell.</summary>
    internal static void Pay(ScalableZombieStats balance, UnitType kind, int level, float share, Transform? shownAt)
    {
        if (PlayerSaveController.CurrentPlayerSave.IsPvp)
            return;

        // The distance counts in both directions: 4 levels apart costs nothing, and from 5 on the
        // curve scales gold and experience alike.
        var difference = Math.Abs(level - PlayerSaveController.CurrentPlayerSave.Level);
        if (difference >= LevelDifferenceForPenalty)
            share *= balance.rewardsPenaltyCurve.Evaluate(difference);

        share *= RuntimeValuesGetter.Instance.GetUnitTypeMultiplier(WorldCycleMultiplierType.EnemiesReward, kind);
        var gold = Scalar.Round(share * balance.KillRewards.GetRandomizedGoldReward(level, true));
        ShowInfo(UnitInfoType.Currency, gold, shownAt);
        balance.KillRewards.GiveBasicReward(gold);

        var experience = Scalar.Round(share * balance.KillRewards.GetExpReward(level, true));
        ShowInfo(UnitInfoType.Exp, experience, shownAt);
        balance.KillRewards.GiveExpReward(experience);
    }

    protected override void OnCreate() => enemyStats.OnReceiveDamage += AddLocalDamage;

    protected override void OnStart() => enemyStats.OnDeath += GiveRewards;

    /// <summary>
    /// Without the reset, an enemy that is enabled again would pay for hits from before.
    /// </summary>
    protected override void OnDisable() => DamageFromLocalPlayer = 0;

    private static void ShowInfo(UnitInfoType type, int value, Transform? place)
    {
        if (value > 0 && place is not null)
            InfoParticlesController.Instance.ShowInfo(type, value.ToString(CultureInfo.InvariantCulture), place, null);
    }

    private void AddLocalDamage(DamageInfo hit)
    {
        if (hit.IsFromLocalPlayer)
            DamageFromLocalPlayer += hit.damage;
    }

    private void GiveRewards(DamageInfo killingHit) => Pay(
        enemyStats.scalableEnemyStats,
        enemyStats.EnemyType,
        enemyStats.DifficultyLevel,
        GetShareMultiplier(),
        shownAt: DamageFromLocalPlayer > 0 ? Transform : null);
}
