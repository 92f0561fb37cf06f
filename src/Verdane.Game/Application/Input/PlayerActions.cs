/*
 * Looks up the character's actions by name at construction, so a name here must match one in the
 * asset's "Player" map.
 */
namespace Verdane.Game.Application;

/// <summary>The actions that steer the character.</summary>
public sealed class PlayerActions(ActionMap map)
{
    public BoundAction Look { get; } = map["Look"];

    public BoundAction Movement { get; } = map["Movement"];

    public BoundAction Use { get; } = map["Use"];

    public BoundAction Interact { get; } = map["Interact"];

    public BoundAction SecondaryUse { get; } = map["SecondaryUse"];

    public BoundAction Reload { get; } = map["Reload"];

    public BoundAction Zoom { get; } = map["Zoom"];

    /// <summary>
    /// One action feeds two events: InputController raises the fishing one when it starts and the
    /// vehicle one when it performs.
    /// </summary>
    public BoundAction VehicleSummon { get; } = map["VehicleSummon"];

    public BoundAction UseSkill { get; } = map["UseSkill"];

    public BoundAction Sprint { get; } = map["Sprint"];

    public BoundAction PushToTalk { get; } = map["PushToTalk"];

    public BoundAction Point { get; } = map["Point"];
}
