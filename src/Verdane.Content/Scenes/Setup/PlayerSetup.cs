namespace Verdane.Content.Scenes;

/// <summary>The player's core, combat and progression.</summary>
internal sealed class PlayerSetup : AreaSetup
{
}
