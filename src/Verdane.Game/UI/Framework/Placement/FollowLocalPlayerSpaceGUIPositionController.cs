/*
 * Records a screen's offset from the local player when Place is called, and reapplies it each
 * frame in Follow. The rotatePositionWithPlayer flag decides whether the screen swings round with
 * the player or just moves along. Disabling it forgets the placement, so Place must be called
 * again.
 */
namespace Verdane.Game.UI;

/// <summary>Keeps a screen where it was placed relative to the local player.</summary>
public sealed class FollowLocalPlayerSpaceGUIPositionController : WorldGUIPositionController
{
    internal bool isPositionOnStartAnOffset;
    internal bool rotatePositionWithPlayer;

    private Vector3? templateOffset;
    private Vector3? positionToPlayer;
    private Quaternion rotationToPlayer;

    private static Transform? Reference => PlayerIdentity.LocalPlayerInstance?.MovementTransformRoot ?? GameplayCamera.Current?.Transform;

    public override void Place(Vector3 targetPosition, Quaternion? rotation = null)
    {
        if (Reference is not { } reference)
            return;

        // Taken once, at the first successful placement, because following moves the screen away
        // from its starting position.
        templateOffset ??= isPositionOnStartAnOffset ? Transform.LocalPosition : Vector3.Zero;
        var toLocal = reference.Rotation.Inverted;
        positionToPlayer = toLocal * (targetPosition - reference.Position) + templateOffset;
        // Its meaning depends on the flag: either the screen's rotation relative to the player, or
        // the player's world rotation at placement, in which case the rotation argument is
        // ignored.
        rotationToPlayer = rotatePositionWithPlayer ? toLocal * (rotation ?? Quaternion.Identity) : reference.Rotation;
        Follow();
    }

    protected override void OnFrame() => Follow();

    protected override void OnDisable() => positionToPlayer = null;

    private void Follow()
    {
        if (positionToPlayer is not { } offset || Reference is not { } reference)
            return;

        // If a screen is placed 2 ahead and the player turns by 90 degrees, the first branch keeps
        // it ahead; the second leaves it in its old world direction.
        if (rotatePositionWithPlayer)
            Stand(reference.Position + reference.Rotation * offset, reference.Rotation * rotationToPlayer);
        else
            Stand(reference.Position + rotationToPlayer * offset, rotationToPlayer);
    }
}
