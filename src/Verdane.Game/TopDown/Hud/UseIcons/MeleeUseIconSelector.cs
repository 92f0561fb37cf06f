namespace Verdane.Game.TopDown;

/// <summary>The icon for blades and clubs.</summary>
public sealed class MeleeUseIconSelector : UseIconSelector
{
    protected override bool Suits(ItemBehavior item) => item is MeleeBehavior;
}
