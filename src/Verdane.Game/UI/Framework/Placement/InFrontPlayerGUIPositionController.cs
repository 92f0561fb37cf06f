/*
 * Placing puts the screen at eye height along the eye's flat heading and records where the eye
 * was. Each frame may then turn the screen along and, once the eye has moved far enough from that
 * record, requests that it be switched off. Following works from a cached flat direction, which
 * KeepInView updates and Follow turns into a pose.
 */
namespace Verdane.Game.UI;

/// <summary>Holds a screen before the player's eyes, turning it along only once they have looked well away.</summary>
public sealed class InFrontPlayerGUIPositionController : GUIPositionController
{
    internal float distanceInFrontPlayer = 2;
    internal float distanceToAutoHide = 1.5f;
    internal bool moveAboveGround;
    internal float offsetAboveGround;
    internal bool isFollowingPlayer;

    /// <summary>Follows only while the player's body moves, not their head alone.</summary>
    internal bool ignoreCameraShaking;

    internal float yPositionOffset;
    internal float rotateSpeed = 10;
    internal float minGUISnapAngle = 5;
    internal float maxGUISnapAngle = 30;

    /// <summary>
    /// Starts true, so the first followed frame turns towards the view whatever the angle.
    /// </summary>
    private bool isGUIRotatingAroundPlayer = true;
    private Vector3 cachedGUICameraDirection;
    private Vector3? camPositionOnShow;
    private CharacterCapsule? characterController;

    private static Transform? Eye => GameplayCamera.Current?.Transform;

    private bool IsBodyMoving =>
        (characterController = characterController.OrNull() ?? PlayerIdentity.LocalPlayerInstance?.GetInChildren<CharacterCapsule>())
        is { } body && body.Velocity != Vector3.Zero;

    public override void Place(Vector3 targetPosition, Quaternion? rotation = null) => Place(null);

    public override void Place(Transform? targetPosition)
    {
        if (Eye is not { } eye)
            return;

        var position = PointAhead(eye);
        var ground = LayersConverter.GetMask(LayerType.WorldCollision);
        // The ray reaches only offsetAboveGround down, so the screen is lifted but never lowered:
        // with an offset of 1 and ground 0.6 below, it rises by 0.4.
        if (moveAboveGround && Probe.CastRay(new Ray(position, Vector3.Down), out var hit, offsetAboveGround, ground))
            position = hit.Point + Vector3.Up * offsetAboveGround;

        Transform.Pose = new Pose(position, eye.Euler.Y);
        camPositionOnShow = eye.Position;
    }

    protected override void OnEnable()
    {
        if (Eye is { } eye)
            Follow(eye);
    }

    protected override void OnFrame()
    {
        if (Eye is not { } eye)
            return;

        if (isFollowingPlayer)
            KeepInView(eye);

        if (camPositionOnShow is { } shownAt && Vector3.Distance(shownAt, eye.Position) >= distanceToAutoHide)
        {
            // Cleared so that one placing leads to one request at most.
            camPositionOnShow = null;
            RequestState(false);
        }
    }

    private Vector3 PointAhead(Transform eye) => eye.Position + eye.Forward.Flat.Normalized * distanceInFrontPlayer;

    private float AngleFromView(Transform eye, Vector3 position) => Vector3.Angle((position - eye.Position).Flat, eye.Forward.Flat);

    private void KeepInView(Transform eye)
    {
        // Two limits keep the screen from jittering. By default a turn starts beyond 30 degrees
        // and goes on until less than 5 remain, so at 20 a resting screen rests and a turning one
        // turns.
        var turns = isGUIRotatingAroundPlayer || AngleFromView(eye, Transform.Position) > maxGUISnapAngle;
        if (turns)
        {
            var wanted = PointAhead(eye) + Vector3.Up * yPositionOffset;
            var position = Vector3.Mix(eye.Position + cachedGUICameraDirection, wanted, rotateSpeed * Time.Delta);
            // Only the flat direction of the mix is kept; Follow supplies distance and height.
            cachedGUICameraDirection = (position - eye.Position).Flat.Normalized;
            isGUIRotatingAroundPlayer = AngleFromView(eye, position) >= minGUISnapAngle;
        }

        if (turns || !ignoreCameraShaking || IsBodyMoving)
            Follow(eye);
    }

    private void Follow(Transform eye)
    {
        var offset = cachedGUICameraDirection * distanceInFrontPlayer + Vector3.Up * yPositionOffset;
        Transform.Pose = new Pose(eye.Position + offset, offset.Yaw);
    }
}
