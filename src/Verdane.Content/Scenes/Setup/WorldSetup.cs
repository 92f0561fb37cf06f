namespace Verdane.Content.Scenes;

/// <summary>The clock, the map and the island's activities.</summary>
internal sealed class WorldSetup : AreaSetup
{
}
