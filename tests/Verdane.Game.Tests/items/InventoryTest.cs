using Verdane.Game.Tests.Combat;

namespace Verdane.Game.Tests.Items;

/// <summary>A new character with an empty backpack, and the game's own catalogue.</summary>
public abstract class InventoryTest : CombatTest
{
    protected InventoryTest()
    {
        (GlobalSettings.balancePredefinedData, GlobalSettings.pricesContainer) = (GameBalance.Data, GameBalance.Prices);
        Add(new ProjectPredefinedValuesController { projectSettingsData = GameBalance.Project });
        UserSaveManager.CreateNewAccount("tester");
        UserSaveManager.InitSaveSlot(0, shouldInitCharacter: true);
        UserSaveManager.ChangeSaveSlot(0);
        Add(new ItemPrefabsCollection { listOfItems = GameItems.Catalogue, containerOfItemToDrop = SharedObjects.ItemContainer });
        Backpack = Add(new BackpackController { itemList = GameItems.Catalogue });
    }

    protected BackpackController Backpack { get; }

    public override void Dispose()
    {
        PlayerSaveController.CurrentPlayerSave = null!;
        base.Dispose();
        GC.SuppressFinalize(this);
    }

    protected static T Add<T>(T component) where T : Component => new SceneObject(typeof(T).Name).Add(component);

    protected int Count(Item item) => Backpack.GetAmountOfItem(item.Id);
}
