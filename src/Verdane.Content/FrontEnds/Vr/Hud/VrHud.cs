using Verdane.Game.VrPlayer;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>The shared widgets of the HUD, on the visor and over things in the world.</summary>
internal static class VrHud
{
    public const float TrackerHeight = 56;

    private const float HintDistance = 3;
    private const float VitalsHeight = 146;
    private const float TrackerWidth = 240;

    /// <summary>Below the card that tells how a quest ended, just when the next one is to be looked for, and below the news.</summary>
    private const float TurnHeight = -145;

    /// <summary>Beside the purse, in the last row of the vitals.</summary>
    private static readonly Vector2 BonusPlace = new(245, -76);

    public static void Add(SceneDraft scene)
    {
        var root = scene.Child("Hud");

        // Pointing takes time, of which the countdown leaves little.
        var panels = root.Add(new GUIPanelsController { timeToShowDeathPanel = 0 });
        var hud = root.Add(new VRHUDManager { panels = panels });

        scene.FrontEnd.Screens.HoldOverThings(
            root.Child("OverWorld"), HudOrders.OverWorld, ItemPanels.Layer(), NpcWidgets.Badge().Into(out hud.npcBadgeController));
        var menu = scene.Find<MenuFrame>();
        var (map, names) = (PocketMap.Add(root.Child("PocketMap")), UiRect.Of(hud.npcBadgeController.nameBadge));

        // It would drive the vitals out of their corner just when they are needed, and most levels are gained beside somebody.
        var levelUp = Vitals.LevelUp().Floating().Shifted(0, 250);
        names.Object.Add(new YieldingGroup
        {
            group = names.Object.Add(new UiGroup()), isPlaceTaken = () => CloseQuarters.IsThreatened || levelUp.Object.IsActive,
        });
        var corners = root.Child("Corners");
        corners.Hud(
            HudOrders.Corners,
            Pane(Vitals.Build(out hud.statsDisplay).Docked(Dock.TopLeft, 0), map, names),
            Pane(MenuNews(menu).Docked(Dock.TopRight, 0).Shifted(-TrackerWidth - 12, -4), map, names),
            Pane(Bonus(root.Child("BonusOffer"), menu).Docked(Dock.TopLeft, 0).Shifted(BonusPlace.X, BonusPlace.Y), map, names),
            Pane(QuestTracker.Build(hasButtons: false).Docked(Dock.TopRight, 0), map, names),
            levelUp,
            ProgressBars.Build().Into(out hud.progressIndicatorController),
            CampfireWindow.RestTimer().Docked(Dock.TopLeft, 0).Shifted(0, -VitalsHeight).Hidden().As(out var restTimer),
            Hint(hud),
            Turn(Icons.ArrowLeft).Docked(Dock.Left, 0).Shifted(0, TurnHeight).Hidden().As(out var left),
            Turn(Icons.ArrowRight).Docked(Dock.Right, 0).Shifted(0, TurnHeight).Hidden().As(out var right));
        var turn = corners.Add(new TurnSign { left = left.Object, right = right.Object });
        corners.Add(new DisplaySettingSwitch(UserInterfaceDisplaySettings.PathIndicator, isWanted => turn.Enabled = isWanted));
        root.Child("Talk").Hud(HudOrders.Dialogue, NpcWidgets.Dialogue(530).Into(out hud.dialogueDisplayer).Docked(Dock.Bottom, 44));

        hud.crosshair = AddCrosshair(root.Child("Sight"));
        AddSpeakingIcon(root.Child("Speaking"));
        AddStandingHint(root.Child("Hints"));
        hud.wheels = HandWheels.Add(root.Child("Wheels"));
        DeathScreens.Add(root.Child("Death"), panels);
        panels.questPanel = QuestPanels.Tabs(root.Child("QuestPanel"), Badges.On(QuestPanels.AddToMenu(menu, panels), menu.Badge));

        // Below the vitals, and clear of the face of whoever speaks.
        var below = root.Child("BelowVitals");
        panels.questCompletionPanel = QuestPanels.Completion(below.Child("QuestCompletion"), Dock.TopLeft, new(0, -VitalsHeight), width: 320);
        corners.Add(new InteractionGameObjectSwitcher
        {
            interactionToInvoke = InteractableWindowType.Campfire,
            objectToShowWithInteraction = restTimer.Object,
            objectToHideWithInteraction = below,
        });
    }

    private static StackLayout Turn(Sprite arrow) => Ui.Plate(Ui.Icon(arrow, 34).Colored(Theme.Gold));

    private static StackLayout Pane(StackLayout widget, params UiRect[] readables) =>
        widget.Group(out var group).With(new VisorPane { group = group, area = widget.Rect, readables = [.. readables] });

