namespace Verdane.Game.Items;

/// <summary>A loot box that lies on the ground and stands for one random item.</summary>
public sealed class ChestController : Component
{
    [Wired] internal ItemsList possibleLoot;

    /// <summary>Selects the pool that the box belongs to.</summary>
    internal RarityType rarity;

    public Item CurrentDrop { get; private set; } = null!;

    public string CurrentDropName => CurrentDrop.GetName();

    public RarityType Rarity => rarity;

    public Item GetRandomItem() => Rng.Pick(possibleLoot.Items);

    /// <summary>Drawn anew each time the box leaves its pool.</summary>
    protected override void OnEnable() => CurrentDrop = GetRandomItem();
}
