/*
 * Turns the direction from the local player to a target, relative to the camera's view, into a
 * point on the border of a rectangle. Place casts a ray from the centre and finds the side it
 * meets; Show moves the indicator there and turns its image and labels to suit. Without a player
 * or camera it stays as it was.
 */
namespace Verdane.Game.UI;

/// <summary>Runs an indicator along the border of its bounds, on the side where its target lies.</summary>
public sealed class BorderPathIndicatorPositionController : GUIPositionController
{
    [Wired] internal UiRect bounds;

    /// <summary>Anchored to the centre of the bounds.</summary>
    [Wired] internal UiRect container;

    [Wired] internal UiRect borderImagePivot;
    [Wired] internal UiRect labelsPivot;
    [Wired] internal UiRect labelsTransform;

    public override void Place(Vector3 targetPosition, Quaternion? rotation = null)
    {
        if (PlayerIdentity.LocalPlayerInstance is not { } player || GameplayCamera.Current is not { } camera)
            return;

        var bearing = Vector2.SignedAngle((targetPosition - player.MovementTransformRoot.Position).XZ, camera.Transform.Forward.XZ);
        // A target straight ahead has bearing 0, which becomes 90 degrees: cosine 0, sine 1, so
        // the ray points up.
        var (sine, cosine) = MathF.SinCos((90 - bearing) * Scalar.ToRadians);
        var corner = bounds.Size / 2;
        // Half the diagonal is long enough to reach the border in any direction. Bounds of 400 by
        // 300 give a corner of (200, 150) and a length of 250.
        var ray = new Vector2(cosine, sine) * corner.Length();
        // Half the container is taken off, so that it stays inside the border. With a 40 by 40
        // container the reach is (180, 130), and a ray of (250, 0) ends at (180, 0).
        var reach = corner - container.Size / 2;

        if (MathF.Abs(ray.X) > corner.X)
            Show(ray * (reach.X / MathF.Abs(ray.X)), ray.X < 0 ? -90 : 90, ray.Y > 0 ? 0 : 180);
        else if (ray.Y != 0)
            Show(ray * (reach.Y / MathF.Abs(ray.Y)), ray.Y < 0 ? 0 : 180, ray.Y < 0 ? 180 : 360);
    }

    private void Show(Vector2 position, float imageAngle, float labelsAngle)
    {
        container.Offset = position;
        borderImagePivot.Transform.Euler = new Vector3(0, 0, imageAngle);
        labelsPivot.Transform.Euler = new Vector3(0, 0, labelsAngle);
        // Reset after the pivot has turned, so that the text stays upright.
        labelsTransform.Transform.Rotation = Quaternion.Identity;
        labelsTransform.Offset = new Vector2(0, -labelsTransform.Height / 2);
        HUDManager.Current?.KeepInSight(container);
    }
}
