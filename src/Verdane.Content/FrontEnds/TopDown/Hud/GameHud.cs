/*
 * Assembles the HUD under one root object, which carries the GUIPanelsController, the
 * MobileGUIManager and the TopDownHUDManager. Build creates these three first, since the layers
 * made after them write their parts into their fields. AddCorners fills the edges of the screen
 * with what the smaller builders return, and the HudArrangement decides sizes, places and extras
 * such as keys. The managers are the shared state, so the order of the steps in Build matters.
 */
using Verdane.Game.TopDown;

namespace Verdane.Content.FrontEnds.TopDown;

/// <summary>Puts the HUD together, from the effects at the back to the panels in front.</summary>
internal sealed class GameHud(SceneDraft scene, HudArrangement arrangement)
{
    /// <summary>
    /// Names the shortcut's object in Shortcuts, as MapButton names the holder of the small map,
    /// which is a button as a whole.
    /// </summary>
    public const string InventoryButton = "OpenInventory";
    public const string MapButton = "OpenMap";

    private const float Margin = 16;

    /// <summary>
    /// The scene must already hold the MenuFrame, because its Manager is used here at once and its
    /// Badge is set in Shortcuts.
    /// </summary>
    public void Build()
    {
        var root = scene.Child("Hud");
        var panels = root.Add(new GUIPanelsController());
        var gui = root.Add(new MobileGUIManager { mobileControlsController = scene.Find<MobileControlsController>() });
        var hud = root.Add(new TopDownHUDManager { controls = gui, gui = gui, panels = panels });
        // The menu's Instance is looked up when the event is raised, so it need not exist while
        // the HUD is being built.
        gui.OnShowMainMenuInGame.Wire(() => MainMenuManager.Instance.ShowMenu(true));

        // The menu's page covers the world, which need not be drawn meanwhile.
        scene.Find<MenuFrame>().Manager.OnMenuShow += isShown => LightManager.Instance.SetLight(!isShown);
        hud.OnWheelOpened += gui.SetControlsToWeaponType;

        // Markers and labels get a group each, so that they can yield to the level announcement
        // further down. The progress bars share the layer but do not yield.
        root.Child("OverWorld").Hud(
            HudOrders.OverWorld,
            QuestTracker.PathMarkers().Group(out var marks),
            ItemPanels.Layer().Group(out var labels),
            ProgressBars.Build().Into(out hud.progressIndicatorController));

        // This has to come before anything is added to hud.crowdedParts, because AddCorners
        // assigns a new list to it. The object it returns is the one whose active state the
        // yielding groups watch.
        var levelUp = AddCorners(root, hud, gui, panels);
        var npcMenu = root.Child("NpcMenu");
        npcMenu.Hud(HudOrders.NpcMenu, NpcWidgets.Badge().Into(out hud.npcBadgeController)).TakesFocus = true;

        // Most levels are gained beside somebody whose name would cover the number, as would the sign of where to go next.
        foreach (var group in (ReadOnlySpan<UiGroup>)[labels, marks, npcMenu.Add(new UiGroup())])
            group.Object.Add(new YieldingGroup { group = group, isPlaceTaken = () => levelUp.IsActive });

        // What is being said, and how a quest ended, stays below the player's feet.
        var (width, place) = (arrangement.TalkWidth, arrangement.TalkPlace);
        // The quest completion panel gets the same width and place: 530 and (0, 24) with DeskHud,
        // 500 and (23, 8) with ThumbHud.
        root.Child("Talk").Hud(
            HudOrders.Dialogue,
            NpcWidgets.Dialogue(width).Into(out hud.dialogueDisplayer).Docked(Dock.Bottom, 0).Shifted(place.X, place.Y));

        gui.itemInfo = ScreenWheels.Add(root.Child("Wheels"), arrangement);
        DeathScreens.Add(root.Child("Death"), panels);
        panels.questCompletionPanel = QuestPanels.Completion(root.Child("QuestCompletion"), Dock.Bottom, place, width);
        hud.crowdedParts.Add(UiRect.Of(panels.questCompletionPanel.Object));
    }

