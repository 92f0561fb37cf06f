namespace Verdane.Content.FrontEnds.TopDown;

/// <summary>The equipment wheels in the middle of the screen, for a mouse, a finger or a gamepad.</summary>
internal static class ScreenWheels
{
    private static readonly MinMax<float> Reach = new(ItemWheels.Inner * 0.6f, 4 * ItemWheels.Outer);

    /// <returns>The readout of the held item, which is shown under the wheel.</returns>
    public static ItemInfoUI Add(SceneObject root, HudArrangement arrangement)
    {
        var inHand = ItemWheels.InHand();
        ItemWheels.Add(root, AddInput, Ui.Cover(Theme.Scrim.WithAlpha(0.35f)), inHand, arrangement.IsLow);
        return inHand;

        void AddInput(UiRect wheel, ItemWheel entry, ItemWheelViewController view)
        {
            var pointer = Ui.Circle(Color.Clear, 1).Named("Pointer").Floating().With(new SelectionPointerUI { activeColor = Color.Clear });
            view.weaponCircleInput = entry.itemWheelInput = wheel.Holding(pointer).Object.Add(new MobileDirectionalItemWheelInput
            {
                selectionPointer = pointer.Require<SelectionPointerUI>(),
                distanceFromCenter = Reach,
            });
            arrangement.AddToWheel(wheel.Object, view, Reach);
            entry.openAction = ActionReference.Global(view.ItemWheelType == ItemWheelType.Weapon ? "ShowWeaponSelect" : "ShowItemSelect");
        }
    }
}
