namespace Verdane.Engine.Scenes;

/// <summary>A wired event of any number of arguments.</summary>
public interface IWiredEvent
{
    /// <summary>The listeners that content wired.</summary>
    int WiredCount { get; }

    /// <summary>All listeners, wired or added at run time.</summary>
    int ListenerCount { get; }
}
