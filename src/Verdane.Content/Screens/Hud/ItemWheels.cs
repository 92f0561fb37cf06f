/*
 * Builds the weapon wheel and the wheel of usables on one canvas, with a single selector that
 * holds both. Add creates the selector first, then the surround with the switch button, then the
 * wheels. For each, Wheel makes the hub and the view, AddSectors fills the ring and the angle
 * ranges, and the caller's InputAdder comes after that. Angles are degrees clockwise from the top.
 * InHand is apart from this and builds the readout of the held item.
 */
namespace Verdane.Content.Screens;

/// <summary>The two rings of equipment: weapons, and things to use.</summary>
internal static class ItemWheels
{
    /// <summary>
    /// With Inner, this gives a ring 110 deep whose middle lies at 160. The surround is placed by
    /// Outer as well, so it moves along when the ring grows.
    /// </summary>
    public const float Outer = 215;
    public const float Inner = 105;

    /// <summary>
    /// Taken off the drawn arc only; the angle ranges in AddSectors still meet without a gap.
    /// </summary>
    private const float GapDegrees = 2;
    private const float RimWidth = 6;

    /// <summary>Clockwise from the top, with empty hands at the bottom.</summary>
    private static readonly Slot[] Weapons =
    [
        new(1, WeaponTypes.Pistol, Icons.Pistol),
        new(2, WeaponTypes.Shotgun, Icons.Shotgun),
        new(3, WeaponTypes.Rifle, Icons.Rifle),
        new(-1, WeaponTypes.EmptyHands, Icons.Hand),
        new(4, WeaponTypes.NotWeapon, Icons.Bow),
        new(0, WeaponTypes.Melee, Icons.Knife),
    ];

    /// <summary>
    /// Four slots make sectors of 90 degrees, so the empty hands at index 2 land on 180, the
    /// bottom, as index 3 does among the six weapons.
    /// </summary>
    public static readonly Slot[] Usables =
    [
        new(5, WeaponTypes.NotWeapon, Icons.Plus),
        new(6, WeaponTypes.NotWeapon, Icons.Plus),
        new(-1, WeaponTypes.EmptyHands, Icons.Hand),
        new(7, WeaponTypes.NotWeapon, Icons.Plus),
    ];

    /// <summary>Completes a wheel with what points at it and chooses from it.</summary>
    public delegate void InputAdder(UiRect wheel, ItemWheel entry, ItemWheelViewController view);

    /// <param name="root">Becomes the canvas of both wheels.</param>
    /// <param name="backdrop">Is behind whichever of them is open.</param>
    /// <param name="readout">Stands under it, or beside it where the screen is low.</param>
    public static void Add(
        SceneObject root, InputAdder addInput, Component? backdrop = null, Component? readout = null, bool isLow = false)
    {
        // Comes first, because the switch button reads wheelLockController from it and the
        // surround binds PutAway.
        var selector = root.Add(new ItemSelectorViewController
        {
            wheelLockController = root.Add(new ItemWheelLockController()),
            closeButtonSound = root.Add(new ButtonSound { buttonType = ButtonSoundController.ButtonType.Close, assingOnStart = false }),
            openAction = ActionReference.Global("ShowQuickSlots"),
            switchWheelAction = ActionReference.Global("SwitchQuickSlots"),
        });
        // On a low screen the switch and the readout stand 323 to the right of the centre;
        // otherwise they are 277 below it, 62 past the rim.
        var surround = Ui.Area(
            backdrop,
            isLow
                ? Ui.Column(Switch(selector), readout).Gap(Theme.Wide).Across(Align.Center).Floating().Shifted(Outer + 108, 0)
                : Ui.Row(Switch(selector), readout).Floating().Shifted(0, -Outer - 62))
            .Named("Surround").Stretched().Hidden().With(new BackButtonClickTrigger { goBack = selector.PutAway });
        selector.surround = surround.Object;
        root.Hud(
            HudOrders.Wheel, Wheel(selector, ItemWheelType.Weapon, Weapons, addInput), Wheel(selector, ItemWheelType.Usables, Usables, addInput));
        UiRect.Of(root).Holding(surround);
        // Holding has just added the surround after the wheels; the first place puts it behind
        // them, so that the backdrop does not cover a wheel.
        surround.Object.SiblingIndex = 0;
    }

