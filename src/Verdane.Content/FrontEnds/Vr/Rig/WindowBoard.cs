using Verdane.Game.VrPlayer;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>The board on which menus and windows open.</summary>
internal static class WindowBoard
{
    public const float CornerRadius = 22;

    private const float Darkness = 4000;

    public static void Add(SceneObject owner, Transform eyes, int order = 0)
    {
        var board = owner.Child("Board").Add(new UiBoard { Order = order });
        owner.Add(new WindowBoardPlacer
        {
            board = board,
            view = board.Object.Add(new ClearView { Enabled = false }),
            eyes = eyes,

            // Chests are none of the scenery.
            obstacles = CollisionLayers.Scenery | CollisionLayers.Creatures | LayersConverter.GetLayerMask(LayerType.Interactable, LayerType.Player),
            loadingOrder = LoadingScreens.Order,
        });
    }

    /// <summary>Shades and glows fade out beyond the board, but a page is cut to it.</summary>
    public static void Place(UiCanvas canvas)
    {
        canvas.PrefersBoard = true;
        if (canvas.Object.Children.ToArray().Any(layer => layer.Get<PageBackdrop>() is not null))
            canvas.Object.Add(new UiMask { CornerRadius = CornerRadius });
    }

    /// <summary>
    /// Films are shown while the player waits, too. Nothing is to be seen beside them, and there is nothing on them to point at.
    /// </summary>
    public static void PlaceFilm(UiCanvas canvas, Image surround)
    {
        canvas.ShowsThroughWalls = true;
        surround.Stretched(-Darkness).CatchesPointer = false;
        canvas.Object.Add(new BeamRest());
    }

    public static void AddKeyboard(TextField field) => field.Object.Add(new FieldKeyboard { textField = field });
}
