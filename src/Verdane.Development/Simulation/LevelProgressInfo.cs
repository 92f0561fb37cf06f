namespace Verdane.Development;

/// <summary>What a progress test has counted at one level.</summary>
public sealed class LevelProgressInfo(int level)
{
    public int Level { get; } = level;

    /// <summary>Seconds of play.</summary>
    public float DeltaTime { get; set; }

    /// <summary>What was added to every reward, as a multiple of the plain one.</summary>
    public float BoostMultiplier { get; set; }

    public int Kills { get; set; }

    /// <summary>How long the same would have taken without the boost.</summary>
    public float SimulatedSeconds => DeltaTime * (BoostMultiplier + 1);

    public float SimulatedKills => Kills * (BoostMultiplier + 1);
}
