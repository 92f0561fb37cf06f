namespace Verdane.Game.Quests;

/// <summary>One thing for the player to do, and what the overlay says about it.</summary>
public sealed class TutorialState
{
    public readonly WiredEvent OnTutorialElementCompleted = new();

    [Wired] internal TutorialElement tutorialElement;
    internal string description = "";

    /// <summary>For a description that names keys.</summary>
    internal string? gamepadDescription;

    /// <summary>When off, the lesson waits with its overlay hidden until something else starts the element.</summary>
    internal bool autoStart = true;

    internal bool displayDimming = true;

    public string Description =>
        DeviceDetector.CurrentController == ControllerType.Gamepad ? gamepadDescription ?? description : description;
}
