namespace Verdane.Engine.Timing;

internal enum WaitKind
{
    Frame,
    EndOfFrame,
    PhysicsStep,
    Seconds,
    RealSeconds,
    Until,
    While,
    Operation,
    Task,
    Steps,
}
