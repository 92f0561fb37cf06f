namespace Verdane.Game.VrWeapons;

/// <summary>Reached by turning about a pivot, as a magazine is rocked into its well.</summary>
public sealed class RotationMovement : Component, ISlideSequenceElement
{
    [Wired] internal Transform pivotPoint;

    private Transform? objectToMove;

    // To the pivot, which may be swung about with the gun all the while.
    private Pose start;
    private float startAngle;

    public bool IsMovementDone => objectToMove is not null && SlidePath.IsAt(objectToMove.Position, Transform.Position);

    public void Initialize(Transform toMove, Transform objectHandle)
    {
        objectToMove = toMove;
        start = pivotPoint.Pose.Inverted * toMove.Pose;
        startAngle = GetHandRotationAngle(toMove.Position);
    }

    public void UpdateMovement(Vector3 handMovement)
    {
        var turn = Quaternion.AroundAxis(Vector3.Right, startAngle - GetHandRotationAngle(handMovement));
        objectToMove!.Pose = pivotPoint.Pose * new Pose(default, turn) * start;
    }

    private float GetHandRotationAngle(Vector3 point) => Vector3.Angle(pivotPoint.Position - point, pivotPoint.Position - Transform.Position);
}
