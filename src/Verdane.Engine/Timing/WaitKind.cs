namespace Verdane.Engine.Timing;

/// <summary>What a routine is waiting for.</summary>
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
