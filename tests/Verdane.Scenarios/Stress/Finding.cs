namespace Verdane.Scenarios;

/// <summary>What a soak can turn up. The game logs some errors and warnings on purpose, so those two alone fail nothing.</summary>
public enum Finding
{
    Exception,
    StuckScreen,
    Disagreement,
    BadSave,
    HeldScene,
    Vanished,
    Doubled,
    Misplaced,
    Error,
    Warning,
}
