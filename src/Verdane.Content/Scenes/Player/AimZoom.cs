/*
 * Narrows a camera's field of view by a few degrees while the zoom flag is set, and widens it
 * again afterwards, through a small graph of three states. Add reads the normal field of view only
 * once, so the camera must have it before the call.
 */
namespace Verdane.Content.Scenes;

/// <summary>Draws the view in a little while the player aims.</summary>
internal static class AimZoom
{
    private const float Degrees = 3;
    private const float Seconds = 0.25f;

    public static PlayerCameraAnimationController Add(Camera eye)
    {
        var (wide, close) = (eye.FieldOfView, eye.FieldOfView - Degrees);
        var lens = new MotionLayer("Lens");
        // Has no clip, so it leaves the lens alone. Nothing leads back here: after the first aim
        // the graph swaps between Closing and Opening.
        var resting = lens.State("Resting");
        var closing = lens.State("Closing", Sweep("ZoomIn", wide, close));
        var opening = lens.State("Opening", Sweep("ZoomOut", close, wide));
        resting.To(closing).When(PlayerCameraAnimationController.IsZoomHash).Fade(0);
        // A sweep starts from a fixed angle, not from the current one, so it has to play out
        // before the other begins, or the view would jump.
        closing.To(opening).When(!PlayerCameraAnimationController.IsZoomHash).After(1).Fade(0);
        opening.To(closing).When(PlayerCameraAnimationController.IsZoomHash).After(1).Fade(0);
        return eye.Object.Add(new PlayerCameraAnimationController
        {
            animator = eye.Object.Add(new MotionPlayer(new MotionGraph("Camera", lens))),
        });
    }

    private static MotionClip Sweep(string name, float from, float to) => MotionClip.Once(name, Seconds)
        .Sets<Camera>(BoneName.Self, (camera, progress) => camera.FieldOfView = Scalar.Mix(from, to, Scalar.Smooth(0, 1, progress)));
}
