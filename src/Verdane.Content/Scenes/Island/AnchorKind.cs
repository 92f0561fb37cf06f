namespace Verdane.Content.Scenes;

/// <summary>What a spot on the island has been kept free for.</summary>
public enum AnchorKind
{
    /// <summary>Where a player appears. Every place has one.</summary>
    Arrival,
    Campfire,
    Person,
    Merchant,
    Chest,

    /// <summary>The centre of an area, which has scenery in it: see <see cref="Island.ClearSpots"/>.</summary>
    Enemies,

    /// <inheritdoc cref="Enemies"/>
    Animals,

    /// <inheritdoc cref="Enemies"/>
    Gathering,

    /// <summary>Dry footing that faces water.</summary>
    Fishing,
    Nest,
    BossArena,
    AirDrop,
    Switchboard,
    Generator,
    Lever,
    Keypad,

    /// <summary>The foot of a climbing wall that is already there, facing it.</summary>
    ClimbingWall,
    Stash,
    Safe,
    Workbench,
    WaterBarrel,
    Garden,
    Seat,
    FiringLine,
    Target,
    Dummy,

    /// <summary>Open ground for whatever a story needs to put down.</summary>
    Spare,
}
