namespace Verdane.Engine.UI;

/// <summary>Has the keys that play the game work the controls below its object as well, while the <see cref="Focus"/> is on one of them.</summary>
public interface IFocusPlayer
{
    /// <summary>Moves the focus, in place of the gamepad's stick.</summary>
    Vector2 Push { get; }

    /// <summary>Submits the control, as the confirm key does.</summary>
    bool Submits { get; }
}
