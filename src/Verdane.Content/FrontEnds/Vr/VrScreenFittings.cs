using Verdane.Game.VrPlayer;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>Screens on a board in the world, and on a visor before the eyes. Hands work them.</summary>
internal sealed class VrScreenFittings : ScreenFittings
{
    /// <summary>Texts that hang in the world would show through, as nothing keeps them away from the visor.</summary>
    public override float PlateOpacity => 0.95f;

    /// <summary>Shows a hand for what lies about, as it is taken hold of.</summary>
    public override Sprite PictureOf(ButtonContext control) => control == ButtonContext.PickUp ? Icons.Hand : base.PictureOf(control);

    public override void PlaceWindow(UiCanvas canvas) => WindowBoard.Place(canvas);

    public override void PlaceFilm(UiCanvas canvas, Image surround) => WindowBoard.PlaceFilm(canvas, surround);

    public override void PlaceHud(UiCanvas canvas) => HudPlaces.HangOnVisor(canvas);

    public override void PlaceVeil(UiCanvas canvas) => HudPlaces.HangBeforeEyes(canvas);

    /// <summary>Puts the window in the middle: nobody sees themselves sit there, so it need not keep to the side.</summary>
    public override void PlaceBesideFire(CampfireViewController window) => window.Width(560).Height(560).Docked(Dock.Center);

    /// <summary>To the side, below the quest. In the middle are the faces and the names of those whom the player meets.</summary>
    public override T DockAtTop<T>(T news, float margin) =>
        news.MaxWidth(Notifications.AnnouncementWidth).Docked(Dock.TopRight, 0).Shifted(0, -(VrHud.TrackerHeight + margin));

    public override Slider NewSlider() => new SliderVR();

    public override Button NewUseButton(ItemInteractionView view) => HandedItems.UseButton(view);

    public override void AddToField(TextField field) => WindowBoard.AddKeyboard(field);

    public override UiRect? LoadingBackdrop() => null;

    /// <summary>The player has the island all around, and sees its name over it.</summary>
    public override Image? SplashBackdrop() => null;

    public override Dock SplashDock => Dock.Top;

    public override void AddLoadingPopup(SceneDraft scene) => QuietRoom.AddPopup(scene.Child("LoadingPopup"));

    public override PageBackdrop Backdrop()
    {
        var surface = base.Backdrop();
        surface.CornerRadius = WindowBoard.CornerRadius;
        return surface;
    }

    /// <summary>Fades out towards the edges of the board, which would hang in the air as a square.</summary>
    public override Image Scrim() => new() { Color = Theme.Scrim, CatchesPointer = true, CornerRadius = 300, Softness = 220 };

    public override void HoldOverThings(SceneObject layer, int order, params Component?[] widgets) => UiRect.Of(layer).Holding(widgets);

    public override GUIPositionController HangOverThings(SceneObject widget) => HudPlaces.HangOverThings(widget);

    /// <summary>Leaves the widget on the visor, as nobody sees what is over their own head.</summary>
    public override GUIPositionController HangOverPlayer(SceneObject widget, float height) => widget.Add(new NullIGUIPositionController());

    public override PopupWindowsManager NewPopups() => new VRPopupWindowsManager();

    public override void AddWindows(SceneDraft scene) => scene.Add(new VRUIWindowsController
    {
        closeButton = scene.Add(new VRInteractButton { Interact = ActionReference.Global("CloseCurrentWindow") }),
    });
}
