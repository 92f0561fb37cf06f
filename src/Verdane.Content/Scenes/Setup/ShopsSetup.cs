namespace Verdane.Content.Scenes;

/// <summary>Appearance, shops and inventory screens.</summary>
internal sealed class ShopsSetup : AreaSetup
{
}
