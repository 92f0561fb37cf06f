using System.Globalization;

namespace Verdane.Game.Enemies;

/// <summary>Pays the local player for their share in a kill. Kills in PVP rooms pay nothing.</summary>
public sealed class KillRewardsGiver : Component
{
    private const int LevelDifferenceForPenalty = 5;

    [Wired] internal EnemyStats enemyStats;
    internal bool areRewardsShared = true;

    public float DamageFromLocalPlayer { get; private set; }

    public float GetShareMultiplier() => areRewardsShared ? Scalar.Clamp01(DamageFromLocalPlayer / enemyStats.MaxHp) : 1;

    protected override void OnCreate() => enemyStats.OnReceiveDamage += AddLocalDamage;

    protected override void OnStart() => enemyStats.OnDeath += GiveRewards;

    protected override void OnDisable() => DamageFromLocalPlayer = 0;

    private void AddLocalDamage(DamageInfo hit)
    {
        if (hit.IsFromLocalPlayer)
            DamageFromLocalPlayer += hit.damage;
    }

    private void GiveRewards(DamageInfo killingHit)
    {
        if (RoomSettingsController.Instance.IsRoomPVP)
            return;

        var balance = enemyStats.scalableEnemyStats;
        var level = enemyStats.DifficultyLevel;
        var share = GetShareMultiplier();
        var difference = Math.Abs(level - PlayerSaveController.CurrentPlayerSave.Level);
        if (difference >= LevelDifferenceForPenalty)
            share *= balance.rewardsPenaltyCurve.Evaluate(difference);

        share *= RuntimeValuesGetter.Instance.GetUnitTypeMultiplier(WorldCycleMultiplierType.EnemiesReward, enemyStats.EnemyType);
        var gold = Scalar.Round(share * balance.KillRewards.GetRandomizedGoldReward(level, true));
        ShowInfo(UnitInfoType.Currency, gold);
        balance.KillRewards.GiveBasicReward(gold);

        var experience = Scalar.Round(share * balance.KillRewards.GetExpReward(level, true));
        ShowInfo(UnitInfoType.Exp, experience);
        balance.KillRewards.GiveExpReward(experience);
    }

    private void ShowInfo(UnitInfoType type, int value)
    {
        if (value > 0 && DamageFromLocalPlayer > 0)
            InfoParticlesController.Instance.ShowInfo(type, value.ToString(CultureInfo.InvariantCulture), Transform, null);
    }
}
