namespace Verdane.Content.Models;

/// <summary>The names of the marks that props and buildings carry.</summary>
public static class PropMarks
{
    /// <summary>Where the prop's moving part goes; that part is modelled around its own pivot.</summary>
    public const string Hinge = "Hinge";

    public const string Wheel = "Wheel";
    public const string Headlight = "Headlight";
    public const string Seat = "Seat";

    /// <summary>Where a missing part belongs, and where that lies ready.</summary>
    public const string Slot = "Slot";

    public const string Tray = "Tray";

    /// <summary>Where fuel is poured in.</summary>
    public const string Cap = "Cap";

    /// <summary>The hinge side of a doorway, at floor level.</summary>
    public const string Door = "Door";

    /// <summary>A light that burns at night.</summary>
    public const string Lamp = "Lamp";

    /// <summary>The base of an open flame.</summary>
    public const string Flame = "Flame";

    /// <summary>A floor that the game puts down here, which only the walk mesh has to know of. It is a box, as a solid is.</summary>
    public const string Floor = "Floor";

    /// <summary>Free floor inside a building where a chest can stand.</summary>
    public const string Loot = "Loot";
}
