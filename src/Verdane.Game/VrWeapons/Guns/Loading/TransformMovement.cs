/*
 * Puts the object right at the point it is given, which the caller keeps on the line to this
 * waypoint. Initialize must come first.
 */
namespace Verdane.Game.VrWeapons;

/// <summary>Reached in a straight line.</summary>
public sealed class TransformMovement : Component, ISlideSequenceElement
{
    private Transform? objectToMove;

    public bool IsMovementDone => objectToMove is not null && SlidePath.IsAt(objectToMove.Position, Transform.Position);

    public void Initialize(Transform toMove, Transform objectHandle) => objectToMove = toMove;

    public void UpdateMovement(Vector3 handMovement) => objectToMove!.Position = handMovement;
}
