/*
 * Builds the main menu's backpack page as three columns: consumables, schematics and materials.
 * Section gives each column its well and its note for an empty list, and Build hands the lists and
 * notes to a BackpackView that fills them. A card under the consumables starts hidden and
 * describes one of them through its own controller.
 */
namespace Verdane.Content.Screens;

/// <summary>The backpack as the main menu shows it, where the player picks the consumable to keep at hand.</summary>
internal static class BackpackScreen
{
    /// <summary>
    /// Shared by the three header rows, so the wells below begin at the same height although one
    /// header also holds a count.
    /// </summary>
    private const float HeaderHeight = 28;

    public static BackpackView Build()
    {
        var info = new ConsumableInfoController();
        var view = new BackpackView { material = DisplayCells.Material, consumableInfoController = info };
        var sections = Ui.Row(
            Ui.Column(
                Ui.Row(Ui.Section("Backpack_Consumables").Grow()).MinHeight(HeaderHeight),
                Section(Ui.Scroll(Ui.Flow().Named("Consumables").As(out var consumables)), out view.noConsumables),
                Ui.Card(Ui.Strong().As(out info.title), Ui.Text().Muted().As(out info.description)).With(info).Hidden()).Grow(),
            Ui.Column(
                Ui.Row(Ui.Section("Backpack_Schematics").Grow()).MinHeight(HeaderHeight),
                Section(Ui.Scroll(Ui.Flow().Named("Schematics").As(out var schematics)), out view.noSchemats)).Grow(),
            Ui.Column(
                Ui.Row(Ui.Section("Inventory_Materials").Grow(), Ui.Strong().As(out view.itemsCount)).MinHeight(HeaderHeight),
                Section(Ui.CellGrid(DisplayCells.Material).As(out view.materialScrollRect), out view.noMaterials)).Grow()).Gap(16).Grow();
        var page = Ui.Column(sections, Ui.Small("Backpack_Advice")).Named("Backpack");

        (view.consumableContent, view.schematContent) = (consumables.Object, schematics.Object);
        return page.Object.Add(view);
    }

    /// <summary>
    /// Lays the note over the list, hidden at first. The caller receives the note's object and
    /// stores it in the view, which can show it when the list is empty.
    /// </summary>
    private static StackLayout Section(ScrollView content, out SceneObject emptyNote)
    {
        var section = Ui.Well(Ui.Layers(content, Ui.Small("Backpack_Nothing").Centered().Hidden().As(out var note)).Grow());
        emptyNote = note.Object;
        return section;
    }
}
