namespace Verdane.Game.UI;

/// <summary>Keeps a widget of a screen canvas over a point in the world.</summary>
public sealed class OverlayGUIPositionController : GUIPositionController
{
    private const float PlayerClearance = 2.2f;

    internal Vector3 positionOffset;

    /// <summary>For a widget that stands on its point: it is lifted over the local player's head rather than hide them.</summary>
    internal bool clearsPlayer;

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
            pixel.Y = MathF.Max(pixel.Y, camera.ToScreen(player.MovementTransformRoot.Position + Vector3.Up * PlayerClearance).Y);

        element.Position = pixel;
        if (!scaleBaseOnCameraDistance)
            return;

        var distance = Vector3.Distance(camera.Transform.Position, point);
        var nearness = Scalar.Clamp01((minScaleDistance - distance) / (minScaleDistance - maxScaleDistance));
        element.LocalScale = new Vector3(maxSizeScale * nearness);
    }
}
