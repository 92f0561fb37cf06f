/*
 * Sets up saving, the network connection and the lobby at boot, and the shared network objects of
 * each map. It runs ahead of most areas because they build on it: PlayerRecord is the object of
 * the save manager added here, and the player list popup needs the controller added in Map. The
 * network templates come from every area, by way of GameAreas, together with a version made from
 * the code and the kind of build.
 */
namespace Verdane.Content.Scenes;

/// <summary>Saves and the network session.</summary>
internal sealed class SessionSetup : AreaSetup
{
    /// <summary>
    /// The pool's general amount. Three templates have their own: the player 1, the item container
    /// 16 and the basic zombie CommonZombies.
    /// </summary>
    private const int CopiesPerTemplate = 2;

    /// <summary>How many are made ahead: they come in hordes, and each that has to be made then holds up the frame.</summary>
    private const int CommonZombies = 24;

    /// <summary>
    /// The container is shared: ItemsSetup drops items in it, and the pool below makes it ahead,
    /// yet it is listed only here.
    /// </summary>
    public override IEnumerable<Template> NetTemplates() => [SharedObjects.ItemContainer];

    public override void Boot(SceneDraft scene)
    {
        // The settings are filled before the connection and the lobby are added, so that both find
        // the front end and the templates in place.
        NetSettings.FrontEnd = scene.FrontEnd.Family;
        NetSettings.Templates = new NetTemplates(GameAreas.NetTemplates(scene.FrontEnd)) { Version = VersionOf(scene.FrontEnd) };

        // The save manager keeps its object across scenes, and the notice with it.
        scene.Add(new UserSaveManager()).Object.Add(new SaveFailureNotice());
        scene.Add(new RelayNetworkConnection { isFromInit = true });
        scene.Add(new InternetConnectionStatus());

        // The lobby manager keeps this object across scenes, and with it the parts that are no singletons.
        var lobby = scene.Child("Lobby");
        // The parts inside the braces are added before the LobbyManager itself, which so starts
        // with all its references. The pool and the room settings get root objects of their own,
        // while the scene loader and the session list share the lobby's.
        lobby.Add(new LobbyManager
        {
            networkRegions = NetworkRegions.All,
            objPool = scene.Add(new NetworkPool
            {
                poolInitAmount = CopiesPerTemplate,
                poolAmountPerObjects =
                [
                    new(scene.FrontEnd.PlayerTemplate, 1), new(SharedObjects.ItemContainer, 16), new(EnemyTemplates.Basic, CommonZombies),
                ],
            }),
            roomSettingsController = scene.Add(new RoomSettingsController()),
            sceneLoader = lobby.Add(new SingleSceneNetworkSceneController { mapsList = GameMaps.All }),
            sessionsList = lobby.Add(new SessionListController { MapsData = GameMaps.All }),
        });
        lobby.Add(new PlayerCharacterChanger());
        lobby.Add(new PlayerCustomPropertiesController());
        lobby.Add(new NetworkStateCommunication());
    }

    public override void Map(SceneDraft scene, BuiltIsland island)
    {
        scene.Add(new PlayerListController());
        // The island is built before any area's Map runs, so clear ground can be looked for
        // already: two spots within 7 of the campfire, one chair on each.
        foreach (var spot in Island.ClearSpots(Places.Camp.Anchor(AnchorKind.Campfire).Position, radius: 7, count: 2))
            scene.Child(SharedObjects.PushableChair).At(spot);

        var effects = scene.Child("SharedEffects");
        effects.Add(new NetObject());
        // The synchronizer and the controller share one object with the NetObject, which is added
        // first. Each shared effect also gets a child for its sound, named after its tag: a tag of
        // Heal would give HealSound.
        effects.Add(new EffectsController
        {
            effectsSynchronizer = effects.Add(new EffectsSynchronizer
            {
                effects = [.. SharedEffects.All.Select(entry => new EffectsSynchronizer.EffectsData(
                    entry.Tag, entry.Effect, entry.Takes, effects.Child($"{entry.Tag}Sound").Add(new AudioEmiter())))],
            }),
        });
    }

    public override void Player(PlayerDraft player) => player.Root.Add(new PlayerCustomProperties());

    /// <summary>
    /// This area comes before those that add the controller and the name display, so it can look
    /// for them only in the second pass.
    /// </summary>
    public override void LinkPlayer(PlayerDraft player) => player.Root.Add(new OnPlayerDeathDisabler
    {
        playerController = player.Find<PlayerController>(),
        objectsToDisable = [player.Find<PlayerInfoAboveHeadDisplay>().Object],
    });

    /// <summary>
    /// Joins the code versions of three types, the front end, the kind of build and the region with
    /// spaces. Versions a, b and c give "a b c" and then the rest, so a change in any one part
    /// gives a different version.
    /// </summary>
    private static string VersionOf(FrontEnd frontEnd)
    {
        var code = new[] { typeof(NetTemplates), typeof(LobbyManager), typeof(SessionSetup) }.Select(DiskCache.CodeVersion);
        return $"{string.Join(' ', code)} {frontEnd} {App.IsDevelopmentBuild} {RegionalRelease.IsChinese}";
    }
}
