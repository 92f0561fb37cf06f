namespace Verdane.Content.Models;

/// <summary>The names of the marks that weapons and tools carry.</summary>
public static class ItemMarks
{
    /// <summary>Where a shot, a flame or a stream leaves, facing its way.</summary>
    public const string Muzzle = "Muzzle";

    /// <summary>What the eye looks through to aim, where a gun has more than a bead to look past.</summary>
    public const string Sight = "Sight";

    /// <summary>Where casings leave, facing their way.</summary>
    public const string EjectionPort = "Ejection port";

    /// <summary>The pivots of a revolver's hammer and cylinder, and of barrels that tip down.</summary>
    public const string Hammer = "Hammer";
    public const string Crane = "Crane";
    public const string Barrels = "Barrels";

    /// <summary>The pin that a gun's trigger turns about.</summary>
    public const string Trigger = "Trigger";

    public const string OffHand = "Off hand";
    public const string Magazine = "Magazine";

    /// <summary>What a curved magazine turns about as it is hooked into a gun and rocked home. One that goes straight in has none.</summary>
    public const string Hook = "Hook";

    /// <summary>The far end of a blade, a rod, a skewer or a detector.</summary>
    public const string Tip = "Tip";

    /// <summary>The middle of a bow's string at rest.</summary>
    public const string Nock = "Nock";

    /// <summary>Each ring that a fishing line runs through, from the reel outwards.</summary>
    public const string Guide = "Guide";

    public const string Crank = "Crank";
}
