using Verdane.Game.TopDown;

namespace Verdane.Content.FrontEnds.TopDown;

/// <summary>The game seen from above, with an automatic aim. What PC and phone share.</summary>
internal abstract class TopDownFrontEnd : FrontEnd
{
    public sealed override string Family => "top-down";

    public sealed override bool LiftsRoofs => true;

    public sealed override Fittings Fittings { get; } = new TopDownFittings();

    public override ScreenFittings Screens { get; } = new TopDownScreenFittings();

    protected abstract HudArrangement Hud { get; }

    public override void Prepare() => _ = PlayerGraphs.Standard;

    public override void Boot(SceneDraft scene)
    {
        scene.Add(new TopDownApplicationSetup());

        // Not in a headset, where a hand's beam would end at what hangs on its player's own belt.
        Pointers.ColliderLayers = LayersConverter.GetLayerMask(LayerType.Item, LayerType.Interactable);
    }

    public override void Map(SceneDraft scene, BuiltIsland island)
    {
        CameraRig.Add(scene);
        TopDownHud.Add(scene, Hud);
        foreach (var house in island.Houses)
        {
            var visits = house.Root.AddPlayerZone(house.Interior);
            visits.Object.Add(new TopDownRoofController
            {
                roof = house.Roof.Object, shelter = house.Root.Require<Shelter>(), triggerEvents = visits,
            });
        }
    }

    public override void Link(SceneDraft scene)
    {
        if (!scene.IsMap)
            return;

        MiniMap.Fill(scene.Find<MobileGUIManager>().minimap);

        // Nobody could read these if a mark of the world lay over them. It goes on beside the fire's window.
        var (hud, chat) = (scene.Find<HUDManager>(), scene.Find<ChatInGamePanel>());
        SceneObject[] parts =
        [
            hud.dialogueDisplayer.dialoguePanel,
            chat.chatInputPanel,
            chat.chatOutput.canvasGroup.Object,
            scene.Find<TopDownWeaponUIController>().Object,
            scene.Find<TopDownTreasureHintUIController>().Object,
            scene.Find<CampfireViewController>().Object,
        ];
        hud.crowdedParts.AddRange(parts.Select(UiRect.Of));
        var birds = scene.Find<BirdsFlockAbovePlayerController>();
        foreach (var roof in scene.FindAll<TopDownRoofController>())
        {
            roof.triggerEvents.OnTriggerEnterEvent.Wire(() => birds.KeepAway(true));
            roof.triggerEvents.OnTriggerExitEvent.Wire(() => birds.KeepAway(false));
        }
    }

    public override void AddHud(SceneDraft scene) => new GameHud(scene, Hud).Build();

    public override ControlSettings ControlSettings() => TopDownControls.Build(hasKeys: !HasTouchScreen);

    public override List<ScreenEffectBase> AddScreenEffects(SceneObject root) =>
        [ScreenEffects.AddBlood(root.Child("Blood")), ScreenEffects.AddJourneyFade(root.Child("TeleportFade"), new TopDownTeleportFadeOut())];

    /// <summary>A unit is as large as one of the screen, at the camera's distance, which hardly changes.</summary>
    public override void AddUnitPanels(SceneObject root) => UnitPanels.Add(
        root,
        new UnitInfoViewManagerTD { distanceForMaxScale = 10, distanceForMinScale = 25, maxSizeScale = 1, minSizeScale = 0.9f },
        metresPerUnit: 0.018f * UiCanvas.DesignSize.Y / Screens.LeastCanvas.Y);

    public override void Player(PlayerDraft player) => PlayerFrame.Add(player, AddSprint(player.Root));

    public override void LinkPlayer(PlayerDraft player) => new PlayerParts(player).AddAll();

    protected virtual TopDownSprintController AddSprint(SceneObject player) => player.Add(new TopDownSprintController());
}
