namespace Verdane.Game.Player;

/// <summary>A thing in the world that opens a window when it is used.</summary>
public interface IWindowOpener
{
    /// <summary>Gives the previous window and the new one.</summary>
    event Action<ComponentLifecycleEvents?, ComponentLifecycleEvents?>? OnActiveWindowChanged;
}
