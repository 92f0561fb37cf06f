namespace Verdane.Game.Enemies;

/// <summary>Pays and counts a practice enemy like any other of its kind, as the player cannot tell them apart.</summary>
public sealed class TutorialEnemyRewards : Component
{
    private const int Level = 1;

    [Wired] internal TutorialEnemyStats stats;
    [Wired] internal ScalableZombieStats balance;

    /// <summary>Stands for the enemy where kills are counted. Nothing is sent through it.</summary>
    [Wired] internal NetObject identity;

    private DamageInfo lastHit;

    protected override void OnCreate()
    {
        stats.OnReceiveDamage += hit => lastHit = hit;
        stats.OnDeath += GiveRewards;
    }

    private void GiveRewards()
    {
        ZombieManager.Instance.OnZombieDeath(
            new ZombieHitInfo(UnitType.BasicEnemy, identity, lastHit, KillingBlow: true, IsAnimal: false));
        KillRewardsGiver.Pay(balance, UnitType.BasicEnemy, Level, share: 1, shownAt: Transform);
    }
}
