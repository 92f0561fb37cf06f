namespace Verdane.Headset;

/// <summary>A key that does something now, in the order in which they are listed.</summary>
internal enum Hint
{
    Throw,
    Climb,
    Move,
    Turn,
    Slide,
    Stash,
    FitLeft,
    FitRight,
    PutDownLeft,
    PutDownRight,
    TakeLeft,
    TakeRight,
    Use,
    Press,
    Light,
    Pour,
    Skewer,
    Cast,
    Reel,
    Holsters,
    PutAway,
    Wheel,
    Strike,
    Draw,
    Consume,
    Fire,
    Aim,
    Reload,
}
