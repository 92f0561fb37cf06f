/*
 * While enabled, a grip looks up the cell under that hand's pointer, selects it and has it used in
 * that hand. An item let go over such a cell goes the other way, into the inventory. Both paths
 * ask FindCell, so a hand that points at no cell beneath a component of this type changes nothing.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>
/// Takes an item out of the backpack's page into the hand that points at it and closes. What that hand held goes into the backpack instead.
/// </summary>
public sealed class VRGripItemEquip : Component
{
    [Wired] internal InventoryView inventoryView;
    [Wired] internal ItemInteractionView itemInteractionView;
    [Wired] internal BoundAction leftGripAction;
    [Wired] internal BoundAction rightGripAction;

    private HandsController? hands;

    /// <summary>What a hand would take if it closed now.</summary>
    public static ItemCell? FindCell(PLMHandSide side)
    {
        foreach (var pointer in PLMInputModule.Instance.Pointers)
        {
            if (pointer.HandSide == side && pointer.CurrentUIElement?.GetInParents<ItemCell>() is { } cell
                && cell.Object.GetInParents<VRGripItemEquip>() is not null)
            {
                return cell;
            }
        }

        return null;
    }

    protected override void OnEnable()
    {
        leftGripAction.Performed += TakeLeft;
        rightGripAction.Performed += TakeRight;
        // Kept in a field so that OnDisable unsubscribes from the same object, even if the local
        // player is another by then.
        hands = PlayerIdentity.LocalPlayerInstance?.Get<HandsController>();
        hands?.OnItemLetGo += Exchange;
    }

    protected override void OnDisable()
    {
        leftGripAction.Performed -= TakeLeft;
        rightGripAction.Performed -= TakeRight;
        hands?.OnItemLetGo -= Exchange;
    }

    private static void Exchange(PLMHandGrabber hand, ItemBehavior item)
    {
        if (FindCell(hand.HandSide) is null || PlayerIdentity.LocalPlayerInstance is not { } player)
            return;
        if (player.Inventory.IsItemEquipped(item))
            player.Inventory.TryUnequipItem(item, false);
        else
            item.Get<ICollectable>()?.Collect();
    }

    private void TakeLeft(BoundAction action) => Take(PLMHandSide.Left);

    private void TakeRight(BoundAction action) => Take(PLMHandSide.Right);

    private void Take(PLMHandSide side)
    {
        if (FindCell(side) is not { } cell)
            return;
        // UseInHand is told no item, so the selection has to come first.
        inventoryView.SelectItem(cell.Index);
        // True stands for the dominant hand: with a left-handed player, the left grip compares
        // false with false and gives true.
        itemInteractionView.UseInHand(UserGameSettings.Settings.isRightHandDominant == (side == PLMHandSide.Right));
    }
}
