namespace Verdane.Content.FrontEnds;

/// <summary>
/// What a front-end changes about the screens that all share: how large and how solid they are, where they stand, and how they are worked.
/// By itself it lays them over the view, for a keyboard and a mouse.
/// </summary>
internal class ScreenFittings
{
    /// <summary>The room that its screens have at least. The less that is, the larger are texts and controls.</summary>
    public virtual Vector2 LeastCanvas => UiCanvas.DesignSize;

    /// <summary>How high whatever is pressed is at least, in units of the canvas.</summary>
    public virtual float LeastControlSize => 0;

    /// <summary>How large the smallest words are, in units of the canvas.</summary>
    public virtual float LeastTextSize => 0;

    /// <summary>How much larger than on a desk words must be that stand in the world.</summary>
    public virtual float WorldTextScale => 1;

    /// <summary>How opaque the plates are that lie over the world.</summary>
    public virtual float PlateOpacity => 0.76f;

    /// <summary>How many announcements there is room for.</summary>
    public virtual int AnnouncementsAtOnce => 2;

    /// <summary>The picture by which texts and hints name a control.</summary>
    public virtual Sprite PictureOf(ButtonContext control) => KeySprites.Of(control);

    /// <summary>A key that does the same as what it stands beside.</summary>
    public virtual Component? KeyCap(string key) => Ui.KeyCap(key);

    /// <summary>Names the control that interacts, in front of what it would do.</summary>
    public virtual Component? InteractHint(float textSize, ButtonContext control = ButtonContext.Interact) =>
        Ui.Prompt("Hud_Control", control).TextSize(textSize);

    /// <summary>Tells whoever holds a rod how to strike.</summary>
    public virtual Label StrikeCall() => Ui.Prompt("Hud_Bite", ButtonContext.Shoot);

    /// <summary>Adds to a label over a thing or a person what its player needs to use them.</summary>
    public virtual void AddToInteractLabel(StackLayout label) { }

    /// <summary>Has keys work a row of things to choose from that comes up during play.</summary>
    public virtual void AddToChoice(StackLayout row) { }

    /// <summary>Puts a window or a menu where the player sees it. Left as it is, it covers the screen.</summary>
    public virtual void PlaceWindow(UiCanvas canvas) { }

    /// <summary>Shows the screen of a film, which has its surround at the back, where the player sees nothing beside it.</summary>
    public virtual void PlaceFilm(UiCanvas canvas, Image surround) { }

    /// <summary>Puts a layer of the HUD where the player sees it. Left as it is, it covers the screen.</summary>
    public virtual void PlaceHud(UiCanvas canvas) { }

    /// <summary>
    /// Puts what is to hide everything, such as a fade to black, before the player's eyes. Left as it is, it covers the screen.
    /// </summary>
    public virtual void PlaceVeil(UiCanvas canvas) { }

    /// <summary>The side of the screen that the player can do without while they choose from a list.</summary>
    public virtual Dock SpareSide => Dock.Left;

    /// <summary>Stands the window at a fire to one side, where it hides neither the player nor a control that still works.</summary>
    public virtual void PlaceBesideFire(CampfireViewController window) => window.Height(420).Docked(Dock.Left, 16).Shifted(0, -28);

    /// <summary>Puts news at the top edge, where nothing else stands.</summary>
    public virtual T DockAtTop<T>(T news, float margin) where T : Component => news.Docked(Dock.Top, margin);

    /// <summary>Puts the feed of small news, which grows upwards from where it stands, at a side of the screen.</summary>
    public virtual UiRect DockFeed(UiRect feed, float width) => feed.Docked(Dock.BottomRight, 0).Shifted(-16 - width / 2, 222);

    /// <summary>Adds to the ready-made messages of a room's chat the way to them, and what the player types into.</summary>
    public virtual void AddTyping(ChatDraft chat) => RoomChat.AddPanel(chat);

    public virtual Slider NewSlider() => new();

    /// <summary>Adds what moves and scales the full map in its window, and marks places on it.</summary>
    public virtual void AddMapInput(MapController map, UiRect window, UiRect sheet, Button zoomIn, Button zoomOut) =>
        map.mapInputController = window.Object.Add(MapScreen.Pointing(window, sheet, zoomIn, zoomOut));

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

    /// <summary>The dark behind the game's name, as the game starts.</summary>
    public virtual Image? SplashBackdrop() => Ui.Cover(Artwork.Night);

    /// <summary>Where the game's name comes up as the game starts.</summary>
    public virtual Dock SplashDock => Dock.Center;

    public virtual void AddLoadingPopup(SceneDraft scene) =>
        scene.Find<PopupWindowsManager>().popupWindows.Add(LoadingScreens.AddPopup(scene.Child("LoadingPopup")));

    /// <summary>What a page is on.</summary>
    public virtual PageBackdrop Backdrop() => new() { Color = Theme.Backdrop, Shade = new Color(0.6f, 0.6f, 0.6f), CatchesPointer = true };

    /// <summary>What dims the rest behind a dialog.</summary>
    public virtual Image Scrim() => new() { Color = Theme.Scrim, CatchesPointer = true };

    /// <summary>Makes an object the layer of the HUD that holds widgets of the next kind.</summary>
    public virtual void HoldOverThings(SceneObject layer, int order, params Component?[] widgets) => layer.Hud(order, widgets);

    /// <summary>Has a widget of the HUD hang over things in the world.</summary>
    public virtual GUIPositionController HangOverThings(SceneObject widget) =>
        widget.Add(new OverlayGUIPositionController { clearsPlayer = true });

    /// <summary>Has a widget of the HUD show what the player is at.</summary>
    public virtual GUIPositionController HangOverPlayer(SceneObject widget, float height) =>
        widget.Add(new OverlayGUIPositionController { positionOffset = Vector3.Up * height });

    /// <summary>What shows pop-ups.</summary>
    public virtual PopupWindowsManager NewPopups() => new();

    /// <summary>What opens the windows of things and people.</summary>
    public virtual void AddWindows(SceneDraft scene) =>
        scene.Add(new TopDownUIWindowsControllers { closeUIInput = ActionReference.Global("CloseCurrentWindow") });
}
