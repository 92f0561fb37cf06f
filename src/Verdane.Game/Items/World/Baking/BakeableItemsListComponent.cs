namespace Verdane.Game.Items;

/// <summary>The items that one piece of food is when raw, baked and burned.</summary>
public sealed class BakeableItemsListComponent : ItemsListComponent
{
    [Wired] internal ItemBehavior itemBehavior;
    internal List<BakeableItemData> bakeableItemsList = [];

    private BakeState? bakeState;

    /// <summary>How far the food has got: as its item says, unless baking has said otherwise since the object became that item.</summary>
    public BakeState BakeState
    {
        get => bakeState ?? bakeableItemsList.First(entry => entry.Item == itemBehavior.ItemData).BakeState;
        set => bakeState = value;
    }

    public override List<Item> Items => [.. bakeableItemsList.Where(entry => entry.BakeState == BakeState).Select(entry => entry.Item)];

    public Item GetItemBasedOnBakeState(BakeState state) => bakeableItemsList.First(entry => entry.BakeState == state).Item;

    protected override void OnCreate() => itemBehavior.OnInit += () => bakeState = null;

    public sealed record BakeableItemData(BakeState BakeState, Item Item);
}