    /// <summary>Shown for as long as something in the menu waits to be seen.</summary>
    private static StackLayout MenuNews(MenuFrame menu)
    {
        var sign = Ui.Plate(Ui.Icon(Icons.Menu, 20), Ui.Strong().Hidden().As(out var count)).Named("MenuNews").Pad(7, 5)
            .Holding(Ui.Circle(Theme.Accent, 10).Docked(Dock.TopRight, -2)).Hidden();
        menu.Badge = sign.Object.Add(new NotificationNode { notificationDot = sign.Object.Add(new NotificationViewDot { nodeText = count }) });
        return sign;
    }

    private static StackLayout Bonus(SceneObject root, MenuFrame menu)
    {
        var offer = menu.AddOffer("Bonus_Offer", Icons.Gift);
        var taken = BonusOffer.Build(root, offer);
        var (bonus, news) = (root.Require<BonusWindowController>(), Badges.On(offer, menu.Badge));
        bonus.OnSetupBonusWindow += () => news.SetNotification(1);
        bonus.OnBonusActivatedEvent += news.ClaimAll;
        bonus.OnSkipBonusButtonPressed += news.ClaimAll;
        return taken;
    }

    /// <summary>A ring where the held gun points, which is crossed when it hits.</summary>
    private static VRCrosshairController AddCrosshair(SceneObject root)
    {
        var crosshair = root.Child("Crosshair").Inactive();
        var graphic = crosshair.Child("Graphic");
        graphic.Child("Ring").WorldPanel(0.0105f, Ui.Layers(
            Ui.Frame(Color.White.WithAlpha(0.8f), 2).Rounded(),
            Ui.Circle(Color.White, 4).Centered(),
            Ui.Icon(Icons.Close, 34).Colored(Theme.Danger).Floating().Hidden().As(out var hit)).Sized(22)).ShowsThroughWalls = true;
        var controller = crosshair.Add(new VRCrosshairController
        {
            targetGraphic = graphic.Transform, hitMark = hit.Object, isEnabledByDefault = true, hitMarkTimeOnScreen = 0.25f,
            layers = CollisionLayers.Shootable,
        });
        crosshair.Add(new CrosshairDisabler { crosshair = controller });
        root.Add(new HeldGunSight { crosshair = controller });
        return controller;
    }

    private static void AddSpeakingIcon(SceneObject root)
    {
        var voice = new VoiceChatIndicator { distanceInFrontPlayer = 1.2f, yPositionOffset = -0.4f };
        root.WorldPanel(0.0016f, Ui.SpeakingIcon(voice)).FacesCamera = true;
        root.Add(voice);
    }

    /// <summary>What the nearest thing offers.</summary>
    private static StackLayout Hint(VRHUDManager hud)
    {
        var plate = HintPlate(out var text).Docked(Dock.Bottom, 0).Group(out hud.hint).Hidden();
        hud.VRControlsController = hud.Object.Add(new VRUIControlsManager
        {
            interactUIText = plate.Object, interactUITextController = AddWords(plate.Object, text),
        });
        return plate;
    }

    /// <summary>Adds the hint that hangs over a thing whose window will open there.</summary>
    private static void AddStandingHint(SceneObject root)
    {
        var hint = root.Child("Hint").Inactive();
        hint.Add(new SizeInView { fullSizeDistance = HintDistance });
        var canvas = hint.Child("Panel").WorldPanel(0.0014f * HintDistance, HintPlate(out var text));
        (canvas.FacesCamera, canvas.ShowsThroughWalls, canvas.TakesFocus) = (true, true, false);
        root.Add(new InteractionsUIController { uiInteractionTextController = AddWords(hint, text) });
    }

    private static StackLayout HintPlate(out Label text) =>
        Ui.Plate(Ui.Row(Ui.Prompt("Hud_Control", ButtonContext.Interact), Ui.Strong().As(out text)));

    private static UIInteractionTextController AddWords(SceneObject hint, Label text) => hint.Add(new UIInteractionTextController
    {
        interactionUI = text,
        interactionTextSuffixesKeys =
        [
            .. Enum.GetValues<InteractionType>().Select(type => new UIInteractionTextController.InteractionTextByType(KeyOf(type), type)),
        ],
    });

    /// <summary>The text for what a hand could do. It also names what the hand would open, as nothing else does.</summary>
    private static string KeyOf(InteractionType type) =>
        type is InteractionType.Chest or InteractionType.Stash or InteractionType.Safe ? $"Headset_Open{type}" : $"Hud_Interact_{type}";
}
