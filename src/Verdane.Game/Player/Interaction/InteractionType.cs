namespace Verdane.Game.Player;

/// <summary>The kinds of interaction that the HUD can offer.</summary>
public enum InteractionType
{
    None = 0,
    PickUp = 1,
    Campfire = 2,
    Talk = 3,
    GetIn = 4,
    FastTravel = 5,
    Chest = 6,
    Stash = 7,
    Doors = 8,
    Safe = 9,
}
