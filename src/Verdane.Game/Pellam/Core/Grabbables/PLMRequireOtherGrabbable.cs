namespace Verdane.Game.Pellam;

/// <summary>A part that can be held only while what it is part of is held too.</summary>
public class PLMRequireOtherGrabbable : Component
{
    [Wired] public PLMGrabbable Grabbable { get; set; }

    public bool DropIfReleased { get; set; }

    /// <summary>Whether the other hand takes the whole, unless it is closer to how it would hold the part.</summary>
    public bool YieldsToWhole { get; set; }

    /// <summary>Whether the hand that drops the part then takes the whole.</summary>
    public bool GrabRequiredIfReleased { get; set; }
}
