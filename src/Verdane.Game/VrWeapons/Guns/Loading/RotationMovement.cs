namespace Verdane.Game.VrWeapons;

/// <summary>Reached by turning about a pivot, as a magazine is rocked into its well.</summary>
public sealed class RotationMovement : Component, ISlideSequenceElement
{
    [Wired] internal Transform pivotPoint;

    private Transform? objectToMove;
    private float startAngle;

    public bool IsMovementDone => objectToMove is not null && SlidePath.IsAt(objectToMove.Position, Transform.Position);

    public void Initialize(Transform toMove, Transform objectHandle)
    {
        objectToMove = toMove;
        startAngle = GetHandRotationAngle(toMove.Position);
    }

    public void UpdateMovement(Vector3 handMovement)
    {
        var angle = GetHandRotationAngle(handMovement);
        var turn = Quaternion.AroundAxis(pivotPoint.Right, startAngle - angle);
        var pivot = pivotPoint.Position;
        objectToMove!.Pose = new Pose(pivot + turn * (objectToMove.Position - pivot), turn * objectToMove.Rotation);
        startAngle = angle;
    }

    private float GetHandRotationAngle(Vector3 point) => Vector3.Angle(pivotPoint.Position - point, pivotPoint.Position - Transform.Position);
}
