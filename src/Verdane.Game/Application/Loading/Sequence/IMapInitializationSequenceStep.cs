namespace Verdane.Game.Application;

/// <summary>A step between a map scene's start and its readiness.</summary>
public interface IMapInitializationSequenceStep
{
    event Action? Completed;

    bool IsCompleted { get; }

    /// <summary>Called for every step before any runs.</summary>
    void Initialize();

    /// <summary>May be called again when another step completes out of turn.</summary>
    void Run();
}
