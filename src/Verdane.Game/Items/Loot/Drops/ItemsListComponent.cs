namespace Verdane.Game.Items;

/// <summary>What a world object gives when it is collected.</summary>
public class ItemsListComponent : Component
{
    internal List<Item> items = [];

    private List<Item>? replacement;

    public virtual List<Item> Items => replacement ?? items;

    public bool IsReplaced => replacement is not null;

    /// <summary>Lasts until the object goes back to its pool.</summary>
    public void Replace(List<Item> otherItems) => replacement = [.. otherItems];

    protected override void OnDisable() => replacement = null;
}