    /// <summary>Fills a ring between two radii.</summary>
    public static void AddSectors(UiRect wheel, ItemWheelViewController view, Slot[] slots, float inner, float outer)
    {
        // Whole-number division: six slots give 60 and four give 90. The number of slots has to
        // divide 360 into even degrees, or the halves below leave part of the circle in no range.
        var degrees = 360 / slots.Length;
        foreach (var (index, slot) in slots.Index())
        {
            // Angles past 180 become negative: of six slots, index 4 goes from 240 to -120 and
            // index 5 from 300 to -60. Index 3 stays at 180, so its range is 150 to 210 and passes
            // the half turn.
            var angle = index * degrees > 180 ? index * degrees - 360 : index * degrees;
            var button = Sector(slot, angle, degrees, inner, outer);
            wheel.Holding(button);
            view.itemFieldsProperties.Add(new(angle - degrees / 2, angle + degrees / 2, button));
        }
    }

    private static UiRect Wheel(ItemSelectorViewController selector, ItemWheelType type, Slot[] slots, InputAdder addInput)
    {
        var hub = Hub(type).Floating();
        var wheel = Ui.Area(hub).Named($"{type}Wheel").Sized(2 * Outer + 60).Floating().Hidden();
        var view = wheel.Object.Add(new ItemWheelViewController
        {
            itemWheelType = type,
            weaponList = GameItems.Catalogue,
            weaponBarController = wheel.Object.Add(
                new WeaponBarController { weaponBarsParent = hub.Object, disableWeaponBarsOnEnable = false }),
            itemDescription = hub,
        });
        // Comes before addInput, which can therefore count on finding the sectors in the view.
        AddSectors(wheel, view, slots, Inner, Outer);
        var entry = new ItemWheel { itemWheelViewController = view };
        addInput(wheel, entry, view);
        selector.itemWheels.Add(entry);
        return wheel;
    }

    private static ItemWheelItemName Hub(ItemWheelType type)
    {
        var stats = Ui.StatList(3).Gap(0);
        foreach (var label in stats.Object.GetAllInChildren<Label>(includeInactive: true))
            label.TextSize(11.5f);
        // Inside the list, the squares are hidden together with the stats.
        stats.Holding(RankSquares().As(out var rank));
        // The hub is 196 across, which leaves 7 between it and the ring on either side.
        return Ui.Column(
            Ui.Section($"Hud_Wheel_{type}").Centered(),
            Ui.Strong().TextSize(17).Centered().As(out var name),
            Ui.Small().Bold().OneLine().Centered().WithFont(out var font).As(out var rarity),
            stats.Hidden()).Named("Hub").Sized(2 * Inner - 14).Pad(26, 0).Gap(2).Along(Align.Center)
                .Filled(Theme.Plate.WithAlpha(0.88f)).Rounded()
            .Object.Add(new ItemWheelItemName
            {
                nameText = name,
                rarityText = rarity,
                rarityTextFontController = font,
                showItemStats = true,
                statsDisplay = stats.Object.Add(
                    new WeaponStats { statsView = stats, rankSquares = rank, weaponList = GameItems.Catalogue }),
            });
    }

    private static UpgradeSquaresManager RankSquares() =>
        Ui.Row([.. Enumerable.Range(0, RankIconController.MostRanks).Select(_ => Ui.Box(Theme.Faint).Sized(9).Rounded(2))])
            .Named("Rank").Gap(4).Pad(0, 4).Along(Align.Center)
            .Object.Add(new UpgradeSquaresManager { activeColor = Theme.Gold, inactviceColor = Theme.Faint });

