namespace Verdane.Headset;

/// <summary>Why a hand could not do what it was asked.</summary>
public enum Refusal
{
    OutOfReach,

    /// <summary>Something is in the way, or holds on to it.</summary>
    Blocked,

    /// <summary>Another player has it in hand, and would have to put it down.</summary>
    HeldByFriend,

    /// <summary>The thing hangs elsewhere on the body, or nowhere.</summary>
    WrongPlace,

    /// <summary>Nothing hangs where the hand was to take something from.</summary>
    NothingThere,

    /// <summary>There is nothing to put into the backpack.</summary>
    EmptyHanded,

    /// <summary>The player looks at nothing that a hand could take.</summary>
    NothingToTake,
    NoAmmunition,

    /// <summary>What would fit the gun lies in a drawer that is shut.</summary>
    AmmunitionInDrawer,

    /// <summary>Nothing is there to be put on the skewer.</summary>
    NoFood,

    /// <summary>Raw food is for a skewer in the other hand, which has none.</summary>
    NoSkewer,

    /// <summary>The player is too well for this medicine.</summary>
    NotNeeded,

    /// <summary>A bottle that can be filled again has nothing left.</summary>
    Empty,

    /// <summary>The thing can be put away, but not laid down or thrown.</summary>
    StaysInHand,

    /// <summary>What is laid into a fire is lost from sight, and does not roast there.</summary>
    IntoFire,

    /// <summary>Something too low to be seen keeps the player from walking on.</summary>
    LowObstacle,

    /// <summary>The player's settings say that they walk.</summary>
    TeleportingIsOff,

    /// <summary>The settings say that the player teleports.</summary>
    WalkingIsOff,
    CannotClimb,
}
