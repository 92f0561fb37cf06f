using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>The game from the player's own eyes, with two physics hands.</summary>
internal sealed class VrFrontEnd : FrontEnd
{
    public static readonly VrFrontEnd Instance = new();

    public override string Family => "vr";

    public override ApplicationSettingsData Settings { get; } = BuildSettings.For("Vr", TargetPlatform.OculusQuest, "VR");

    public override UserGameSettingsDefaultValues UserDefaults { get; } = new()
    {
        LimitFpsAsDefault = false, WeaponHolster = true, PlayerModel = true, SmoothRotationSensitivity = 120,
    };

    /// <summary>Texts that hang in the world would show through, as nothing keeps them away from the visor.</summary>
    public override float PlateOpacity => 0.95f;

    /// <summary>The player has to find and to aim at each of them.</summary>
    public override float WaveSize => 0.6f;

    public override List<ExtraBinding> Bindings => VrControls.Bindings;

    public override IEnumerable<SceneDefinition> GameScenes => [Flotsam.Define(IslandDressing)];

    public override Fittings Fittings { get; } = new VrFittings();

    private SceneName IslandDressing => PlatformScenes.NameOf(Graphics);

    public override void Prepare() => PracticeYard.LayOut();

    public override void Boot(SceneDraft scene)
    {
        scene.Add(new XRApplicationsSetup());
        XrManagers.Add(scene);
        QuietRoom.Add(scene);
        scene.Add(new PLMInputModule());

        // The player acts by hand. Keys are for what a hand may also do with them.
        scene.Find<InputController>().ControllsActions.asset["Player"].MasksUngrouped = true;
    }

    public override void Menu(SceneDraft scene)
    {
        scene.Add(new DetectWhichHandPLMInputModule());
        HudPlaces.AddVisor(scene);
    }

    public override void Map(SceneDraft scene, BuiltIsland island)
    {
        // The choices over a merchant's head are also made from the other end of the counter.
        scene.Add(new DetectWhichHandPLMInputModule { MaxDistance = 4.5f });
        HeadsetCamera.Add(scene);
        HudPlaces.AddVisor(scene);
        HudPlaces.AddBlackout(scene);
        HeldGuns.AddBullets(scene);
        PracticeYard.Add(scene);
        WashMirror.Add(scene);
        scene.Add(new PLMSetAllRBInterpolate());
    }

    public override void Link(SceneDraft scene)
    {
        if (scene.Name == SceneName.MainMenu)
        {
            MenuVisitor.Add(scene);
        }
        else if (scene.IsMap)
        {
            HandedItems.AddToBackpack(scene);
            HandedChat.Add(scene);
            RoomKeeping.Add(scene);
        }

        HandledThings.MeetPeople(scene);
        foreach (var numbers in scene.FindAll<InfoParticlesController>())
            numbers.Object.Add(new SizeInView());
    }

    /// <summary>What lies about is not used, but taken hold of.</summary>
    public override Sprite PictureOf(ButtonContext control) => control == ButtonContext.PickUp ? Icons.Hand : base.PictureOf(control);

    public override void AddGameSceneLoader(SceneDraft scene) =>
        scene.Add(new DefaultGameSceneLoader { defaultScene = IslandDressing, TutorialScene = Flotsam.Name });

    public override void AddHud(SceneDraft scene) => VrHud.Add(scene);

    public override void AddTutorial(SceneDraft scene) => new HandTutorial(scene).Build();

    public override ControlSettings ControlSettings() => VrControls.Build();

    public override List<ScreenEffectBase> AddScreenEffects(SceneObject root) => ViewEffects.Add(root);

    public override void Player(PlayerDraft player) => VrPlayerFrame.Add(player);

    public override void LinkPlayer(PlayerDraft player) => VrPlayerFrame.Link(player);

    public override PopupWindowsManager NewPopups() => new VRPopupWindowsManager();

    public override void AddWindows(SceneDraft scene) => scene.Add(new VRUIWindowsController
    {
        closeButton = scene.Add(new VRInteractButton { Interact = ActionReference.Global("CloseCurrentWindow") }),
    });

    public override void PlaceWindow(UiCanvas canvas) => WindowBoard.Place(canvas);

    public override UiRect? LoadingBackdrop() => null;

    public override void AddLoadingPopup(SceneDraft scene) => QuietRoom.AddPopup(scene.Child("LoadingPopup"));

    /// <summary>To the side, below the quest. In the middle are the faces and the names of those whom the player meets.</summary>
    public override T DockAtTop<T>(T news, float margin) =>
        news.MaxWidth(Notifications.AnnouncementWidth).Docked(Dock.TopRight, 0).Shifted(0, -(VrHud.TrackerHeight + margin));

    public override Slider NewSlider() => new SliderVR();

    public override Button NewUseButton(ItemInteractionView view) => HandedItems.UseButton(view);

    public override void AddToField(TextField field) => WindowBoard.AddKeyboard(field);

    public override Image Backdrop()
    {
        var surface = base.Backdrop();
        surface.CornerRadius = WindowBoard.CornerRadius;
        return surface;
    }

    /// <summary>Fades out towards the edges of the board, which would hang in the air as a square.</summary>
    public override Image Scrim() => new() { Color = Theme.Scrim, CatchesPointer = true, CornerRadius = 300, Softness = 220 };

    /// <summary>Nobody sees themselves sit there, so it need not keep to the side.</summary>
    public override void PlaceBesideFire(CampfireViewController window) => window.Width(560).Height(560).Docked(Dock.Center);

    public override void PlaceHud(UiCanvas canvas) => HudPlaces.HangOnVisor(canvas);

    public override void PlaceVeil(UiCanvas canvas) => HudPlaces.HangBeforeEyes(canvas);

    public override void HoldOverThings(SceneObject layer, int order, params Component?[] widgets) => UiRect.Of(layer).Holding(widgets);

    public override GUIPositionController HangOverThings(SceneObject widget) => HudPlaces.HangOverThings(widget);

    /// <summary>Nobody sees what is over their own head, so it stays on the visor.</summary>
    public override GUIPositionController HangOverPlayer(SceneObject widget, float height) => widget.Add(new NullIGUIPositionController());

    public override void AddPins(SceneDraft scene) => VrPins.Add(scene);

    public override void AddUnitPanels(SceneObject root) => UnitPanels.Add(root, new UnitInfoViewManagerVr(), metresPerUnit: 0.0055f);
}
