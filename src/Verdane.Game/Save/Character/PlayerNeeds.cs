/*
 * Keeps one float per stat type in a dictionary, used through the indexer and stored as a list of
 * type and value pairs.
 */
namespace Verdane.Game.Save;

/// <summary>How hungry, thirsty and poisoned a character was left.</summary>
public sealed class PlayerNeeds
{
    private Dictionary<PlayerStatType, float> playerNeedsDictionary = [];

    public PlayerNeeds(IEnumerable<(PlayerStatType Type, float Value)> needs)
    {
        foreach (var (type, value) in needs)
            this[type] = value;
    }

    private PlayerNeeds()
    {
    }

    [Stored("playerNeeds")]
    private List<PlayerNeedSaveData> StoredNeeds
    {
        get => [.. playerNeedsDictionary.Select(need => new PlayerNeedSaveData { Type = need.Key, Value = need.Value })];
        // ToDictionary throws on a repeated key, so the first entry of each type is kept. The
        // constructor that takes pairs lets the last one win.
        set => playerNeedsDictionary = value.DistinctBy(need => need.Type).ToDictionary(need => need.Type, need => need.Value);
    }

    public float this[PlayerStatType type]
    {
        // A type that was never set reads as 0.
        get => playerNeedsDictionary.GetValueOrDefault(type);
        set => playerNeedsDictionary[type] = value;
    }

    private sealed class PlayerNeedSaveData
    {
        [Stored("Value", Decorated = true)] public float Value { get; init; }
        [Stored("Type", Decorated = true)] public PlayerStatType Type { get; init; }
    }
}
