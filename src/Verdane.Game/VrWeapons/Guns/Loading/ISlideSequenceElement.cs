namespace Verdane.Game.VrWeapons;

/// <summary>A waypoint on the path of something that is pushed along it.</summary>
public interface ISlideSequenceElement
{
    bool IsMovementDone { get; }

    Transform Transform { get; }

    void Initialize(Transform objectToMove, Transform objectHandle);

    void UpdateMovement(Vector3 handMovement);
}
