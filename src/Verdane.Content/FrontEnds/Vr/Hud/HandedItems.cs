using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>What joins the items in hands to what is written about them.</summary>
internal static class HandedItems
{
    /// <summary>Lets a hand take things out of the backpack's page of the menu.</summary>
    public static void AddToBackpack(SceneDraft scene)
    {
        var page = scene.Find<InventoryView>();
        page.Object.Add(new VRGripItemEquip
        {
            inventoryView = page,
            itemInteractionView = page.Object.GetInChildren<ItemInteractionView>(includeInactive: true)!,
            leftGripAction = HandControls.Left.GripPress,
            rightGripAction = HandControls.Right.GripPress,
        });
    }

    /// <summary>
    /// The hand that presses it gets the item, and the other keeps what it holds. Only a hand with a skewer keeps that when food for it is
    /// chosen, and the other way round.
    /// </summary>
    public static Button UseButton(ItemInteractionView view)
    {
        view.keepsOtherHand = true;
        var button = new DetectWhichHandButton();
        button.OnClickWithHand.Wire(side =>
        {
            var isDominant = UserGameSettings.Settings.isRightHandDominant == (side == PLMHandSide.Right);
            var isPair = PlayerIdentity.LocalPlayerInstance?.Inventory.ItemIn(isDominant) is { } held
                && view.Item?.Prefab?.Get<ItemBehavior>() is { } chosen
                && Skewer.IsPair(held, chosen);
            view.UseInHand(isDominant != isPair);
        });
        return button;
    }

    /// <summary>Shows over what can be filled how much is left in it, to whoever holds it.</summary>
    public static void AddGauge(EdibleItem food)
    {
        var solid = food.Require<BoxCollider>();
        var gauge = food.Object.Child("Left").Inactive();
        // At the mouth it would hide everything.
        gauge.Add(new SizeInView { fullSizeDistance = 0.45f });
        var canvas = gauge.Child("Panel").WorldPanel(
            0.0007f, Ui.Plate(Ui.Strong().Centered().As(out var percent), Ui.Bar(Theme.Good, 6).Width(70).As(out var bar)).Gap(2));
        canvas.FacesCamera = true;
        gauge.Add(new GrabbableItemLabelPositioner
        {
            pivot = food.Object.Child("Middle").At(solid.Center).Transform, offset = solid.Size.Y / 2 + 0.09f, canvas = canvas,
        });
        food.usableItemInfoController = gauge.Add(new InfoSliderController { imageToFill = bar.Filling!, percentText = percent });
        food.Object.Add(new ObjectForLocalPlayerEnabler { itemBehavior = food.ItemBehavior, objectToEnable = gauge });
    }
}
