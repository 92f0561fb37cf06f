using Verdane.Game.VrPlayer;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>The board on which menus and windows open.</summary>
internal static class WindowBoard
{
    public static void Add(SceneObject owner, Transform eyes)
    {
        var board = owner.Child("Board").Add(new UiBoard());
        owner.Add(new WindowBoardPlacer { board = board, eyes = eyes, obstacles = CollisionLayers.Scenery | CollisionLayers.Creatures });
    }
}
