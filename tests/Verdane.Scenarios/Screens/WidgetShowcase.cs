/*
 * Declares the sample screens that WidgetScenarios puts up. Each public method builds one screen,
 * or a group of signs, on the root object it is given, and the private ones build the panels that
 * Menu sets side by side. Wording passes through Literal, since it is sample text and not a key to
 * look up. The tests find controls by these words and count on the starting values, so a change
 * here can break them. Cell, ThingCell and ThingSource work together to fill the menu's item grid.
 */
using static Verdane.Content.Screens.Ui;

namespace Verdane.Scenarios;

/// <summary>Screens that show every widget of the kit, declared as the game's own screens are.</summary>
internal static class WidgetShowcase
{
    private static readonly Color[] Rarities = [Theme.Common, Theme.Rare, Theme.Epic, Theme.Legendary];
    private static readonly Sprite[] Things = [Icons.Pistol, Icons.Axe, Icons.Medkit, Icons.Fish, Icons.Rifle, Icons.Wood, Icons.Ammo];
    /// <summary>
    /// The parts of each new cell are handed to its ThingCell, which is how ThingSource reaches the
    /// icon, amount and marks later on.
    /// </summary>
    private static readonly Template Cell = new("ShowcaseCell", root =>
        root.Shows(Ui.ItemCell(64).As(out var parts)).With(new ThingCell(parts)));

    /// <summary>
    /// The map tab is disabled and the inventory tab marked, so that both looks appear beside
    /// ordinary tabs. The close button carries the tooltip that a test waits for.
    /// </summary>
    public static void Menu(SceneObject root)
    {
        root.Screen(0, Ui.Page(
            Ui.Header(Literal("Survivor's kit"), Ui.Amount(Icons.Coin, Theme.Gold, Literal("12,480")),
                Ui.Amount(Icons.Gem, Theme.Premium, Literal("35")), Ui.CloseButton().Tooltip(Literal("Back to the island"))),
            Ui.Tabs(
                Ui.Tab(Literal("Inventory"), Icons.Backpack).Do(tab => tab.IsMarked = true),
                Ui.Tab(Literal("Crafting"), Icons.Craft),
                Ui.Tab(Literal("Quests"), Icons.Quest).Holding(Ui.Badge(Literal("3"))),
                Ui.Tab(Literal("Map"), Icons.Map).Do(tab => tab.Interactable = false)),
            Ui.Row(
                Ui.Panel(Ui.TextField(Literal("Search"), icon: Icons.Search), Ui.CellGrid(Cell).As(out var grid)),
                Description().Width(330),
                Settings().Width(430)).Gap(14)));
        // The grid is only known once the page has been declared, through As, so it gets its
        // source afterwards.
        grid.Reload(new ThingSource());
    }

    /// <summary>
    /// Rings and bars take a share from 0 to 1. The label is written separately, so "72 / 100" and
    /// the value 0.72 have to be kept in step by hand.
    /// </summary>
    public static void Hud(SceneObject root) => root.Hud(0,
        Ui.Row(Need(Icons.Food, Theme.Food, 0.8f), Need(Icons.Water, Theme.Water, 0.45f), Need(Icons.Poison, Theme.Poison, 0.2f),
            Ui.Column(
                Ui.Bar(Theme.Health, 20, Ui.Small(Literal("72 / 100")).Bold().Colored(Theme.Text).Centered()).Do(bar => bar.Value = 0.72f),
                Ui.Bar(Theme.Stamina)).Gap(Theme.Tight).Width(220)).Docked(Dock.BottomLeft),
        Ui.Plate(Ui.Section(Literal("Lights out")), Ui.Stat(Literal("Find fuel cans"), Ui.Strong(Literal("2 / 5")), Icons.Fuel))
            .Width(250).Docked(Dock.TopLeft),
        Ui.Row(Ui.HudButton(Icons.Chat), Ui.HudButton(Icons.Backpack).Holding(Ui.Badge(Literal("12")))).Docked(Dock.TopRight),
        Ui.Column(Ui.Banner(Literal("Day 7")), Ui.Text(Literal("The dead are restless")).Centered()).Gap(0).Docked(Dock.Top),
        Ui.Row(Ui.Hint("E", Literal("Open")), Ui.Hint("Shift", Literal("Run")), Ui.Icon(Icons.PadSouth), Ui.Spinner(24))
            .Docked(Dock.BottomRight));

