/*
 * Provides the merchant's stock. On enabling, it either draws a new stock or loads the saved one,
 * depending on the time since the last restock, and starts a timer for the next draw. The items
 * that active quests ask for are gathered afterwards and raised to the needed amount in the list
 * that the buy view shares. Each sale in that view comes back through OnItemBuy and lowers the
 * saved stock.
 */
namespace Verdane.Game.Shops;

/// <summary>Draws a merchant's stock, keeps it in the character's save, and always offers what an active quest asks to buy.</summary>
public sealed class MerchantShopStockSetter : Component
{
    /// <summary>
    /// Ends the search for an item not yet in stock, which could otherwise go on without limit.
    /// </summary>
    private const int MostDraws = 100;

    [Wired] internal BalancePredefinedData balancePredefinedData;
    [Wired] internal ItemShopBuyView itemsShopView;
    internal MerchantShopLocation merchantShopLocation;

    private readonly List<AmountToAsset<Item>> requiredQuestItems = [];

    private MerchantBalanceData Balance => balancePredefinedData.merchantBalanceData;

    /// <summary>Has a stock hold at least this many of an item.</summary>
    internal static void RaiseTo(List<AmountToAsset<Item>> rows, Item item, int amount)
    {
        if (rows.Find(row => row.obj.itemId == item.itemId) is { } held)
            held.amount = Math.Max(held.amount, amount);
        else
            rows.Add(new AmountToAsset<Item>(item, amount));
    }

    public void SetVendorItems(List<AmountToAsset<Item>> stock)
    {
        // Changes the list that was passed in, so a restock that saves the same list afterwards
        // stores the quest items too.
        foreach (var required in requiredQuestItems)
            RaiseTo(stock, required.obj, required.amount);
        itemsShopView.SetVendorItems(stock);
    }

    public void SetItemsFromSave()
    {
        var buyable = ItemPrefabsCollection.Instance.GetItems(item => item.isBuyable).ToDictionary(item => item.itemId);
        // Nothing saved for this location gives an empty stock. Saved rows whose item can no
        // longer be bought are dropped below.
        var stored = PlayerSaveController.CurrentPlayerSave.GetMerchantItems(merchantShopLocation) ?? [];
        SetVendorItems(
            [.. stored.Where(row => buyable.ContainsKey(row.obj)).Select(row => new AmountToAsset<Item>(buyable[row.obj], row.amount))]);
    }

    public async Task RestockItems()
    {
        var stock = DrawStock();
        SetVendorItems(stock);
        PlayerSaveController.SetMerchantItems(merchantShopLocation, stock);
        PlayerSaveController.CurrentPlayerSave.MerchantLastRestockTime = await CloudDatabase.Instance.GetTimestamp();
        StartRestockTimer(Balance.merchantRefreshCooldown);
    }

    public void SetQuestItemToMerchant(StoryQuestStep step)
    {
        // Steps that do not ask to buy an item, or that name none, are ignored.
        if (step is not StoryQuestStepWithItem { type: QuestStepType.BuyItem, item: { } item })
            return;
        // Kept as well as shown, so that a later restock offers the item again.
        RaiseTo(requiredQuestItems, item, step.progressToComplete);
        itemsShopView.AddAditionalItemsIfNotEnough(requiredQuestItems);
    }

    public void DecreaseStockItem(Item item) =>
        PlayerSaveController.CurrentPlayerSave.DecreaseMerchantItem(merchantShopLocation, item.itemId);

    protected override void OnCreate() => itemsShopView.OnItemBuy += DecreaseStockItem;

    protected override async void OnEnable()
    {
        // Gathered afresh from the active steps below, so that finished quests stop adding to the
        // stock.
        requiredQuestItems.Clear();
        float elapsed = await CloudDatabase.Instance.GetTimestamp() - PlayerSaveController.CurrentPlayerSave.MerchantLastRestockTime;
        if (elapsed >= Balance.merchantRefreshCooldown)
        {
            // Starts the next timer itself, unlike the other branch.
            await RestockItems();
        }
        else
        {
            SetItemsFromSave();
            // Only the rest of the wait: with a cooldown of 3600 and 1000 elapsed, the next draw
            // comes after 2600 seconds.
            StartRestockTimer(Balance.merchantRefreshCooldown - elapsed);
        }

        // The component may have been disabled during the waits above. OnDisable has then already
        // run, and a subscription made now would outlive it.
        if (!IsLive || QuestsManager.Current is not { } quests)
            return;
        foreach (var step in quests.ActiveSteps.Keys)
            SetQuestItemToMerchant(step);
        quests.OnQuestStepActivation += SetQuestItemToMerchant;
    }

    protected override void OnDisable() => QuestsManager.Current?.OnQuestStepActivation -= SetQuestItemToMerchant;

    private List<AmountToAsset<Item>> DrawStock()
    {
        var possible =
            ItemPrefabsCollection.Instance.GetItems(item => item.isBuyable && itemsShopView.AllCategories.Contains(item.itemType)).ToList();
        var kinds = Balance.maxNumberOfUniqueItems;
        var stock = new List<AmountToAsset<Item>>();
        // Both bounds are capped by the number of possible items, so with none to choose from the
        // loop does not run and the stock stays empty.
        for (var left = Rng.Range(Math.Min(kinds.Min, possible.Count), Math.Min(kinds.Max, possible.Count)); left > 0; left--)
        {
            var item = Rng.Pick(possible);
            // Draws again while the item is already in stock. Once the limit is reached the last
            // draw is kept, even if it repeats a row.
            for (var draws = 1; draws < MostDraws && stock.Exists(row => row.obj == item); draws++)
                item = Rng.Pick(possible);
            stock.Add(new AmountToAsset<Item>(item, 1));
        }

        var total = Rng.Range(Balance.totalNumberOfItems.Min, Balance.totalNumberOfItems.Max);
        // Each kind already has one unit, and only the rest is spread at random: 3 kinds and a
        // total of 10 leave 7 to add. A total below the number of kinds adds nothing.
        for (var left = total - stock.Count; left > 0 && stock.Count > 0; left--)
            Rng.Pick(stock).amount++;
        return stock;
    }

    private void StartRestockTimer(float seconds)
    {
        // Leaves one timer at most. After a timed restock this also stops the routine that is
        // waiting for it, which has nothing left to do.
        StopRoutines();
        if (IsLive)
            StartRoutine(RestockAfter(seconds));
    }

    private IEnumerator<Wait> RestockAfter(float seconds)
    {
        yield return Wait.Seconds(seconds);
        yield return Wait.For(RestockItems());
    }
}
