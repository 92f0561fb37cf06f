namespace Verdane.Content.Scenes;

/// <summary>Items, loot and storage.</summary>
internal sealed class ItemsSetup : AreaSetup
{
}
