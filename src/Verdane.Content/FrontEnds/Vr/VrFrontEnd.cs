/*
 * Answers for the headset what the shared game asks of its front end: settings, controls,
 * fittings, scenes, texts and tutorials. The work itself lies mainly in helpers, one for each
 * concern. Boot, Menu and Map add parts to a scene according to its kind, while Link looks up what
 * is already there and joins things to it.
 */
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
        ExchangeOwn = static (settings, store) => settings.ExchangeHeadset(store),
        LimitFpsAsDefault = false, WeaponHolster = true, PlayerModel = true, SmoothRotationSensitivity = 120,
    };

    /// <summary>Smaller waves, as the player has to find each enemy and to aim at it.</summary>
    public override float WaveSize => 0.6f;

    public override List<ExtraBinding> Bindings => VrControls.Bindings;

    public override IEnumerable<SceneDefinition> GameScenes => [Flotsam.Define(IslandDressing)];

    public override Fittings Fittings { get; } = new VrFittings();

    public override ScreenFittings Screens { get; } = new VrScreenFittings();

    /// <summary>
    /// Worked out at each read, so it follows Graphics as it stands then. GameScenes and
    /// AddGameSceneLoader both use it: if they differed, the flotsam would be laid over another
    /// island than the one the loader takes as its default.
    /// </summary>
    private SceneName IslandDressing => PlatformScenes.NameOf(Graphics);

    public override void Prepare() => PracticeYard.LayOut();

    /// <summary>
    /// Needs a scene that already has its PlayerRecord and an InputController, as both are used
    /// here and not made.
    /// </summary>
    public override void Boot(SceneDraft scene)
    {
        scene.Add(new XRApplicationsSetup());
        XrManagers.Add(scene);
        QuietRoom.Add(scene);
        scene.Add(new PLMInputModule());
        scene.PlayerRecord.Add(new SlotsAutoEquipController { itemsCollection = GameItems.Catalogue });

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

    /// <summary>
    /// Has to come after the scene's things are added, as it finds them by type: an
    /// InfoParticlesController added later would get no SizeInView. The main menu and the maps get
    /// parts of their own, and other scenes only what follows the branch.
    /// </summary>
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

    public override BaseTutorialData NestGuide => PopupTutorials.NestsByHand;

    public override BaseTutorialData FishingGuide => PopupTutorials.FishingByHand;

    /// <summary>Promises something else of climbing: hands have to learn it at all, and let go when out of breath.</summary>
    public override string TextOf(PlayerSkillEffectType effect) =>
        effect == PlayerSkillEffectType.Climbing ? "Headset_ClimbingEffect" : base.TextOf(effect);

    /// <summary>
    /// The tutorial scene brings in the island by itself once it has loaded, so the loader only
    /// needs its name.
    /// </summary>
    public override void AddGameSceneLoader(SceneDraft scene) =>
        scene.Add(new DefaultGameSceneLoader { defaultScene = IslandDressing, TutorialScene = Flotsam.Name });

    public override void AddHud(SceneDraft scene) => VrHud.Add(scene);

    /// <summary>
    /// HandTutorial looks up views while it is made and built, so the windows have to be in the
    /// scene by now.
    /// </summary>
    public override void AddTutorial(SceneDraft scene) => new HandTutorial(scene).Build();

    public override ControlSettings ControlSettings() => VrControls.Build();

    public override List<ScreenEffectBase> AddScreenEffects(SceneObject root) => ViewEffects.Add(root);

    public override void Player(PlayerDraft player) => VrPlayerFrame.Add(player);

    public override void LinkPlayer(PlayerDraft player) => VrPlayerFrame.Link(player);

    public override void AddPins(SceneDraft scene) => VrPins.Add(scene);

    /// <summary>
    /// At this scale a panel 200 units wide measures 1.1 metres.
    /// </summary>
    public override void AddUnitPanels(SceneObject root) => UnitPanels.Add(root, new UnitInfoViewManagerVr(), metresPerUnit: 0.0055f);
}
