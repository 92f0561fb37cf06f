namespace Verdane.Content.Scenes;

/// <summary>Enemies and everything that spawns.</summary>
internal sealed class EnemiesSetup : AreaSetup
{
}
