namespace Verdane.Game.Enemies;

/// <summary>A spawner whose enemies turn into bosses as they spawn, on every peer.</summary>
public interface IBossRandomSpawner
{
    BossVariant Boss { get; }

    void AdjustToBossVariant(Enemy enemy) => Boss.Promote(enemy);

    void SetPreviousEnemyStats(Enemy enemy) => BossVariant.Restore(enemy);
}
