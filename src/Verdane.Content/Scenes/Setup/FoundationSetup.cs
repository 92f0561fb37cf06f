namespace Verdane.Content.Scenes;

/// <summary>Start-up, settings, audio and the frame of every scene.</summary>
internal sealed class FoundationSetup : AreaSetup
{
}