    /// <summary>Turned to face outwards, with its picture and count turned back upright.</summary>
    private static EquipmentSlotButton Sector(Slot slot, float angle, float degrees, float inner, float outer)
    {
        // The usual radii give a depth of 110 and a middle of 160. The sector is a square of that
        // depth on the middle of the ring, laid out as if it stood at the top and then turned as a
        // whole.
        var (depth, middle) = (outer - inner, (outer + inner) / 2);
        var idle = Theme.Panel.WithAlpha(0.9f);
        var arc = Arc(idle, depth, outer);
        // A frame 6 wide with its outer radius at inner + 6 covers 105 to 111, so the colour of
        // rarity runs along the inner edge.
        var rim = Arc(Theme.Common, RimWidth, inner + RimWidth).Hidden();

        var isHands = slot.Category == WeaponTypes.EmptyHands;
        var face = Ui.Area(
            Ui.Icon(slot.Symbol, depth * (isHands ? 0.4f : 0.76f)).Floating().As(out var icon),
            Ui.Row(Ui.Icon(size: 15).As(out var resource), Ui.Strong().TextSize(14).Outlined().As(out var amount))
                .Gap(3).Floating().Shifted(0, -depth / 3)).Floating();

        // The angle is negated because it counts clockwise: at 90, the centre goes from (0, 160)
        // to (160, 0).
        var center = new Vector2(0, middle).Rotated(-angle);
        var sector = Ui.Area(arc, rim, face, Ui.Box(Theme.Faint).Sized(36, 4).Docked(Dock.Top, 4).As(out var bar))
            .Named(isHands ? "EmptyHands" : $"Slot{slot.Number}").Sized(depth).Floating().Shifted(center.X, center.Y);
        // Undoes the sector's roll for the face alone; without it, the icon at the bottom would
        // stand on its head.
        face.With(new RotateUiToObject { target = face, objectWithRotation = sector, reverseRotation = true, rotateOnStart = true });
        return sector.Object.Turned(0, roll: -angle).Add(new EquipmentSlotButton
        {
            itemsList = GameItems.Catalogue,
            colorPalette = GamePalette.Colors,
            equipmentSlotNr = slot.Number,
            weaponCategory = slot.Category,
            fixedItemCategory = isHands,
            useItemIcon = !isHands,
            icon = icon,
            resourceIcon = resource,
            amount = amount,
            bar = bar,
            rarity = rim.ByRarity(),
            colorOfChoosenWeaponBar = Theme.Accent,
            emptySlotItemIcon = slot.Symbol,
            lockedSlotItemIcon = Icons.Lock,
            outOfAmmoIcon = Icons.Ammo,
            scaleOfLockIcon = new Vector2(0.45f),
            colorOfUnactiveCategory = Theme.Faint,
            colorOfActiveCategory = Theme.Text,
            colorOfNoAmmoCategory = Theme.Danger,
            eqipmentSlotAnimator = sector.Object.Add(new EquipmentSlotAnimator
            {
                background = arc,
                normalBackground = idle,
                highlightBackground = Theme.Accent * 0.8f,
            }),
        });

        // Draws a ring around the centre of the wheel, which lies middle below the sector's own
        // centre, and fills only its share. A sector of 60 degrees fills 58 / 360.
        Image Arc(Color color, float width, float radius)
        {
            var arc = Ui.Frame(color, width).Rounded().Floating().Sized(2 * radius).Shifted(0, -middle);
            (arc.FillStyle, arc.Fill) = (FillStyle.Clockwise, (degrees - GapDegrees) / 360);
            // The filling runs clockwise from the top, so the ring is turned back by half of it,
            // here 29 degrees, to lie evenly about the sector's axis.
            arc.Object.Turned(0, roll: (degrees - GapDegrees) / 2);
            return arc;
        }
    }

    private static Button Switch(ItemSelectorViewController selector)
    {
        var button = Ui.Pressable(
            new Button(),
            ButtonStyle.Hud,
            Ui.Icon(Icons.Pistol).As(out var weapons),
            Ui.Prompt("Hud_SwitchWheel", ButtonContext.SwitchQuickSlots).TextSize(Theme.BodyText),
            Ui.Icon(Icons.Medkit).As(out var usables)).Named("SwitchWheel").Pad(18, 9).Rounded().OnClick(selector.SwitchWheel)
            .With(new ItemWheelCategoryIcons
            {
                wheelLockController = selector.wheelLockController,
                icons = [new(ItemWheelType.Weapon, weapons.Object), new(ItemWheelType.Usables, usables.Object)],
            });
        // Kept by the selector, which thereby has the button apart from the surround that holds
        // it.
        selector.switcher = button.Object;
        return button;
    }

    /// <summary>The readout of the held item.</summary>
    public static ItemInfoUI InHand()
    {
        // One counter serves twice: it is attached to the plate as a component and also handed to
        // ItemInfoUI below.
        var plate = Ui.Plate(Ui.Row(
            Ui.Small("Hud_InHand").OneLine(),
            Ui.Icon(Icons.Hand, 30).As(out var picture),
            Ui.AmmoFigures(out var ammo))).Named("InHand").Pad(16, 3).Rounded().With(ammo);
        ammo.Clear();
        return plate.Object.Add(new ItemInfoUI { image = picture, defaultIcon = Icons.Hand, ammo = ammo });
    }

    /// <summary>
    /// Category, not Number, decides whether a sector is the empty hands. Symbol is the picture at
    /// first and also the one for an empty slot.
    /// </summary>
    internal sealed record Slot(int Number, WeaponTypes Category, Sprite Symbol);
}