    /// <summary>
    /// These stand in the world and not on the screen, so a camera must exist for them to be seen.
    /// The number turns to face it, while the plate keeps its own angle and so is seen aslant.
    /// </summary>
    public static void Signs(SceneObject root)
    {
        root.Child("Number").At(-2, 0.5f, 5).Add(new WorldText { Text = "128!", Color = Theme.Gold, FacesCamera = true, Metres = 0.6f });
        root.Child("Plate").At(1, 0.2f, 3).Turned(yaw: 35).WorldPanel(0.006f,
            Ui.Column(Ui.Strong(Literal("Bloater, level 12")).Centered(), Ui.Bar(Theme.Health).Do(bar => bar.Value = 0.4f))
                .Gap(2).Width(160));
    }

    /// <summary>
    /// Shown at 10, where Menu uses 0, so the dialog lies above the menu and covers its controls.
    /// The test of covered clicks depends on that.
    /// </summary>
    public static void Question(SceneObject root) => root.Screen(10, Ui.Modal(Ui.Dialog(Literal("Leave the island?"),
        Ui.Text(Literal("Whatever is still in your <style=Accent>backpack</style> stays behind, and your friends hold the camp.")),
        Ui.Actions(Ui.Button(Literal("Stay")), Ui.Button(Literal("Leave"), Icons.Exit, ButtonStyle.Danger)))));

    /// <summary>Pictures, lines and masks, in a dialog that asks for more room than there is.</summary>
    public static void Pictures(SceneObject root)
    {
        // The camera draws into this texture and not to the display, and the first picture in the
        // dialog shows the result.
        var view = new CameraTexture(256, 128);
        root.Child("Camera").Add(new Camera { Target = view, Backdrop = Backdrop.Sky });
        var dawn = Texture.Paint(64, 64, point => Color.Mix(Theme.Water, Theme.Food, point.Y));
        // The chips go round the four rarities by remainder: Day 1 takes the second colour, Day 4
        // wraps to the first. Fourteen chips and twenty rows are more than fits, which puts
        // wrapping and scrolling to the test.
        root.Screen(0, Ui.Modal(Ui.Dialog(Literal("Pictures"),
            Ui.Row(
                Ui.Picture(view).Rounded(12).Grow(),
                Ui.Area(Ui.Picture(dawn).Sized(200).Floating(), Ui.Icon(Icons.Heading).Floating()).Sized(120).Masked(60),
                Ui.Area(Ui.Glow(Theme.Legendary, 120), Ui.Icon(Icons.Chest, 48).Floating()).Sized(120),
                Ui.Widget("Line", new UiLine { Width = 4, Color = Theme.Good }).Sized(120).As(out var line)),
            Ui.Flow([.. Enumerable.Range(1, 14).Select(day => Ui.Chip(Literal($"Day {day}"), Rarities[day % Rarities.Length]))]),
            Ui.Scroll([.. Enumerable.Range(1, 20).Select(rank => Ui.Choice(
                Ui.Strong(Literal($"{rank}")).Width(30), Ui.Text(Literal("Survivor")).Grow(), Ui.Button(Literal("Invite"))))]),
            Ui.Actions(Ui.Primary(Literal("Done")).Holding(Ui.Cover(Theme.Scrim.WithAlpha(0.2f)).Do(spot => spot.IsCutOut = true))))
            .Width(900)));
        // The line is handed out by As inside the declaration, so its points can only be set after
        // the dialog has been built.
        line.SetPoints(new(-50, -40), new(-10, 20), new(10, -10), new(50, 40));
    }

    /// <summary>
    /// Reads the public fields of Icons by reflection, so a new icon shows up here without a
    /// change. Every such field must be static and hold a Sprite, or reading or casting it throws.
    /// </summary>
    public static void AllIcons(SceneObject root) => root.Screen(0, Ui.Page(Ui.Grid(14,
    [
        .. typeof(Icons).GetFields().Select(field => (Sprite)field.GetValue(null)!).Select(icon =>
            Ui.Column(Ui.Icon(icon, 40).Centered(), Ui.Small(Literal(icon.Name)).OneLine().Centered()).Gap(2)),
    ])));

    private static Gauge Need(Sprite icon, Color color, float value) => Ui.Ring(color, 48, Ui.Icon(icon)).Do(ring => ring.Value = value);

