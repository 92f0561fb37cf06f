/*
 * Claims a death when the object that the damage came from carries an Enemy, and gives that
 * enemy's localized title.
 */
namespace Verdane.Game.Hud;

/// <summary>Names the enemy that made the kill.</summary>
public sealed class EnemyDeathSourceInfo : IDeathSourceInfo
{
    public bool GetIsItThisSource(DamageInfo damageInfo) => KillerOf(damageInfo) is not null;

    public string GetInfo(DamageInfo damageInfo) => LocalizationController.Text(KillerOf(damageInfo)?.enemyInfoStats?.TitleKey);

    /// <summary>
    /// Null without a source or an Enemy on it.
    /// </summary>
    private static Enemy? KillerOf(DamageInfo damageInfo) => damageInfo.from.OrNull()?.Object.Get<Enemy>();
}
