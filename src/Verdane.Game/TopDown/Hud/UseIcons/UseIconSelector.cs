namespace Verdane.Game.TopDown;

/// <summary>A selector with one icon.</summary>
public abstract class UseIconSelector : Component, IUseIconSelector
{
    internal Sprite? icon;

    protected ItemBehavior? Item { get; private set; }

    public void OnSelectedItemChanged(ItemBehavior? item) => Item = item;

    public bool IsIconOfThisType() => Item.Exists() && Suits(Item);

    public Sprite? GetIcon() => icon;

    protected abstract bool Suits(ItemBehavior item);
}
