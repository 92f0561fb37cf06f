/*
 * Tests that an equipment slot is refilled from the backpack when its food runs out. The
 * constructor adds the SlotsAutoEquipController that does this; the test only adds and removes
 * items and reads the slot from the static PlayerSaveController.
 */
using Verdane.Game.Tests.Items;
using Verdane.Game.VrPlayer;

namespace Verdane.Game.Tests.VrPlayer;

public class SlotStockTests : InventoryTest
{
    private const int Slot = 4;

    public SlotStockTests()
    {
        new SceneObject("Record").Add(new SlotsAutoEquipController { itemsCollection = GameItems.Catalogue });
        Step();
    }

    private static int? ItemInSlot => PlayerSaveController.GetItemFromEquipmentSlot(Slot)?.Id;

    [Fact]
    public void AMealThatRunsOutMakesRoomForTheNextOfItsKind()
    {
        foreach (var item in new[] { GameItems.Corn, GameItems.Egg, GameItems.Potato, GameItems.Knife })
            Backpack.AddItem(item);
        PlayerSaveController.SetItemToEquipmentSlot(Slot, PlayerSaveController.GetFirstItemSaveDataById(GameItems.Corn.Id)!.Pointer);

        // The weakest goes first.
        Backpack.RemoveItem(GameItems.Corn);
        // The potato was added after the egg and still comes first, so the order of adding does
        // not decide. The knife is never taken.
        Assert.Equal(GameItems.Potato.Id, ItemInSlot);
        Backpack.RemoveItem(GameItems.Potato);
        Assert.Equal(GameItems.Egg.Id, ItemInSlot);
        Backpack.RemoveItem(GameItems.Egg);
        Assert.Null(ItemInSlot);

        // The empty slot goes on waiting for food: it passes over the pistol, takes the apple, and
        // keeps it when corn arrives.
        Backpack.AddItem(GameItems.Pistol);
        Assert.Null(ItemInSlot);
        Backpack.AddItem(GameItems.Apple);
        Backpack.AddItem(GameItems.Corn);
        Assert.Equal(GameItems.Apple.Id, ItemInSlot);
    }
}
