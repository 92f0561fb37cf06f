namespace Verdane.Content.Scenes;

/// <summary>Assembles the shared scenes and the player from what each area of the game adds.</summary>
internal static class GameAreas
{
    /// <summary>An area may use at once what those before it have added.</summary>
    private static readonly AreaSetup[] Areas =
    [
        new FoundationSetup(),
        new SessionSetup(),
        new TopDownSetup(),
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

    private static readonly Dictionary<BuildKind, Template> Players = Enum.GetValues<BuildKind>()
        .ToDictionary(build => build, build => new Template("Player", root => AssemblePlayer(new PlayerDraft(root, build))));

    public static Template Player(BuildKind build) => Players[build];

    public static List<Template> NetTemplates(BuildKind build) => [Player(build), .. Areas.SelectMany(area => area.NetTemplates(build))];

    public static SceneDefinition BootScene(BuildKind build) =>
        Define(SceneName.SplashScreen, build, scene => ByArea(area => area.Boot(scene)));

    public static SceneDefinition MenuScene(BuildKind build) =>
        Define(SceneName.MainMenu, build, AssembleMenu, Preparations.Figures);

    public static SceneDefinition MapScene(BuildKind build) => Define(SceneName.Verdane, build, AssembleMap, Preparations.Map);

    private static SceneDefinition Define(
        SceneName name, BuildKind build, Func<SceneDraft, IEnumerable<Action>> assemble, Action<Action<float>>? prepare = null) =>
        new(SceneNamesConverter.GetSceneName(name))
        {
            Prepare = prepare,
            Steps = scene =>
            {
                var draft = new SceneDraft(scene, name, build);
                return [.. assemble(draft), .. ByArea(area => area.Link(draft))];
            },
        };

    private static IEnumerable<Action> AssembleMenu(SceneDraft scene) =>
        [.. ByArea(area => area.Menu(scene)), () => scene.Add(new Preparations.MapAhead())];

    private static IEnumerable<Action> AssembleMap(SceneDraft scene)
    {
        BuiltIsland? island = null;
        return [() => island = Island.Build(scene.Child("Island")), .. ByArea(area => area.Map(scene, island!))];
    }

    private static void AssemblePlayer(PlayerDraft player)
    {
        ForEach(area => area.Player(player));
        ForEach(area => area.LinkPlayer(player));
        PlayerCoreParts.GatherParts(player);
    }

    private static IEnumerable<Action> ByArea(Action<AreaSetup> step) => Areas.Select<AreaSetup, Action>(area => () => step(area));

    private static void ForEach(Action<AreaSetup> step) => Array.ForEach(Areas, step);
}
