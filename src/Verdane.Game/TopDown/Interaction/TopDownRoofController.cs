/*
 * Ties the trigger's enter and exit events to one switch that hides the roof and marks the shelter
 * as looked into, then undoes both.
 */
namespace Verdane.Game.TopDown;

/// <summary>Takes the roof off while the local player is inside.</summary>
public sealed class TopDownRoofController : Component
{
    [Wired] internal SceneObject roof;
    [Wired] internal Shelter shelter;
    [Wired] internal LocalPlayerTriggerEvents triggerEvents;

    protected override void OnCreate()
    {
        triggerEvents.onTriggerEnter += Hide;
        triggerEvents.onTriggerExit += Show;
    }

    private void Hide(Collider player) => Lift(true);

    private void Show(Collider player) => Lift(false);

    private void Lift(bool isLifted)
    {
        // One flag drives both: true makes the roof inactive and IsLookedInto true.
        roof.SetActive(!isLifted);
        shelter.IsLookedInto = isLifted;
    }
}
