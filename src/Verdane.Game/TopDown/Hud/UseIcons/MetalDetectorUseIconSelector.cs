namespace Verdane.Game.TopDown;

/// <summary>The icon for the metal detector.</summary>
public sealed class MetalDetectorUseIconSelector : UseIconSelector
{
    protected override bool Suits(ItemBehavior item) => item.Get<MetalDetectorController>() is not null;
}
