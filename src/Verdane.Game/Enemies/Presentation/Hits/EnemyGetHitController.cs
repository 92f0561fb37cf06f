/*
 * Answers each received hit with an impact sound for its damage type and surface, then passes the
 * aggro controller the hit info that enemyStats makes of it.
 */
namespace Verdane.Game.Enemies;

/// <summary>Sounds each hit and turns the enemy on whoever dealt it.</summary>
public sealed class EnemyGetHitController : Component
{
    [Wired] internal EnemySoundPlayer enemySoundPlayer;
    [Wired] internal EnemyStats enemyStats;
    [Wired] internal AggroController aggroController;

    protected override void OnCreate() => enemyStats.OnReceiveDamage += GetHit;

    private void GetHit(DamageInfo hit)
    {
        enemySoundPlayer.PlayEnemyImpactSound(hit.damageType, hit.impactType);
        aggroController.OnZombieHit(enemyStats.CreateZombieHitInfoFromDamage(hit));
    }
}