    /// <summary>Adds what stands along the edges and around the player, and gives the announcement of a new level.</summary>
    private SceneObject AddCorners(SceneObject root, TopDownHUDManager hud, MobileGUIManager gui, GUIPanelsController panels)
    {
        var voice = new VoiceChatIndicator();
        var (shortcuts, tracker) = (Shortcuts(gui, panels), QuestTracker.Build());
        // An arrangement without keys, such as ThumbHud, returns null here. The docking is then
        // skipped and the map is built without a key.
        var map = MiniMapHolder(gui).Holding(arrangement.Key(ButtonContext.OpenMap)?.Docked(Dock.BottomRight, 8));
        var (corners, offers) = (root.Child("Corners"), root.Child("BonusOffer"));
        // Floating parts are shifted from the middle of the screen, with positive numbers going
        // up: DeskHud announces a level 138 above it, while the loot preview lies 110 below.
        corners.Hud(
            HudOrders.Corners,
            Ui.Column(Vitals.Build(out gui.statsDisplay), Bonus(offers).As(out var bonus))
                .Across(Align.Start).Docked(Dock.TopLeft, Margin).As(out var vitals),
            arrangement.MapCorner(shortcuts, map, tracker).Docked(Dock.TopRight, Margin),
            LootPreview(gui).Floating().Shifted(0, -110),
            Vitals.LevelUp().Floating().Shifted(0, arrangement.LevelUpHeight).As(out var levelUp),
            Ui.SpeakingIcon(voice).With(voice).Docked(Dock.Bottom, Margin),
            CampfireWindow.RestTimer().Floating().Shifted(0, -80).Hidden().As(out var restTimer),
            Crosshair.Build().Into(out gui.crosshair));
        arrangement.AddToClickable(bonus.Object);
        // DeskHud.Link later sets a condition on this group, so it has to be assigned by then.
        gui.GameHudCanvas = corners.Add(new UiGroup());
        hud.crowdedParts = [vitals.Rect, map, shortcuts.Rect];
        // Takes the tracker's children as they are now. A part added to the tracker later would
        // not be in the list.
        foreach (var part in tracker.Object.Children)
            hud.crowdedParts.Add(UiRect.Of(part));
        corners.Add(new PlayerOutline { color = Theme.Info, wallLayers = CollisionLayers.Scenery });
        corners.Add(new InteractionGameObjectSwitcher
        {
            interactionToInvoke = InteractableWindowType.Campfire,
            objectToShowWithInteraction = restTimer.Object,
            objectToHideWithInteraction = bonus.Object,
        });
        return levelUp.Object;
    }

    private static StackLayout Bonus(SceneObject root)
    {
        // One button serves twice: it stands in the corner's column, and BonusOffer.Build receives
        // it together with the separate object for the offer.
        var offer = BonusOffer.CornerButton();
        return Ui.Column(offer, BonusOffer.Build(root, offer)).Gap(6).Across(Align.Start);
    }

