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
        Define(SceneName.SplashScreen, build, scene => ForEach(area => area.Boot(scene)));

    public static SceneDefinition MenuScene(BuildKind build) =>
        Define(SceneName.MainMenu, build, AssembleMenu, Preparations.Figures);

    public static SceneDefinition MapScene(BuildKind build) => Define(SceneName.Verdane, build, AssembleMap, Preparations.Map);

    private static SceneDefinition Define(
        SceneName name, BuildKind build, Action<SceneDraft> assemble, Action<Action<float>>? prepare = null) =>
        new(SceneNamesConverter.GetSceneName(name), scene =>
        {
            var draft = new SceneDraft(scene, name, build);
            assemble(draft);
            ForEach(area => area.Link(draft));
        })
        {
            Prepare = prepare,
        };

    private static void AssembleMenu(SceneDraft scene)
    {
        ForEach(area => area.Menu(scene));
        scene.Add(new Preparations.MapAhead());
    }

    private static void AssembleMap(SceneDraft scene)
    {
        var island = Island.Build(scene.Child("Island"));
        ForEach(area => area.Map(scene, island));
    }

    private static void AssemblePlayer(PlayerDraft player)
    {
        ForEach(area => area.Player(player));
        ForEach(area => area.LinkPlayer(player));
        PlayerCoreParts.GatherParts(player);
    }

    private static void ForEach(Action<AreaSetup> step) => Array.ForEach(Areas, step);
}
