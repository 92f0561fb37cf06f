/*
 * Builds the "Items" page and ties its buttons to the components that do the work. Each component
 * is created first, its drop-downs are filled in by the out arguments while the page is laid out,
 * and it is attached to the page at the end. The backpack commands need no component, as they are
 * static.
 */
namespace Verdane.Development;

/// <summary>Fills the backpack, and empties it.</summary>
internal static class ItemPage
{
    public static void Add(DevPanel panel)
    {
        // Only the switch and the collections are set here. The four drop-downs follow from the
        // Ui.Pick calls below.
        var giver = new DevCraftingMaterialsGiver
        {
            materialsCountSwitch = Ui.Options().Named("Amount"),
            listOfItems = GameItems.Catalogue,
            recipesList = GameRecipes.All,
            itemsForNewAccount = new(StartingKits.Story, StartingKits.Pvp),
        };
        // Goes on the panel's root, which stays awake, so the rain of things goes on when the
        // panel is hidden or another page is shown.
        var drops = panel.Root.Add(new DevItemsTools
        {
            collectableFishes = [GameItems.RawPerch.Prefab, GameItems.RawTrout.Prefab],
            itemsToSpawn = [GameItems.Apple.Prefab, GameItems.Bandage.Prefab, GameItems.Scrap.Prefab, GameItems.PistolAmmo.Prefab],
        });
        // Its only wired field comes from the "Every catch" row.
        var fishing = new DevFishingCheats();
        // Arguments are evaluated before the call, and With runs on the page that it returns. So
        // giver and fishing have their controls before they are attached.
        panel.Page(
            "Items",
            Icons.Backpack,
            Ui.Tools(
                "Give",
                Ui.Row(Ui.Small(Ui.Literal("How many")).Width(74), giver.materialsCountSwitch.Grow()),
                Ui.Pick("Kind", out giver.itemsTypeDropdown, "All", giver.AddAllItemsOfType),
                Ui.Pick("Item", out giver.itemsDropdown, "Give", giver.AddItems),
                Ui.Pick("Material", out giver.materialsDropdown, "Give", giver.AddCraftingMaterial),
                Ui.Pick("Needs of", out giver.recipesDropdown, "Give", giver.AddCraftingRecipes),
                Ui.Commands(
                    Ui.Command("All throwables", giver.AddAllThrowables),
                    Ui.Command("Every bullet", giver.AddEveryPVPBullet),
                    Ui.Command("Every ammo box", giver.AddEveryPVPAmmoBox),
                    Ui.Command("A starter's kit", giver.GiveMeDefaultItems))),
            Ui.Tools("Take", Ui.Commands(
                Ui.Command("Drop everything", giver.DropAllItems),
                Ui.Command("Clear materials", DevBackpackTools.RemoveAllMaterialsAndShematics),
                Ui.Command("Clear everything", DevBackpackTools.RemoveAllItems),
                Ui.Command("Open a slot", DevBackpackTools.AddEquipmentSlot))),
            Ui.Tools("Around you", Ui.Commands(
                Ui.Command("Throw fishes", drops.ThrowFishes),
                Ui.Command("Rain of things", drops.GenerateAllCollectableItem))),
            Ui.Tools(
                "Fishing",
                Ui.Pick("Every catch", out fishing.itemsTypeDropdown, "Force", fishing.SetMaxFishingChanceForSelectedLoot),
                Ui.Command("Back to luck", fishing.ResetFishingChances))).With(giver).With(fishing);
    }
}
