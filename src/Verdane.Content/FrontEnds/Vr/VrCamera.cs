/*
 * Puts a rig at the camp's arrival anchor, with the main camera and the sound listener on a child
 * of it, and gives the rig's controller a single camera behaviour to work with.
 */
namespace Verdane.Content.FrontEnds.Vr;

/// <summary>The player's eyes.</summary>
internal static class VrCamera
{
    private const float EyeHeight = 1.68f;

    public static void Add(SceneDraft scene)
    {
        var rig = scene.Child("CameraRig");
        rig.Transform.Pose = Places.Camp.Anchor(AnchorKind.Arrival).Pose;
        var eye = rig.Child("Camera").Tagged(GameTags.MainCamera);
        eye.Add(new Camera { FieldOfView = 62, Near = 0.05f, Far = 160 });
        eye.Add(new SoundListener());
        eye.Add(new CameraMovementDetector { positionChangeThreshold = 0.5f, rotationAngleThreshold = 10 });
        // With no offset from the target, the view sits at the head itself, 1.68 above the target,
        // and not behind it.
        var gaze = rig.Add(new TPPCameraBehavior
        {
            headOffset = Vector3.Up * EyeHeight,
            offsetToTarget = Vector3.Zero,
            offsetAngle = Vector3.Zero,
            layerMask = CollisionLayers.Shootable,
        });
        rig.Add(new CameraController { activeCamBehavior = gaze, cameraBehaviors = [gaze] });
    }
}
