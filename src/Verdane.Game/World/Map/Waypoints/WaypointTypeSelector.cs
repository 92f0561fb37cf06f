/*
 * Turns the index of the selected radio button into a waypoint kind, through a list that must
 * follow the order of the buttons.
 */
namespace Verdane.Game.World;

/// <summary>Which kind of waypoint a tap on the map places.</summary>
public sealed class WaypointTypeSelector : Component
{
    [Wired] internal RadioButtonsController radioButtonsController;
    internal List<MapWaypointType> waypointTypeInRadioButtons = [];

    /// <summary>
    /// GlobalPointOfInterest, the enum's zero, until a button is selected.
    /// </summary>
    public MapWaypointType WaypointType { get; private set; }

    public void SetWaypointAtIndex(int index) => WaypointType = waypointTypeInRadioButtons[index];

    protected override void OnCreate() => radioButtonsController.OnRadioButtonSelected += SetWaypointAtIndex;
}
