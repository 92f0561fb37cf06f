/*
 * Builds what the inventory tests start from. The prefab collection is added before the backpack,
 * each on a scene object of its own, and Count reads amounts through that backpack by item id.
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

    protected int Count(Item item) => Backpack.GetAmountOfItem(item.Id);
}
