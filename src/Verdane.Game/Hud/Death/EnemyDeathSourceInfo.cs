namespace Verdane.Game.Hud;

/// <summary>Names the enemy that made the kill.</summary>
public sealed class EnemyDeathSourceInfo : IDeathSourceInfo
{
    public bool GetIsItThisSource(DamageInfo damageInfo) => KillerOf(damageInfo) is not null;

    /// <summary>Few enemies have a title; the others go by their kind.</summary>
    public string GetInfo(DamageInfo damageInfo)
    {
        var killer = KillerOf(damageInfo)!;
        var title = killer.enemyInfoStats?.TitleKey;
        return LocalizationController.Text(string.IsNullOrEmpty(title) ? killer.Require<EnemyStats>().nameKey : title);
    }

    private static Enemy? KillerOf(DamageInfo damageInfo) => damageInfo.from.OrNull()?.Object.Get<Enemy>();
}
