namespace Verdane.Scenarios;

/// <summary>Arranging items, and things to use them on.</summary>
public static class ItemSteps
{
    extension(PlayedGame game)
    {
        public int Owned(Item item) => BackpackController.Instance.GetAmountOfItem(item.Id);

        /// <summary>Stands the player, healed, on open ground with a new zombie ahead.</summary>
        public async Task<EnemyStats> FaceEnemy(float distance, int level = 1)
        {
            game.Player.Require<PlayerHealth>().Change(1);
            await game.TeleportToOpenGround();
            return await game.Raise(EnemyTemplates.Basic, game.Position + Vector3.Right * distance, level);
        }

        /// <summary>Lays an item on the ground a little ahead of the player.</summary>
        public ItemBehavior Lay(Item item, float ahead = 1.5f)
        {
            var laid = ItemPrefabsCollection.Instance.GetItemInstance(item.Id);
            laid.Transform.Position = game.Position + game.Player.Transform.Forward * ahead + Vector3.Up * 0.3f;
            return laid;
        }

        /// <summary>Has the player drop something that was not in the backpack before.</summary>
        public ItemBehavior Drop(Item item, int amount = 1)
        {
            BackpackController.Instance.AddItem(item, amount, RewardModifiers.IgnoreLimit | RewardModifiers.NoNotification);
            return game.Player.Inventory.DropItem(item, amount)!;
        }

        /// <summary>Has the player drop one of a kind, which is a new one only if there is none in the backpack.</summary>
        public void LayDown(Item item)
        {
            if (game.Owned(item) == 0)
                game.Drop(item);
            else
                game.Player.Inventory.DropItem(item, 1);
        }

        public async Task<ItemBehavior> UntilDropped(Item item)
        {
            ItemBehavior? Find() =>
                Stage.FindAll<NetworkItemController>().Find(container => container.ItemId == item.Id)?.InstantiatedItem;

            await game.Until(() => Find() is not null, 60, $"the {item} lies there");
            return Find()!;
        }

        public async Task<NetworkedStorageItemsController> UntilChestHolds(Item item, int amount)
        {
            NetworkedStorageItemsController? Find() => Stage.FindAll<NetworkedStorageItemsController>()
                .Find(chest => chest.GetItems() is [var only] && (only.Id, only.Amount) == (item.Id, amount));

            await game.Until(() => Find() is not null, 60, $"a chest holds {amount} of {item}");
            return Find()!;
        }

        public NetworkedStorageItemsController SpawnChest(Vector3 position, List<NetworkItemData> contents) =>
            RelayNetworkConnection.Runner!.Spawn(
                StorageTemplates.Chest.Get<NetworkedStorageItemsController>(),
                position,
                beforeSpawn: chest => chest.InitNetworkState(contents, 0, position, Quaternion.Identity));
    }
}
