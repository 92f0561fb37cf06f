namespace Verdane.Game.Items;

/// <summary>A list that tells which item the player picked.</summary>
public interface ISelectableItemContainer
{
    event Action<int>? OnSelectedItemChanged;
}
