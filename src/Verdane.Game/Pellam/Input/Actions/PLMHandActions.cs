/*
 * Looks up the actions of one hand's map by name, once, and keeps them as typed properties so that
 * callers need no strings. PLMInputActions builds one for each hand out of its own parsed asset,
 * so two instances of it share no PLMHandActions. The names here have to match those in the map.
 */
namespace Verdane.Game.Pellam;

/// <summary>The actions of one hand's controller.</summary>
public sealed class PLMHandActions(ActionMap map)
{
    /// <summary>
    /// This and the lookups below run during construction, so replacing an action in the map later
    /// does not change what these properties return.
    /// </summary>
    public BoundAction TriggerPress { get; } = map["TriggerPress"];

    public BoundAction Trigger { get; } = map["Trigger"];

    public BoundAction PrimaryButton { get; } = map["PrimaryButton"];

    public BoundAction PrimaryTouch { get; } = map["PrimaryTouch"];

    public BoundAction Menu { get; } = map["Menu"];

    public BoundAction Primary2DAxis { get; } = map["Primary2DAxis"];

    public BoundAction Primary2DAxisClick { get; } = map["Primary2DAxisClick"];

    public BoundAction Primary2DAxisTouch { get; } = map["Primary2DAxisTouch"];

    public BoundAction Secondary2DAxis { get; } = map["Secondary2DAxis"];

    public BoundAction Secondary2DAxisClick { get; } = map["Secondary2DAxisClick"];

    public BoundAction Secondary2DAxisTouch { get; } = map["Secondary2DAxisTouch"];

    public BoundAction Grip { get; } = map["Grip"];

    public BoundAction GripPress { get; } = map["GripPress"];

    public BoundAction GripForce { get; } = map["GripForce"];

    public BoundAction SecondaryButton { get; } = map["SecondaryButton"];

    public BoundAction SecondaryTouch { get; } = map["SecondaryTouch"];

    public BoundAction TriggerTouch { get; } = map["TriggerTouch"];

    public BoundAction ControllerPosition { get; } = map["ControllerPosition"];

    public BoundAction ControllerRotation { get; } = map["ControllerRotation"];
}
