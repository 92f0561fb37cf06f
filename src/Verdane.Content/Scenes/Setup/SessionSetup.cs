namespace Verdane.Content.Scenes;

/// <summary>Saves and the network session.</summary>
internal sealed class SessionSetup : AreaSetup
{
}
