namespace Verdane.Game.TopDown;

/// <summary>The icon for bows.</summary>
public sealed class BowUseIconSelector : UseIconSelector
{
    protected override bool Suits(ItemBehavior item) => item is BowBehaviour;
}
