namespace Verdane.Content.FrontEnds.Vr;

/// <summary>The small map. It floats below the eyes while it is wanted, so that a glance down reads it and the way ahead stays clear.</summary>
internal static class PocketMap
{
    private const float Side = 190;
    private const float MetresPerUnit = 0.0014f;

    /// <returns>Its place, while it is open.</returns>
    public static UiRect Add(SceneObject root)
    {
        root.Add(new FollowPlayerGUI { distanceInFrontPlayer = 0.5f });
        var board = root.Child("Board").At(-0.19f, -0.3f, 0).Turned(0, pitch: 40).Inactive();
        var canvas = board.WorldPanel(MetresPerUnit, Ui.Area(Ui.Area().Floating().As(out var map)).Sized(Side));
        (canvas.ShowsThroughWalls, canvas.TakesFocus) = (true, false);
        MiniMap.Fill(map.Object);
        root.Add(new MapViewController
        {
            openMap = new BoundAction("PocketMap", ActionKind.Button).Bind("<Keyboard>/n").Bind("<XRController>{RightHand}/menuButton"),
            positioner = root.Add(new NullIGUIPositionController()),
            miniMap = canvas,
        });
        return UiRect.Of(board);
    }
}
