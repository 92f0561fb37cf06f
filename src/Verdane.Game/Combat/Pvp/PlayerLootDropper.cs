namespace Verdane.Game.Combat;

/// <summary>Leaves what a dead PVP character carried in a bag and starts a new one. A story character is never touched.</summary>
public sealed class PlayerLootDropper : NetComponent
{
    [Wired] internal PlayerHealth playerHealth;
    [Wired] internal Template bagTemplate;
    internal Vector3 dropOffset;

    /// <summary>What every new character is given, and so is not worth dropping.</summary>
    [Wired] internal MultipleRewardGiver pvpDefaultItems;

    private HashSet<int> defaultItems = [];

    public void DropPlayerLoot()
    {
        if (!PlayerSaveController.CurrentPlayerSave.IsPvp)
            return;

        var carried = PlayerSaveController.GetAllUsableItems().ToList();
        var dropped = carried.Where(item => !defaultItems.Contains(item.Id)).Select(item => new NetworkItemData(item)).ToList();
        if (dropped.Count > 0)
            LeaveBag(dropped, Transform.Position + dropOffset);

        foreach (var item in carried)
            BackpackController.Instance.RemoveItem(item, item.Amount);
        PvpController.ResetPVPAcount();
        AutoSaveController.SaveExchange();
    }

    protected override void OnSpawned()
    {
        if (!HasAuthority)
            return;
        playerHealth.OnDeathEvent.Add(DropPlayerLoot);
        defaultItems = [.. pvpDefaultItems.Rewards.OfType<ItemReward>().Select(reward => reward.Item.itemId)];
    }

    protected override void OnDespawned() => playerHealth.OnDeathEvent.Remove(DropPlayerLoot);

    private void LeaveBag(List<NetworkItemData> contents, Vector3 position) =>
        Runner.Spawn(bagTemplate, position, Quaternion.Identity, bag =>
            bag.Require<NetworkedStorageItemsController>().InitNetworkState(contents, 0, position, Quaternion.Identity));
}
