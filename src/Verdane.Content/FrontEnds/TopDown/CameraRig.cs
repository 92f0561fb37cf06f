/*
 * Builds one rig from a follow camera, a target group that it frames, and the behaviours that
 * steer them. The follow camera is shared: the collider, the orbit input, the living behaviour and
 * the death camera all get the same instance. The listener hangs under the group and not under the
 * camera.
 */
using Verdane.Game.TopDown;

namespace Verdane.Content.FrontEnds.TopDown;

/// <summary>The camera that follows the player, at first from the south.</summary>
internal static class CameraRig
{
    /// <summary>
    /// Degrees. It shapes the offset and also tilts the camera, and both need the same value for
    /// the view to meet the followed point.
    /// </summary>
    private const float Pitch = 54;
    private const float Distance = 16;

    public static void Add(SceneDraft scene)
    {
        var rig = scene.Child("CameraRig");
        var group = rig.Child("Framed").Add(new TargetGroup());
        // Turns a straight step back upwards by the pitch: 16 metres at 54 degrees come to about
        // 12.9 up and 9.4 back.
        var offset = Quaternion.FromEuler(Pitch, 0, 0) * Vector3.Back * Distance;
        // Starts at the same offset from the arrival point that the follow camera keeps from its
        // group, so the view needs no long glide to a player who arrives there.
        var eye =
            rig.Child("Camera").Tagged(GameTags.MainCamera).At(Places.Camp.Anchor(AnchorKind.Arrival).Position + offset).Turned(0, Pitch);
        var view = eye.Add(new Camera { FieldOfView = 44, Near = 1, Far = 160 });
        eye.Add(new OpeningInFights { view = view, radius = 11 });
        var follow = eye.Add(new FollowCamera { Group = group, Offset = offset, Lag = 0.1f });
        eye.Add(new CustomCameraCollider
        {
            body = follow,
            collisionMask = CollisionLayers.Scenery,
            tagsToAvoid = [GameTags.Terrian, GameTags.Untagged],
            detectionDistance = 9,
            toleranceRadius = 1.6f,
            adjustmentSpeed = 2,
            returnSpeed = 0.8f,
            zOffsetLimit = -3,
            smoothnessMultiplier = 6,
        });

        // Sounds are heard from above the player's head, so that what is near them is loud.
        group.Object.Child("Ears").At(0, 3, -1).Add(new SoundListener());

        eye.Add(new CameraOrbitInput { body = follow, ears = group.Transform, rotateAction = new("Player", "RotateCamera") });

        var leaning = rig.Child("Leaning");
        var behaviour = rig.Add(new TopDownCameraController
        {
            orbitingCamera = follow,
            targetGroup = group,
            directionPointer = leaning.Add(new TopDownCameraDirectionPointer
            {
                positionConstraint = leaning.Add(new PositionRule { Enabled = false }),
                pointer = leaning.Child("Pointer").Transform,
                maxPointerRange = 7,
            }),
        });
        var closeUp = rig.Add(new TopDownCameraBehaviour());
        // Living and dead must be the very instances in the controller's list, which starts with
        // the living one. The offset for the dead is nearer and steeper: about 9.7 metres away at
        // some 69 degrees, against 16 at 54.
        rig.Add(new DeathCamera
        {
            rig = rig.Add(new CameraController { activeCamBehavior = behaviour, cameraBehaviors = [behaviour, closeUp] }),
            followCamera = follow,
            living = behaviour,
            dead = closeUp,
            offset = new(0, 9, -3.5f),
        });
        eye.Add(new CameraMovementDetector { positionChangeThreshold = 0.5f, rotationAngleThreshold = 10 });
        rig.Add(new TopDownCursor { collisionLayerMask = CollisionLayers.Scenery });
    }
}
