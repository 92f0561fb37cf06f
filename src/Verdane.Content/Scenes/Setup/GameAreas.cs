/*
 * Turns the list of areas into scene definitions, the player's template and the list of network
 * templates. A scene is a list of actions: first what its kind of scene needs from each area, then
 * every area's Link, so that Link can find whatever was added before it. The player gets the same
 * two passes, but at once. The order of the areas is a contract, since Find throws when an earlier
 * area has not yet added what a later one asks for.
 */
namespace Verdane.Content.Scenes;

/// <summary>Assembles the shared scenes and the player from what each area of the game adds.</summary>
internal static class GameAreas
{
    private static readonly AreaSetup[] FirstAreas = [new FoundationSetup(), new SessionSetup(), new InputSetup()];

    private static readonly AreaSetup[] OtherAreas =
    [
        new MenusSetup(),
        new PlayerSetup(),
        new ItemsSetup(),
        new EnemiesSetup(),
        new HudSetup(),
        new ShopsSetup(),
        new WorldSetup(),
        new QuestsSetup(),
        new SocialSetup(),
    ];

    /// <summary>
    /// The player's template comes first, then those of each area in area order. SessionSetup hands
    /// this list to the network settings at boot.
    /// </summary>
    public static List<Template> NetTemplates(FrontEnd frontEnd) =>
        [frontEnd.PlayerTemplate, .. AreasOf(frontEnd).SelectMany(area => area.NetTemplates())];

    /// <param name="begin">Says what happens once the program has started, when every area has added to the scene.</param>
    public static SceneDefinition BootScene(SceneName name, FrontEnd frontEnd, Action<SceneDraft> begin) =>
        Define(name, frontEnd, scene => [.. ByArea(scene, area => area.Boot(scene)), () => begin(scene)]);

    public static SceneDefinition MenuScene(FrontEnd frontEnd) =>
        Define(SceneName.MainMenu, frontEnd, AssembleMenu, LoadingWork.Figures);

    public static SceneDefinition MapScene(SceneName name, FrontEnd frontEnd) => Define(name, frontEnd, AssembleMap, LoadingWork.Map);

    public static void AssemblePlayer(PlayerDraft player)
    {
        // Both passes use one array, so they share an order. SessionSetup comes second, for
        // example, and so looks for the PlayerController only in LinkPlayer. The parts are
        // gathered last, when nothing more is added.
        var areas = AreasOf(player.FrontEnd);
        Array.ForEach(areas, area => area.Player(player));
        Array.ForEach(areas, area => area.LinkPlayer(player));
        PlayerCoreParts.GatherParts(player);
    }

    /// <summary>An area may use at once what those before it have added.</summary>
    private static AreaSetup[] AreasOf(FrontEnd frontEnd) =>
        [.. FirstAreas, frontEnd, .. OtherAreas, .. DevelopmentKit.Current is { } kit ? [kit] : Array.Empty<AreaSetup>()];

    private static SceneDefinition Define(
        SceneName name, FrontEnd frontEnd, Func<SceneDraft, IEnumerable<Action>> assemble, Action<Action<float>>? prepare = null) =>
        new(SceneNamesConverter.GetSceneName(name))
        {
            Prepare = prepare,
            Steps = scene =>
            {
                var draft = new SceneDraft(scene, name, frontEnd);
                // Listing the actions adds nothing to the scene; each does its work when it is
                // run. In the boot scene, begin therefore comes after every Boot but before any
                // Link.
                return [.. assemble(draft), .. ByArea(draft, area => area.Link(draft))];
            },
        };

    private static IEnumerable<Action> AssembleMenu(SceneDraft scene) =>
        [.. ByArea(scene, area => area.Menu(scene)), () => scene.Add(new LoadingWork.MapAhead())];

    private static IEnumerable<Action> AssembleMap(SceneDraft scene)
    {
        // The lambdas share this variable, not its value. It is null while the list is made and
        // filled by the first action, so the island must stay ahead of the areas, which read it
        // when they run.
        BuiltIsland? island = null;
        return [() => island = Island.Build(scene.Child("Island")), .. ByArea(scene, area => area.Map(scene, island!))];
    }

    private static IEnumerable<Action> ByArea(SceneDraft scene, Action<AreaSetup> step) =>
        AreasOf(scene.FrontEnd).Select<AreaSetup, Action>(area => () => step(area));
}
