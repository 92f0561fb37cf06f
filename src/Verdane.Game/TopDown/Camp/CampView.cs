/*
 * Switches the camera between a walker's shoulder and a dolly, and hides each switch in a glide.
 * Follow and Return note where the camera was and set the glide to 0; OnFrame carries it to 1 and
 * blends that start away, along with the field of view. What the start holds depends on the
 * direction: an offset in the view's own axes for Follow, a world pose for Return.
 */
namespace Verdane.Game.TopDown;

/// <summary>Takes the menu's camera over the shoulder of somebody in its camp, and back to its tripod.</summary>
public sealed class CampView : Component
{
    [Wired] internal CameraController view;
    [Wired] internal TPPCameraBehavior overShoulder;

    /// <summary>Where the menu's camera stands.</summary>
    [Wired] internal Transform tripod;

    /// <summary>Carries it back there.</summary>
    [Wired] internal Transform dolly;
    internal float walkingFieldOfView = 52;
    internal float glideSeconds = 1.2f;

    private float menuFieldOfView;
    private Pose start;
    /// <summary>
    /// Begins as a finished glide, so the dolly stands on the tripod from the first frame.
    /// </summary>
    private float glide = 1;

    private bool IsOverShoulder => view.ActiveCamBehavior == overShoulder;

    public void Follow(PlayerMovement walker)
    {
        // Read before the switch, so that the glide begins at the view last shown.
        var eye = view.MainCamera.Transform.Pose;
        view.ChangeBehaviors(overShoulder.Type);
        view.SetCamToTarget(walker.Transform);

        // It looks where it looked before, and draws near.
        var angles = eye.Rotation.Euler;
        // The yaw is passed as a difference: a view at 90 degrees and a body at 30 give a turn of
        // 60.
        walker.RotatePlayer(new Vector2(angles.Y - walker.Transform.Euler.Y, angles.X.WrapAngle() + walker.Rotation.Y));
        var shoulder = walker.Transform.Position + overShoulder.headOffset + eye.Rotation * overShoulder.offsetToTarget;
        // The way from the shoulder to the old eye, in the eye's axes. Added in full at first, it
        // keeps the camera where it was, and it shrinks to nothing.
        start = new Pose(eye.Rotation.Inverted * (eye.Position - shoulder), Quaternion.Identity);
        glide = 0;
    }

    public void Return()
    {
        start = view.MainCamera.Transform.Pose;
        view.ChangeBehaviors(CamType.Follow);
        view.SetCamToTarget(dolly);
        glide = 0;
    }

    protected override void OnStart()
    {
        // Has to be read before OnFrame starts to overwrite it.
        menuFieldOfView = view.MainCamera.FieldOfView;
        view.SetCamToTarget(dolly);
    }

    protected override void OnFrame()
    {
        glide = MathF.Min(1, glide + Time.Delta / glideSeconds);
        var share = Scalar.Smooth(0, 1, glide);
        if (IsOverShoulder)
            overShoulder.cameraAdditionalOffsetFromAnimation = start.Position * (1 - share);
        else
            dolly.Pose = Pose.Mix(start, tripod.Pose, share);
        view.MainCamera.FieldOfView = Scalar.Mix(menuFieldOfView, walkingFieldOfView, IsOverShoulder ? share : 1 - share);
    }
}
