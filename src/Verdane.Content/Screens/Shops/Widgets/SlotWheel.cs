/*
 * Builds a hidden overlay with the equipment slots set in a circle. Build creates the input and
 * the selector, places one button per sector, and registers each with both: the input learns its
 * angle, the selector its range of angles. Slot makes a single button with its EquipmentSlotButton
 * and animator. The input is shared by the sectors, the selector and the Cancel button, so it has
 * to be created first.
 */
namespace Verdane.Content.Screens;

/// <summary>The wheel on which a menu asks which equipment slot an item goes into.</summary>
internal static class SlotWheel
{
    /// <summary>
    /// Slots are numbered from 0, so the count is the last index plus one.
    /// </summary>
    private const int Slots = SkillTrees.SecondExtraSlot + 1;
    /// <summary>
    /// An integer division, so the steps close the circle only if the count divides 360; 6 slots
    /// would give 60 degrees each.
    /// </summary>
    private const int SectorDegrees = 360 / Slots;

    /// <summary>Small enough for neighbours on the wheel to stay clear of each other.</summary>
    private static float SlotSize => Theme.IsTall ? 76 : 62;

    /// <summary>
    /// The distance from the wheel's middle to the middle of a slot, to be changed together with
    /// SlotSize. As an example, 8 slots would lie about 84 apart at radius 110, against a size of
    /// 76, and about 68 apart at radius 89, against 62.
    /// </summary>
    private static float Radius => Theme.IsTall ? 110 : 89;

    public static EquipmentSlotSelector Build()
    {
        var input = FrontEnd.Current.Fittings.NewSlotWheelInput();
        var selector = new EquipmentSlotSelector { itemCircleInput = input };
        // The disc reaches 5 past the outer edge of the slots: on a tall screen its diameter is
        // 220 + 76 + 10 = 306.
        var wheel = Ui.Area(
            Ui.Circle(Theme.Well, 2 * Radius + SlotSize + 10).Floating(),
            Ui.Icon(Icons.Swap, 40).Colored(Theme.Faint).Floating().As(out var middle)).Grow();

        for (var slot = 0; slot < Slots; slot++)
        {
            // Brings the angle into the range above -180 up to 180: 270 becomes -90, while 180
            // stays as it is.
            var angle = slot * SectorDegrees > 180 ? slot * SectorDegrees - 360 : slot * SectorDegrees;
            // Sine goes to x and cosine to y, so slot 0 lies straight along the y axis and an
            // angle of 90 along the x axis.
            var (sin, cos) = MathF.SinCos(angle * Scalar.ToRadians);
            var button = Slot(slot).Floating().Shifted(sin * Radius, cos * Radius);
            wheel.Holding(button);
            input.sectors.Add((button.Require<Button>(), angle));
            selector.itemFieldsProperties.Add(new(angle - SectorDegrees / 2, angle + SectorDegrees / 2, button));
        }

        // The corners beside the wheel have room for the rest.
        Ui.Layers(
            wheel,
            Ui.Column(
                Ui.Row(Ui.Heading("Inventory_ChooseSlot").Grow(), Ui.CloseButton().Named("Cancel").OnEscape().OnClick(input.Close))))
            .Named("SlotWheel").Grow().With(input).Hidden().Object.Add(selector);
        // Runs last, when every sector is registered and the selector is part of the scene.
        FrontEnd.Current.Fittings.AddToSlotWheel(selector, middle);
        return selector;
    }

    /// <summary>
    /// The number on the button is one higher than the index, so slot 0 reads 1.
    /// </summary>
    private static EquipmentSlotButton Slot(int slot)
    {
        var button = Ui.Area(
            Ui.Circle(Theme.Panel, SlotSize).Bordered(Theme.Line).Floating().As(out var disc),
            Ui.Frame(Theme.Common, 2).Rounded().Floating().Sized(SlotSize).Hidden().As(out var rim),
            Ui.Icon(size: 0.6f * SlotSize).Floating().Shifted(0, -6).As(out var icon),
            Ui.Small(Ui.Literal($"{slot + 1}")).Bold().Docked(Dock.Top, 2),
            Ui.Small().Docked(Dock.Bottom, 3).As(out var amount)).Named($"Slot{slot}").Sized(SlotSize)
                .With(new Button());

        // Indexes within WeaponSlots get the icon of their weapon type when empty. The extra slots
        // beyond that array get a plus, and the length check keeps them from reading past its end.
        return button.Object.Add(new EquipmentSlotButton
        {
            itemsList = GameItems.Catalogue,
            colorPalette = GamePalette.Colors,
            equipmentSlotNr = slot,
            useItemIcon = true,
            emptySlotItemIcon = slot < EquipmentTiles.WeaponSlots.Length ? OutfitLook.IconOf(EquipmentTiles.WeaponSlots[slot]) : Icons.Plus,
            lockedSlotItemIcon = Icons.Lock,
            icon = icon,
            amount = amount,
            rarity = rim.ByRarity(),
            isShowingAmountCounter = false,
            colorOfUnactiveCategory = Theme.Faint,
            scaleOfLockIcon = new Vector2(0.45f),
            eqipmentSlotAnimator = button.Object.Add(new EquipmentSlotAnimator
            {
                background = disc,
                normalBackground = Theme.Panel,
                highlightBackground = Theme.Accent.WithAlpha(0.6f),
                highlightOffset = 0,
            }),
        });
    }
}
