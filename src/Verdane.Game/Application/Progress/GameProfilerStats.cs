namespace Verdane.Game.Application;

/// <summary>What a recording of the frame rate notes about the game itself.</summary>
public sealed class GameProfilerStats : SceneSingleton<GameProfilerStats>, IAutoCreateSingleton
{
    public int ZombiesCount => CountAlive(animals: false);

    public int AnimalsCount => CountAlive(animals: true);

    private static int CountAlive(bool animals) =>
        ZombieManager.Current?.Enemies.Count(enemy => enemy.IsAlive && enemy.isAnimal == animals) ?? 0;
}
