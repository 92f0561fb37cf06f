/*
 * Finds the entry for the side that the pouch belongs on, moves this object to its attach point
 * and keeps its spawn point for AmmoPouch.
 */
namespace Verdane.Game.VrPlayer;

/// <summary>Hangs a pouch where the free hand gets at it.</summary>
public sealed class AmmoContainerPositionChanger : Component
{
    internal List<ContainerPosition> containerPositions = [];

    public Transform AmmoSpawnPoint { get; private set; } = null!;

    public void UpdateContainerPosition(AmmoContainerHandRelation relation, bool isRightHandDominant)
    {
        // Two equal answers mean right: a left-handed player's Offhand pouch gives false == false.
        var isRight = isRightHandDominant == (relation == AmmoContainerHandRelation.Dominant);
        var side = isRight ? ContainerSlotPosition.RightHand : ContainerSlotPosition.LeftHand;
        if (containerPositions.Find(position => position.Hand == side) is not { } place)
            return;
        Transform.Pose = place.AttachPoint.Pose;
        AmmoSpawnPoint = place.AmmoSpawnPoint;
    }
}
