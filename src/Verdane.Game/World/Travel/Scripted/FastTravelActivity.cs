namespace Verdane.Game.World;

/// <summary>Moves the local player to a fixed spawn point when an event asks for it.</summary>
public class FastTravelActivity : Component
{
    internal FastTravelLocations location;

    public virtual void RunActivity() => FastTravelController.Instance.MovePlayerToLocation(location);
}
