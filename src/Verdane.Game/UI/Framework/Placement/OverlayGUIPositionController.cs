namespace Verdane.Game.UI;

/// <summary>Keeps a widget of a screen canvas over a point in the world.</summary>
public sealed class OverlayGUIPositionController : GUIPositionController
{
    private const float PlayerClearance = 2.2f;

    // How high above a friend's feet the plate with their name ends, and its usual extent.
    private const float NameTop = 2.9f;
    private const float NameHeight = 0.6f;
    private const float NameReach = 1.5f;

    /// <summary>The top of the screen, in the canvas's units, belongs to the news.</summary>
    private const float NewsHeight = 88;

    internal Vector3 positionOffset;

    /// <summary>
    /// For a widget that stands on its point: it is lifted over the player and friends' names, and makes way for the fixed parts of the
    /// screen, not to hide them.
    /// </summary>
    internal bool clearsPlayer;

    /// <summary>For a mark that shows the way: it stops before the edge, and before the fixed parts of the screen.</summary>
    internal bool staysInSight;

    /// <summary>The widget to move, which must float; this object if left empty.</summary>
    internal UiRect? elementToBePositioned;

    internal bool scaleBaseOnCameraDistance;
    internal float minScaleDistance = 30;
    internal float maxScaleDistance = 10;
    internal float maxSizeScale = 1;

    private Transform? target;
    private Vector3? targetPoint;

    public override void Place(Vector3 targetPosition, Quaternion? rotation = null)
    {
        targetPoint = targetPosition;
        Project(targetPosition);
    }

    /// <summary>An object wins over a point, until placing at no object clears it.</summary>
    public override void Place(Transform? targetPosition)
    {
        target = targetPosition;
        if (target is not null)
            Project(target.Position);
    }

    protected override void OnBeforeRender()
    {
        if ((target.OrNull()?.Position ?? targetPoint) is { } point)
            Project(point);
    }

    private void Project(Vector3 point)
    {
        if (GameplayCamera.Current is not { } camera)
            return;

        var element = elementToBePositioned?.Transform ?? Transform;
        var pixel = camera.ToScreen(point + positionOffset) with { Z = 0 };
        if (clearsPlayer && PlayerIdentity.LocalPlayerInstance is { } player)
        {
            var widget = UiRect.Of(element.Object);
            var size = widget.ToScreen(Vector2.One) - widget.ToScreen(Vector2.Zero);
            pixel.Y = AbovePlayer(camera, pixel, size, player.MovementTransformRoot.Position);
            var top = Display.Height - NewsHeight * widget.Canvas!.Scale;
            pixel.Y = MathF.Min(AboveNames(camera, pixel, size), top - size.Y);
            if (HUDManager.Current is { } hud)
            {
                var place = new Rect(pixel.XY - new Vector2(size.X / 2, 0), size);
                pixel += new Vector3(place.WayClearOf(hud.crowdedParts, new Rect(0, 0, Display.Width, top)), 0);
            }
        }

        element.Position = pixel;
        if (staysInSight)
            HUDManager.Current?.KeepInSight(UiRect.Of(element.Object));
        if (!scaleBaseOnCameraDistance)
            return;

        var distance = Vector3.Distance(camera.Transform.Position, point);
        var nearness = Scalar.Clamp01((minScaleDistance - distance) / (minScaleDistance - maxScaleDistance));
        element.LocalScale = new Vector3(maxSizeScale * nearness);
    }

    /// <summary>A widget to the player's side stays with its thing. One that comes over them rises by and by.</summary>
    private static float AbovePlayer(Camera camera, Vector3 pixel, Vector2 size, Vector3 feet)
    {
        var top = camera.ToScreen(feet + Vector3.Up * PlayerClearance);
        var metre = (top.Y - camera.ToScreen(feet).Y) / PlayerClearance;
        var gap = (MathF.Abs(top.X - pixel.X) - size.X / 2) / metre;
        return Scalar.Mix(MathF.Max(pixel.Y, top.Y), pixel.Y, gap);
    }

    private static float AboveNames(Camera camera, Vector3 pixel, Vector2 size)
    {
        var bottom = pixel.Y;
        var players = NetworkPool.Instance.PlayerControllers;
        for (var index = 0; index < players.Count; index++)
        {
            if (players[index].IsMine)
                continue;

            var feet = players[index].MovementTransformRoot.Position;
            var top = camera.ToScreen(feet + Vector3.Up * NameTop);
            var metre = (top.Y - camera.ToScreen(feet).Y) / NameTop;
            if (MathF.Abs(top.X - pixel.X) < size.X / 2 + NameReach * metre
                && bottom < top.Y && bottom + size.Y > top.Y - NameHeight * metre)
            {
                bottom = top.Y;
            }
        }

        return bottom;
    }
}
