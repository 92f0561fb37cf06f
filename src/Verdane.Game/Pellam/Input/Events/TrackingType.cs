/*
 * Says which parts of the pose are applied; the other stays.
 */
namespace Verdane.Game.Pellam;

public enum TrackingType
{
    RotationAndPosition = 0,
    RotationOnly = 1,
    PositionOnly = 2,
}