    /// <summary>
    /// The text mixes bold, colour, sprite and italic tags with several scripts, a code point from
    /// a private-use plane and two broken tags at its end, all of which the layout has to take
    /// without failing. Repair is disabled on purpose, because a test expects a click on it to be
    /// refused.
    /// </summary>
    private static StackLayout Description() => Ui.Panel(
        Ui.Row(
            Ui.Emblem(Icons.Rifle, Theme.Epic, 56),
            Ui.Column(Ui.Heading(Literal("Ranger rifle")), Ui.Chip(Literal("Epic"), Theme.Epic, Icons.Star)).Gap(2)),
        Ui.Text(Literal("Steady at <b>long range</b>. Sells for <color=#FFC94A><sprite=Coin>250</color>. <i>¡Añejo!</i> "
            + "привет, ☂ 島 \U000F0000 <b <color=nope>")).Muted(),
        Ui.Card(
            Ui.Stat(Literal("Damage"), Ui.Strong(Literal("48 <style=Good>+6</style>")), Icons.Sword),
            Ui.Bar(Theme.Accent).Do(bar => bar.Value = 0.6f),
            Ui.Stat(Literal("Magazine"), Ui.Strong(Literal("12")), Icons.Ammo)),
        Ui.Choice(Ui.Icon(Icons.Crosshair), Ui.Text(Literal("Scope")).Grow(), Ui.Icon(Icons.Right, 14)).Do(row => row.IsMarked = true),
        Ui.Choice(Ui.Icon(Icons.Shield), Ui.Text(Literal("Stock")).Grow(), Ui.Icon(Icons.Right, 14)),
        Ui.Spacer(),
        Ui.Actions(Ui.Button(Literal("Repair")).Do(button => button.Interactable = false), Ui.Button(Literal("Drop"), Icons.Trash)),
        Ui.Primary(Literal("Equip"), Icons.Check));

    /// <summary>
    /// ControlsAnswerMouseFingersKeysAndGamepad depends on details here: the switch "Always speak"
    /// starts off, Region lists Oceania right after Asia, and Name holds 16 characters.
    /// </summary>
    private static StackLayout Settings() => Ui.Panel(Ui.Scroll(
        Ui.Section(Literal("Sound")),
        Ui.Setting(Literal("Music"), Ui.Slider().Do(slider => slider.Value = 0.7f)),
        Ui.Setting(Literal("Voice chat"), Ui.Switch().Do(toggle => toggle.IsOn = true)),
        Ui.Setting(Literal("Always speak"), Ui.Switch()),
        Ui.Section(Literal("Game")),
        Ui.Setting(Literal("Quality"), Ui.Stepper().Do(stepper => stepper.Value.Text = "High")),
        Ui.Setting(Literal("Region"), Ui.DropDown("Europe", "North America", "Asia", "Oceania")),
        Ui.Setting(Literal("Name"), Ui.TextField(maxLength: 16)),
        Ui.Row(Ui.Checkbox(Literal("Hide full")).Do(toggle => toggle.IsOn = true).Grow(), Ui.Checkbox(Literal("Hide locked")).Grow()),
        Ui.Well(Ui.EmptyNote(Icons.People, Literal("No friends online"))),
        Ui.Button(Literal("Reset"), Icons.Refresh)).Gap(6));

    /// <summary>
    /// Links a cell of the list to its widgets: the list sees it as an IListCell, and SetCell casts
    /// it back to get at Parts.
    /// </summary>
    private sealed class ThingCell(ItemCellParts parts) : Component, IListCell
    {
        public ItemCellParts Parts => parts;

        public int Index { get; set; }
    }

    /// <summary>
    /// Supplies 200 made-up items, more than the grid can show at once, so that its cells have to
    /// be used again while scrolling.
    /// </summary>
    private sealed class ThingSource : IListSource
    {
        public int GetItemCount() => 200;

        public void SetCell(IListCell cell, int index)
        {
            // Icon and colour follow from the index alone, so an item looks the same whenever it
            // scrolls back. Index 10 gives icon 3 (10 % 7), the fish, and colour 1 (100 / 3 = 33,
            // 33 % 4), rare.
            var parts = ((ThingCell)cell).Parts;
            (parts.Icon.Sprite, parts.Rarity.Color) = (Things[index % Things.Length], Rarities[index * index / 3 % Rarities.Length]);
            // Only each third item shows an amount: index 3 shows "4", index 4 shows nothing. The
            // empty text has to be written too, or a reused cell would keep its old number.
            parts.Amount.Text = index % 3 == 0 ? $"{index + 1}" : "";
            // Each mark is set to on or off on every call. If it were only switched on, the cell
            // that showed index 4 would still look selected when it is reused for another item.
            parts.Selected.Object.SetActive(index == 4);
            parts.Equipped.Object.SetActive(index == 1);
            parts.Checkmark.Object.SetActive(index == 1);
            parts.Inactive.Object.SetActive(index == 8);
            parts.Lock.Object.SetActive(index == 8);
        }
    }
}
