using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Takes an item out of the backpack's page into the hand that points at it and closes.</summary>
public sealed class VRGripItemEquip : Component
{
    [Wired] internal InventoryView inventoryView;
    [Wired] internal ItemInteractionView itemInteractionView;
    [Wired] internal BoundAction leftGripAction;
    [Wired] internal BoundAction rightGripAction;

    protected override void OnEnable()
    {
        leftGripAction.Performed += TakeLeft;
        rightGripAction.Performed += TakeRight;
    }

    protected override void OnDisable()
    {
        leftGripAction.Performed -= TakeLeft;
        rightGripAction.Performed -= TakeRight;
    }

    private void TakeLeft(BoundAction action) => Take(PLMHandSide.Left);

    private void TakeRight(BoundAction action) => Take(PLMHandSide.Right);

    private void Take(PLMHandSide side)
    {
        foreach (var pointer in PLMInputModule.Instance.Pointers)
        {
            if (pointer.HandSide != side || pointer.CurrentUIElement?.GetInParents<ItemCell>() is not { } cell)
                continue;
            inventoryView.SelectItem(cell.Index);
            itemInteractionView.UseInHand(UserGameSettings.Settings.isRightHandDominant == (side == PLMHandSide.Right));
            return;
        }
    }
}