    /// <summary>
    /// Besides returning the buttons, this adds the entrance for daily quests and sets the menu's
    /// badge and the quest panel, so it should run once for each HUD.
    /// </summary>
    private StackLayout Shortcuts(MobileGUIManager gui, GUIPanelsController panels)
    {
        var buttons = Ui.Column(
            Shortcut("OpenMenu", Icons.Menu, "Settings_Key_Menu", gui.ShowMainMenuInGame)
                .Holding(arrangement.Key(ButtonContext.OpenMenu, 26)?.Docked(Dock.Left, -31)).As(out var menu),
            Shortcut(InventoryButton, Icons.Backpack, "Menu_Inventory", () => MainMenuManagerBase.OpenView(MenuViewType.Inventory))
                .Holding(arrangement.Key(ButtonContext.OpenInventory)?.Docked(Dock.Left, -25)),
            Shortcut("OpenPlayers", Icons.People, "Menu_Scoreboard", gui.ShowPlayerListWindow),
            Shortcut("OpenDailyQuests", Icons.Calendar, "Hud_DailyQuests", gui.Object.Add(new QuestButtonManager()).ShowQuestPanel)
                .As(out var dailies));

        // It comes at a later level, and should not move the others then. A row ends at the map, so it grows to the left.
        panels.Object.Add(new DailyQuestsEntrance { button = dailies.Object });
        // The dailies are built last. In a horizontal row they move to the front, giving dailies,
        // menu, inventory, players, so the other three keep their places beside the map when the
        // first appears. A vertical column leaves them at the end.
        if (arrangement.ShortcutAxis == Axis.Horizontal)
            dailies.Object.SiblingIndex = 0;
        scene.Find<MenuFrame>().Badge = Badges.Plain(menu);
        panels.questPanel = QuestPanels.Tabs(gui.Object.Child("QuestPanel"), Badges.On(dailies, null));
        // This is a second handler on the button, which already opens the quest panel, and it
        // chooses the tab. It reads panels.questPanel, so the line above must come first.
        dailies.OnClick(panels.questPanel.Require<QuestsTabsController>().EnableDailyQuestTab);

        // The keys hang beside the buttons, where nothing in the world may cover them either.
        buttons.Axis = arrangement.ShortcutAxis;
        // DeskHud's KeyRoom of 31 matches the offset of -31 at which the menu's key hangs, the
        // farthest of them. Change both together.
        return buttons.Named("Shortcuts").Along(Align.Start).Pad(new Edges(arrangement.KeyRoom, 0, 0, 0));

        Button Shortcut(string name, Sprite icon, string tip, Action action) =>
            Ui.HudButton(icon, arrangement.ShortcutSize).Named(name).Tooltip(tip).OnClick(action);
    }

    private static LayerLayout LootPreview(MobileGUIManager gui)
    {
        // Arguments are evaluated from left to right, so gui.lootDescription is set before
        // InteractPrompt reads it. Swapping the two would pass on a label that is not there yet.
        var plate = Ui.Plate(Ui.Row(
            Ui.Icon(ItemIcons.Of(TreasureModels.LootBag), 34),
            Ui.Column(
                Ui.Strong().MaxWidth(420).As(out gui.lootDescription),
                Ui.InteractPrompt(InteractionType.PickUp, gui.lootDescription))
                .Gap(0).Along(Align.Center)).Gap(8)).Pad(new Edges(8, 5, 12, 5)).Do(FrontEnd.Current.Screens.AddToInteractLabel).Hidden();
        // Visibility is split in two: LootPreviewPlate gets the plate, which starts hidden, and
        // OutbidPromptHider gets the group around it, so the two do not overrule each other.
        return Ui.Layers(plate).Named("LootPreview").Group(out var group)
            .With(new LootPreviewPlate { plate = plate.Object })
            .With(new OutbidPromptHider { prompt = group, isForLoot = true });
    }

    private UiRect MiniMapHolder(MobileGUIManager gui)
    {
        var clock = Ui.Strong().TextSize(Theme.SmallText);
        var holder = Ui.Area(
            Ui.Area().Named("MiniMap").Floating().As(out var map),
            Ui.Frame(Color.White, 3).Rounded(MiniMap.CornerRadius).As(out var frame),

            // Small enough to stay clear of the arrows that go round the map's edge.
            Ui.Row(clock.With(new GameTimeUI { timeLabel = clock }))
                .Named("Clock").Pad(7, 1).Filled(Theme.Plate).Rounded().Docked(Dock.BottomLeft, 4));
        // The manager gets just the inner area, so the frame and the clock remain outside what it
        // treats as the map.
        gui.minimap = map.Object;
        // The whole holder is the button. Its frame has an alpha of 0 in the first of the two
        // colours, so it cannot be seen then.
        holder.Object.Add(new Button()).OnClick(gui.ShowMap)
            .AddLook(frame, new StateColors(Color.White.WithAlpha(0), Theme.Text.WithAlpha(0.6f)));
        arrangement.AddToClickable(holder.Object);
        return holder.Named(MapButton).Sized(arrangement.MapSize);
    }
}
