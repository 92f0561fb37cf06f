/*
 * Prepares the common ground for the item tests: a catalogue of prefabs and a backpack, on top of
 * the new character from SaveTest. The constructor runs for every test case and before the body of
 * a derived constructor, so that one can already use Backpack. The helpers put components into the
 * scene, move records between containers and spawn a chest.
 */
using Verdane.Game.Tests.Saves;

namespace Verdane.Game.Tests.Items;

/// <summary>A new character with an empty backpack, and the game's own catalogue.</summary>
public abstract class InventoryTest : SaveTest
{
    protected InventoryTest()
    {
        Add(new ItemPrefabsCollection { listOfItems = GameItems.Catalogue, containerOfItemToDrop = SharedObjects.ItemContainer });
        Backpack = Add(new BackpackController { itemList = GameItems.Catalogue });
    }

    protected BackpackController Backpack { get; }

    protected static T Add<T>(T component) where T : Component => new SceneObject(typeof(T).Name).Add(component);

    /// <summary>
    /// Without a list, all that the source holds at this moment is moved. Passing a list taken
    /// earlier imitates a click on an outdated screen.
    /// </summary>
    protected static void Move(
        IItemsSetter from, IItemsSetter to, List<ItemSaveData>? records = null, int amount = StorageCapacity.Unlimited) =>
        new StorageTransfer(GameItems.Catalogue, from, to).MoveItems(records ?? from.GetItems(), amount);

    protected static NetworkedStorageItemsController SpawnChest(List<NetworkItemData> items)
    {
        // The template has to be registered and the room joined before Spawn, and the contents are
        // set before the chest appears.
        NetSettings.Templates = new NetTemplates([StorageTemplates.Chest]);
        var runner = Add(new NetRunner());
        runner.JoinRoom(new RoomRequest { Name = "Solo", IsSolo = true });
        return runner.Spawn(
            StorageTemplates.Chest.Get<NetworkedStorageItemsController>(),
            beforeSpawn: chest => chest.InitNetworkState(items, 0, Vector3.Zero, Quaternion.Identity));
    }

    /// <summary>
    /// Asks by id alone, so stacks of different rarity are counted together.
    /// </summary>
    protected int Count(Item item) => Backpack.GetAmountOfItem(item.Id);
}
