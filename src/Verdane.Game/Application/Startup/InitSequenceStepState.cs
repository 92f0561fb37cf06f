namespace Verdane.Game.Application;

/// <summary>A step is Successful when its work is done, and Completed once it has finished on the main thread.</summary>
public enum InitSequenceStepState
{
    None = 0,
    Running = 1,
    Successful = 2,
    Failed = 3,
    Completed = 4,
}
