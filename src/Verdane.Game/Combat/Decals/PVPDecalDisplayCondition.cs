/*
 * Asks the room's settings anew at each check and ignores what was struck.
 */
namespace Verdane.Game.Combat;

/// <summary>Holds in PVP rooms.</summary>
public sealed class PVPDecalDisplayCondition : DecalDisplayCondition
{
    public override bool IsSatisfied(DecalCollisionInfo hitInfo) => RoomSettingsController.Instance.IsRoomPVP;
}
