namespace Verdane.Content.FrontEnds;

/// <summary>
/// One way of playing the game. It supplies all that differs between the builds, so shared content never asks which of them runs.
/// As an <see cref="AreaSetup"/> it adds its input, camera and player to the scenes like any other area. One runs in a process.
/// </summary>
internal abstract class FrontEnd : AreaSetup
{
    private static FrontEnd? current;
    private Template? player;

    /// <summary>The front-end that runs. Templates ask it while they build; until a game boots, tools get the PC's.</summary>
    public static FrontEnd Current
    {
        get => current ??= Of(BuildKind.Pc);
        set
        {
            if (current == value)
                return;
            current = value;
            Template.ForgetPrototypes();
        }
    }

    /// <summary>Builds of the same family can meet in one room.</summary>
    public abstract string Family { get; }

    public abstract ApplicationSettingsData Settings { get; }

    /// <summary>What the player's settings are until they are changed.</summary>
    public virtual UserGameSettingsDefaultValues UserDefaults => BuildSettings.UserDefaults;

    public virtual GraphicPlatform Graphics => GraphicPlatform.PC;

    /// <summary>Whether it is played with fingers, by buttons on the screen in place of keys.</summary>
    public virtual bool HasTouchScreen => false;

    /// <summary>Whether a roof comes off for whoever is under it. One that never does is drawn in one with its house.</summary>
    public virtual bool LiftsRoofs => false;

    /// <summary>The share of a quest's wave that comes at once. The rest follow when those are down.</summary>
    public virtual float WaveSize => 1;

    /// <summary>What a newcomer reads at the firing range.</summary>
    public virtual BaseTutorialData ShootingGuide => PopupTutorials.Shooting;

    /// <summary>How to take a firebomb in hand, and what to do with it.</summary>
    public virtual BaseTutorialData NestGuide => PopupTutorials.Nests;

    /// <summary>How to catch a fish, and to roast it.</summary>
    public virtual BaseTutorialData FishingGuide => PopupTutorials.Fishing;

    /// <summary>The text with which a skill's card promises an effect.</summary>
    public virtual string TextOf(PlayerSkillEffectType effect) => $"SkillEffect_{effect}";

    /// <summary>What is bound beyond the shared actions.</summary>
    public virtual List<ExtraBinding> Bindings => [];

    /// <summary>The game scenes that only it has.</summary>
    public virtual IEnumerable<SceneDefinition> GameScenes => [];

    /// <summary>What it fits to items, enemies and things of the world.</summary>
    public virtual Fittings Fittings { get; } = new();

    /// <summary>What it changes about the screens.</summary>
    public virtual ScreenFittings Screens { get; } = new();

    /// <summary>The player, put together from what every area adds.</summary>
    public Template PlayerTemplate =>
        player ??= new Template("Player", root => GameAreas.AssemblePlayer(new PlayerDraft(root, this)));

    public static FrontEnd Of(BuildKind build) => build switch
    {
        BuildKind.Phone => TopDown.PhoneFrontEnd.Instance,
        BuildKind.Vr => Vr.VrFrontEnd.Instance,
        _ => TopDown.PcFrontEnd.Instance,
    };

    /// <summary>Makes on a worker thread, while a loading bar runs, what the player's template would take long to make.</summary>
    public virtual void Prepare() { }

    /// <summary>Loads the game scene on top of a map that has just started.</summary>
    public virtual void AddGameSceneLoader(SceneDraft scene) =>
        scene.Add(new PlatformDependentGameSceneLoader { currentPlatform = Graphics, gameSceneForPlatform = PlatformScenes.ByPlatform });

    /// <summary>Arranges the shared widgets of the HUD.</summary>
    public abstract void AddHud(SceneDraft scene);

    /// <summary>Builds the page on which the player sets how the game is steered.</summary>
    public abstract ControlSettings ControlSettings();

    /// <summary>Adds what covers the view when the player is hurt or travels.</summary>
    public abstract List<ScreenEffectBase> AddScreenEffects(SceneObject root);

    /// <summary>Adds the lessons that teach a new player its controls.</summary>
    public virtual void AddTutorial(SceneDraft scene) { }

    /// <summary>Shows the health of enemies and the names of other players over their heads.</summary>
    public abstract void AddUnitPanels(SceneObject root);

    /// <summary>Marks the player's destinations.</summary>
    public virtual void AddPins(SceneDraft scene) => DestinationPins.Add(scene);
}
