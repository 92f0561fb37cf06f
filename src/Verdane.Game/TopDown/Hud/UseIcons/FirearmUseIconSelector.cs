namespace Verdane.Game.TopDown;

/// <summary>The icon for guns.</summary>
public sealed class FirearmUseIconSelector : UseIconSelector
{
    protected override bool Suits(ItemBehavior item) => item is FirearmBehavior;
}
