namespace Verdane.Game.Pellam;

/// <summary>What keeps a grab going.</summary>
public enum PLMGrabTrigger
{
    /// <summary>The control, for as long as it is held.</summary>
    Active,

    /// <summary>Nothing, until the control is used again.</summary>
    Toggle,

    /// <summary>Nothing, until code lets go.</summary>
    ManualRelease,
}
