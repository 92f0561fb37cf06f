namespace Verdane.Game.Items;

/// <summary>A held item that is neither a weapon nor ever lies about, such as a canteen.</summary>
public sealed class UsableItemVR : ItemBehavior
{
    public override void Equip()
    {
        base.Equip();
        Get<IItemGrabbableProperties>()?.SetItemHold(Object, HandHoldType.StickUntilRegrab);
    }
}
