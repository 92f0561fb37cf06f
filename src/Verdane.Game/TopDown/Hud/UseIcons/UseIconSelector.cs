namespace Verdane.Game.TopDown;

/// <summary>A selector with one icon.</summary>
public abstract class UseIconSelector : Component, IUseIconSelector
{
    /// <summary>Left empty, the item's own picture.</summary>
    internal Sprite? icon;

    protected ItemBehavior? Item { get; private set; }

    public void OnSelectedItemChanged(ItemBehavior? item) => Item = item;

    public bool IsIconOfThisType() => Item.Exists() && Suits(Item);

    public Sprite? GetIcon() => icon ?? Item?.ItemData.GetIcon();

    protected abstract bool Suits(ItemBehavior item);
}
