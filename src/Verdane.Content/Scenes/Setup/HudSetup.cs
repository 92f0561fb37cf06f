namespace Verdane.Content.Scenes;

/// <summary>The heads-up display.</summary>
internal sealed class HudSetup : AreaSetup
{
}
