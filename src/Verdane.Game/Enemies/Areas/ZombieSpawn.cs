namespace Verdane.Game.Enemies;

/// <summary>One entry of an area's table of enemies.</summary>
public sealed class ZombieSpawn
{
    internal Enemy? zombieToSpawn;
    [Wired] internal WeightedRandomCurve zombieLevelCurve;
    internal int weight;

    public int Level => zombieLevelCurve.GetRandomValueRoundedToInt();
}
