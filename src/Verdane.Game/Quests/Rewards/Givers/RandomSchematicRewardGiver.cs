/*
 * Filters the collection by type and rarity, then adds one random match to the backpack.
 */
namespace Verdane.Game.Quests;

/// <summary>Pays a reward in schematics drawn from a collection.</summary>
public sealed class RandomSchematicRewardGiver : RewardGiver
{
    [Wired] internal ItemsCollection itemsCollection;
    internal RarityType rarity;

    private List<Item>? candidates;

    public override RarityType Rarity => rarity;

    public override void GiveCustomReward(int customAmount)
    {
        // Filtered on first use and kept, so later changes to the rarity or collection are not
        // seen.
        candidates ??= itemsCollection.Items.FindAll(item => item.Type == ItemType.Schematic && item.Rarity == rarity);
        // One draw decides the whole amount: 3 means three of the same schematic.
        if (candidates.Count > 0)
            BackpackController.Instance.AddItem(Rng.Pick(candidates), customAmount);
    }
}
