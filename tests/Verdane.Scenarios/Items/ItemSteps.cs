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

        public NetworkedStorageItemsController SpawnChest(Vector3 position, List<NetworkItemData> contents) =>
            RelayNetworkConnection.Runner!.Spawn(
                StorageTemplates.Chest.Get<NetworkedStorageItemsController>(),
                position,
                beforeSpawn: chest => chest.InitNetworkState(contents, 0, position, Quaternion.Identity));
    }
}
