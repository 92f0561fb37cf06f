/*
 * Places loot boxes from one pool per rarity and turns picked up boxes into items and gold. A
 * pickup goes from ItemPieceTrigger's event to PickupItem, which either claims the boxes at once
 * or lets ExtraLootForAdController make an offer first and claims them in TryClaimDoubleRewards.
 * Both ways end in ClaimItems, which works through the static list that the triggers keep.
 */
namespace Verdane.Game.Items;

/// <summary>Pools the loot boxes, and empties those that the player picks up into the backpack.</summary>
public sealed class LootController : SceneSingleton<LootController>
{
    internal ExtraLootForAdController? extraLootController;
    internal List<RarityToLoot> drops = [];
    internal int maxElementsInPool = 40;
    internal int startingElementsInPool = 5;

    private readonly Dictionary<RarityType, Pooler> dropPools = [];

    /// <summary>
    /// The fraction is cut off before the gold is multiplied, so a bonus of 1.5 changes nothing and
    /// 2.5 doubles it.
    /// </summary>
    private static int GoldMultiplier => (int)(PlayerBonusesController.Current?.BonusMultiplier(BonusType.Loot) ?? 1);

    public SceneObject DropItemAtPosition(Template drop, Vector3 position)
    {
        // The template must be one of drops, or First throws. Its entry's rarity has to equal the
        // rarity set on the box, since that picks the pool for its return.
        var box = dropPools[drops.First(entry => entry.Loot == drop).Type].GetFromPool();
        box.Transform.Position = position;
        return box;
    }

    public void PickupItem(ChestController item)
    {
        AccumulateAnalyticsController.AddLootboxPickedUpAnalytic(PlayerSaveController.CurrentPlayerSave.Level);
        if (extraLootController is { } offer && offer.IsSpecialRewardReady())
            offer.TryClaimExtraRewardsLoot(TryClaimDoubleRewards, item.CurrentDrop, offer.ExtraGoldBasic, offer.ExtraGoldWatchedAd);
        else
            ClaimItems();
    }

    public void ClaimItems()
    {
        // A copy, because a claimed box goes back to its pool and its trigger then removes it from
        // the list during the loop.
        foreach (var box in ItemPieceTrigger.ItemsToPickup.ToList())
            ClaimItemsFromDrop(box);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var (rarity, template) in drops)
            dropPools[rarity] = new Pooler(template, maxElementsInPool, Object, startAmount: startingElementsInPool);
    }

    protected override void OnEnable()
    {
        // The list is static and can still hold boxes from an earlier controller.
        ItemPieceTrigger.ItemsToPickup.Clear();
        ItemPieceTrigger.OnItemPickUp += PickupItem;
    }

    protected override void OnDisable() => ItemPieceTrigger.OnItemPickUp -= PickupItem;

    private static bool TryGive(Item item, RewardModifiers modifiers = RewardModifiers.None)
    {
        if (!BackpackController.Instance.AddItem(item, 1, modifiers))
            return false;
        DailyQuestsController.Current?.QuestProgressUpdate(DailyQuestType.DropResources, 1);
        return true;
    }

    private static void GiveGold(int amount) =>
        PlayerSaveController.CurrentPlayerSave.GiveCurrency(GoldMultiplier * amount, CurrencyType.Basic);

    private static void ClaimExtraReward(ExtraLootForAdController offer)
    {
        TryGive(offer.ExtraItem!, RewardModifiers.IgnoreLimit);
        GiveGold(offer.ExtraGoldWatchedAd);
    }

    private void TryClaimDoubleRewards(bool doubleReward)
    {
        var offer = extraLootController!;
        // The basic gold is paid even if the offer is refused. With 100 basic and an advert
        // multiplier of 3, refusing gives 100 and accepting 100 + 300, before the loot bonus.
        GiveGold(offer.ExtraGoldBasic);
        if (doubleReward)
            ClaimExtraReward(offer);
        ClaimItems();
    }

    /// <summary>A box whose item the backpack refuses stays where it is.</summary>
    private void ClaimItemsFromDrop(ChestController box)
    {
        if (TryGive(box.CurrentDrop))
            dropPools[box.Rarity].ReturnToPool(box.Object);
    }

    /// <summary>The box of one rarity.</summary>
    public sealed record RarityToLoot(RarityType Type, Template Loot);
}
