using Verdane.Game.TopDown;

namespace Verdane.Content.FrontEnds.TopDown;

/// <summary>The HUD of a screen on a desk, which a mouse clicks in the corners while keys do the rest.</summary>
internal sealed class DeskHud : HudArrangement
{
    public override float TalkWidth => 530;

    public override Vector2 TalkPlace => new(0, 24);

    public override float LevelUpHeight => 138;

    public override float HintHeight => 120;

    public override float MapSize => 190;

    public override float ShortcutSize => Theme.ControlHeight;

    public override Axis ShortcutAxis => Axis.Vertical;

    public override float KeyRoom => 31;

    public override float ReadoutPicture => 48;

    public override Image Key(ButtonContext control, float size = 20) =>
        Ui.Icon(Icons.KeyCap, size).As(out var cap).Do(picture => picture.Shadow = 1)
            .With(new ControllerButtonImage { image = cap, button = control });

    public override StackLayout MapCorner(StackLayout shortcuts, UiRect map, StackLayout tracker) =>
        Ui.Column(Ui.Row(shortcuts, map).Gap(8), tracker).Gap(8).Across(Align.End);

    /// <summary>Below what the keys do with it.</summary>
    public override StackLayout HeldItemCorner(StackLayout readout, Label amount, UiRect controls) =>
        Ui.Column(ControlHints.Build(), readout).Across(Align.End).Docked(Dock.BottomRight);

    /// <summary>Has clicks go through it, as they are meant for whoever attacks.</summary>
    public override void AddToClickable(SceneObject part) => part.Add(new ClicksInFights { group = part.Add(new UiGroup()) });

    public override void AddToWheel(SceneObject wheel, ItemWheelViewController view, MinMax<float> reach) =>
        view.hoverInput = wheel.Add(new MouseButtonsItemWheelInput
        {
            angleSelector = wheel.Add(new MouseItemsWheelAngleSelector { distanceFromCenter = reach }),
        });

    /// <summary>Completes it once the menu is there too.</summary>
    public static void Link(SceneDraft scene)
    {
        var hud = scene.Find<HUDManager>();
        hud.Object.Add(new CursorReturn());

        // Neither the keys nor what friends write could be read if a mark of the world lay behind them.
        var chat = scene.Find<RelayChatUI>();
        hud.crowdedParts.AddRange([UiRect.Of(scene.Find<TopDownControlHints>().Object), chat.newsPlate.Rect, chat.scrollRect.Rect]);

        // The readout under an open wheel needs the same place.
        var talk = hud.dialogueDisplayer.GetInParents<UiCanvas>()!.Object;
        talk.Add(new YieldingGroup { group = talk.Add(new UiGroup()), isPlaceTaken = () => HUDManager.Instance.IsWheelOpened });

        // Whoever aims means to shoot.
        scene.Find<MobileGUIManager>().GameHudCanvas.LetsThroughWhile = () => CameraController.IsZooming;
        AddToMenu(scene.Find<MenuFrame>(), scene.Find<GUIPanelsController>(), scene.Find<BonusWindowController>());
    }

    /// <summary>What a mouse clicks in the corners, and a gamepad cannot.</summary>
    private static void AddToMenu(MenuFrame menu, GUIPanelsController panels, BonusWindowController bonus)
    {
        QuestPanels.AddToMenu(menu, panels);
        var offer = menu.AddOffer("Bonus_Offer", Icons.Gift).OnClick(() => bonus.OpenBonusWindow(true)).Hidden().Object;
        bonus.OnSetupBonusWindow += () => offer.SetActive(true);
        bonus.OnBonusActivatedEvent += () => offer.SetActive(false);
        bonus.OnSkipBonusButtonPressed += () => offer.SetActive(false);
    }
}
