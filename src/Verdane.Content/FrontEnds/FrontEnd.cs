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

    /// <summary>The room that its screens have at least. The less that is, the larger are texts and controls.</summary>
    public virtual Vector2 LeastCanvas => UiCanvas.DesignSize;

    /// <summary>How high whatever is pressed is at least, in units of the canvas.</summary>
    public virtual float LeastControlSize => 0;

    /// <summary>How opaque the plates are that lie over the world.</summary>
    public virtual float PlateOpacity => 0.76f;

    /// <summary>Whether a roof comes off for whoever is under it. One that never does is drawn in one with its house.</summary>
    public virtual bool LiftsRoofs => false;

    /// <summary>The share of a quest's wave that comes at once. The rest follow when those are down.</summary>
    public virtual float WaveSize => 1;

    /// <summary>What a newcomer reads at the firing range.</summary>
    public virtual BaseTutorialData ShootingGuide => PopupTutorials.Shooting;

    /// <summary>What is bound beyond the shared actions.</summary>
    public virtual List<ExtraBinding> Bindings => [];

    /// <summary>The game scenes that only it has.</summary>
    public virtual IEnumerable<SceneDefinition> GameScenes => [];

    /// <summary>What it fits to items, enemies and things of the world.</summary>
    public virtual Fittings Fittings { get; } = new();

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

    /// <summary>The picture by which texts and hints name a control.</summary>
    public virtual Sprite PictureOf(ButtonContext control) => KeySprites.Of(control);

    /// <summary>Names the control that interacts, in front of what it would do.</summary>
    public virtual Component? InteractHint(float textSize, ButtonContext control = ButtonContext.Interact) =>
        Ui.Prompt("Hud_Control", control).TextSize(textSize);

    /// <summary>Adds to a label over a thing or a person what its player needs to use them.</summary>
    public virtual void AddToInteractLabel(StackLayout label) { }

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

    /// <summary>What shows pop-ups.</summary>
    public virtual PopupWindowsManager NewPopups() => new();

    /// <summary>What opens the windows of things and people.</summary>
    public virtual void AddWindows(SceneDraft scene) =>
        scene.Add(new TopDownUIWindowsControllers { closeUIInput = ActionReference.Global("CloseCurrentWindow") });

    /// <summary>Puts a window or a menu where the player sees it. Left as it is, it covers the screen.</summary>
    public virtual void PlaceWindow(UiCanvas canvas) { }

    /// <summary>Stands the window at a fire to one side, where it hides neither the player nor a control that still works.</summary>
    public virtual void PlaceBesideFire(CampfireViewController window) => window.Height(420).Docked(Dock.Left, 16).Shifted(0, -28);

    /// <summary>Puts news at the top edge, where nothing else stands.</summary>
    public virtual T DockAtTop<T>(T news, float margin) where T : Component => news.Docked(Dock.Top, margin);

    public virtual Slider NewSlider() => new();

    /// <summary>What takes the chosen item of the backpack in hand.</summary>
    public virtual Button NewUseButton(ItemInteractionView view)
    {
        var button = new Button();
        button.Clicked.Wire(view.OnUse);
        return button;
    }

    /// <summary>Adds to a text field what its player needs to type.</summary>
    public virtual void AddToField(TextField field) { }

    /// <summary>What hides the world behind a loading screen.</summary>
    public virtual UiRect? LoadingBackdrop() => Artwork.Dusk();

    public virtual void AddLoadingPopup(SceneDraft scene) =>
        scene.Find<PopupWindowsManager>().popupWindows.Add(LoadingScreens.AddPopup(scene.Child("LoadingPopup")));

    /// <summary>What a page is on.</summary>
    public virtual Image Backdrop() => new() { Color = Theme.Backdrop, Shade = new Color(0.6f, 0.6f, 0.6f), CatchesPointer = true };

    /// <summary>What dims the rest behind a dialog.</summary>
    public virtual Image Scrim() => new() { Color = Theme.Scrim, CatchesPointer = true };

    /// <summary>Puts a layer of the HUD where the player sees it. Left as it is, it covers the screen.</summary>
    public virtual void PlaceHud(UiCanvas canvas) { }

    /// <summary>
    /// Puts what is to hide everything, such as a fade to black, before the player's eyes. Left as it is, it covers the screen.
    /// </summary>
    public virtual void PlaceVeil(UiCanvas canvas) { }

    /// <summary>Makes an object the layer of the HUD that holds widgets of the next kind.</summary>
    public virtual void HoldOverThings(SceneObject layer, int order, params Component?[] widgets) => layer.Hud(order, widgets);

    /// <summary>Has a widget of the HUD hang over things in the world.</summary>
    public virtual GUIPositionController HangOverThings(SceneObject widget) =>
        widget.Add(new OverlayGUIPositionController { clearsPlayer = true });

    /// <summary>Has a widget of the HUD show what the player is at.</summary>
    public virtual GUIPositionController HangOverPlayer(SceneObject widget, float height) =>
        widget.Add(new OverlayGUIPositionController { positionOffset = Vector3.Up * height });

    /// <summary>Shows the health of enemies and the names of other players over their heads.</summary>
    public abstract void AddUnitPanels(SceneObject root);

    /// <summary>Marks the player's destinations.</summary>
    public virtual void AddPins(SceneDraft scene) => DestinationPins.Add(scene);
}
