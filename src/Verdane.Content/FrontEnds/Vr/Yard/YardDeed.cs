namespace Verdane.Content.FrontEnds.Vr;

/// <summary>What the practice yard invites to, in the order of its chalkboard.</summary>
internal enum YardDeed
{
    StackTheTins,
    ShootTheFigures,
    BreakACrate,
    RingTheBell,
    HoistTheFlag,
    LightTheTorch,
    LoadARevolver,
}
