/*
 * Builds the on-screen touch controls as one tree in Build and ties them to the controllers that
 * switch, colour and move them. The inputs come first, because later steps hand the same objects
 * on: one ShootButton is pressed by the use button, fired through by the aim stick and listed in
 * the controls controller. TouchLayout then wraps the finished controls in movable places docked
 * to the bottom corners. Each input writes to a control path of a gamepad, keyboard or joystick,
 * so the rest of the game can read it like a device. PartsOf goes the other way and reads the
 * built parts back from the controller.
 */
using Verdane.Game.TopDown;

namespace Verdane.Content.FrontEnds.TopDown;

/// <summary>
/// The phone's stick and buttons. The HUD talks to them in every build, so the PC has them too, in a part that is never shown.
/// </summary>
internal static class TouchControls
{
    /// <summary>Where a finger's movement is written, in pixels.</summary>
    public const string Slide = "<Joystick>/delta";

    /// <summary>The part of the camera's field that has no buttons.</summary>
    public const string FreeField = "FreeField";

    /// <summary>As wide as a thumb's tip.</summary>
    public const float ButtonSize = 56;

    /// <summary>What the large button holds down.</summary>
    public const string Using = "<Gamepad>/rightTrigger";

    /// <summary>What the potions are for.</summary>
    private static readonly BuffType[] Cures = [BuffType.Antidote, BuffType.HPRestorer, BuffType.StaminaRestorer, BuffType.HungerRestorer];

    /// <summary>
    /// Shared by the round button and by labels given to MakeInteractButton, so that both press the
    /// same control.
    /// </summary>
    private const string Interacting = "<Gamepad>/buttonSouth";
    private const float UseSize = 96;
    private const float InteractSize = 72;
    /// <summary>
    /// Width of the strip at each side that belongs to a thumb. The stick's place and the camera
    /// field are this wide and the two-finger field is inset by it, so a change here moves all
    /// three together and keeps them apart.
    /// </summary>
    private const float ThumbReach = 330;
    /// <summary>
    /// Taken off the top of the camera field, so that a finger on the map does not turn the view.
    /// </summary>
    private const float MapHeight = 174;

    public static UiRect Build(bool isShown)
    {
        var layout = new TouchLayout();
        var stick = new TouchJoystick { controlPathInternal = "<Gamepad>/leftStick" };
        // Made this early because the use button's input keeps a reference to it. The same object
        // is attached to its area later, in CameraField.
        var cameraField = new TouchFieldInput { controlPathInternal = Slide };
        var useInput = new ShootButton { controlPathInternal = Using, touchField = cameraField };
        var use = UseButton(useInput);
        var aim = AimStick(useInput, out var aimJoystick);
        var reload = HoldButton("Reload", Icons.Refresh, "<Gamepad>/buttonWest").With(new ReloadButtonSwitcher());
        var interact = HoldButton("Interact", Icons.Hand, Interacting, InteractSize).IconAs(out var interactIcon).Hidden();
        // The ready weapon is drawn at 56 - 12 = 44, which leaves the rim of the button around it
        // visible.
        var wheel = HoldButton("Equipment", Icons.Swap, "<Keyboard>/q").IconAs(out var swap)
            .Holding(TopDownHud.ReadyWeaponButton(ButtonSize - 12, swap).Floating());
        var quickUse = QuickUseButton(out var consumable);

        aim.IconAs(out var aimIcon);
        reload.IconAs(out var reloadIcon);
        // This needs the icons of the aim and reload buttons, so it has to come after both have
        // been fetched.
        use.With(new MobileControlsColorsOnAmmoChange { controlsImagesToChangeColorOnNoAmmo = [aimIcon, reloadIcon] });

        var interactIcons = InteractIcons(interact, interactIcon);
        // Made before the tree because the editor's buttons call its methods, and attached to the
        // area only once that exists.
        var positions = new MobileControlsPositionController();
        // Arguments are evaluated in order, so the places of Equipment and QuickUse must be listed
        // before QuickSlots, which is built from both.
        var onFoot = Ui.Area(
            TwoFingerField(),
            CameraField(cameraField),
            layout.Place("Stick", null, Stick(stick), Dock.BottomLeft, Vector2.Zero, new(ThumbReach, 240)),
            layout.Place("Talk", Icons.Microphone, TalkButton(), Dock.BottomLeft, new(200, 20), new(ButtonSize)),
            Ui.Area(
                Thumb("Use", Icons.Fist, use, 34, 34, UseSize),
                Thumb("Aim", Icons.Crosshair, Ui.Area(aimJoystick.ring), 140, 22),
                Thumb("Reload", Icons.Refresh, reload, 141, 88),
                Thumb("Interact", Icons.Hand, interact, 204, 52, InteractSize),
                Thumb("Equipment", Icons.Swap, wheel, 84, 144).As(out var wheelPlace),
                Thumb("QuickUse", Icons.Potion, quickUse, 16, 144).As(out var quickUsePlace),
                Thumb("QuickSlots", Icons.Medkit, ThumbWheel.Build(wheelPlace.Object, quickUsePlace.Object), 84, 212))
                .Stretched().Do(TopDownHud.YieldToWindow),
            layout.Editor(positions).Docked(Dock.Center, 0)).Named("OnFoot").Stretched().With(positions);

        // Visibility is set on the middle area and not on the root. The selector and the
        // controller are added to the root, so they stay on an object that this switch does not
        // turn off, even where the controls are not shown.
        var root = Ui.Area(Ui.Area(onFoot).Stretched().Do(shown => shown.Object.SetActive(isShown))).Named("TouchControls").Stretched();
        var selector = root.Object.Add(new MobileControlsTypeSelector { inputsTypes = [new(InputType.Player, [onFoot.Object])] });
        var controls = root.Object.Add(new MobileControlsController
        {
            moveJoystick = stick,
            aimJoystick = aimJoystick,
            shootButtons = [useInput],
            zoomButton = [aim.Object],
            reloadButton = reload.Object,
            interactButton = interact.Object,
            weaponSwtichButton = wheel.Object,
            secondInteractButton = consumable,
            interactButtonSpriteController = interactIcons,
            typeSelector = selector,
            colorOfUnactiveButton = Theme.Faint,
        });
        // The controller takes the selector when it is made, so the call back from selector to
        // controller can only be wired once both exist.
        selector.onTypeChange.Wire(controls.ShowButtonsDependingOnWeaponType);
        onFoot.With(new MobileControlls
        {
            icons = interactIcons,
            defaultInteractionImage = Icons.Hand,
            interactionButtonObject = interact.Object,
        });
        return root;

        // Places a square control in from the bottom right corner. Use, at 34 with a size of 96,
        // covers 34 to 130 from the right, and Aim starts at 140, so 10 is left between them.
        // Check the neighbours in this way before changing a size or an inset.
        UiRect Thumb(string name, Sprite picture, Component control, float right, float bottom, float size = ButtonSize) =>
            layout.Place(name, picture, control, Dock.BottomRight, new(right, bottom), new(size));
    }

    /// <summary>The stick and the buttons, of which only some are shown at a time.</summary>
    public static IEnumerable<UiRect> PartsOf(MobileControlsController controls) =>
    [
        ((TouchJoystick)controls.moveJoystick).ring,
        .. controls.shootButtons.Select(button => UiRect.Of(button.Object)),
        .. controls.zoomButton.Select(UiRect.Of),
        UiRect.Of(controls.reloadButton),
        UiRect.Of(controls.interactButton),
        UiRect.Of(controls.weaponSwtichButton),
        UiRect.Of(controls.secondInteractButton.Object),
        .. controls.Object.GetAllInChildren<TouchItemWheelInput>(includeInactive: true).Select(wheel => wheel.circleButton),
        .. controls.Object.GetAllInChildren<TalkButtonSwitcher>(includeInactive: true).Select(talk => UiRect.Of(talk.talkButton)),
    ];

    /// <summary>Has a label do the same as the interact button.</summary>
    public static void MakeInteractButton(StackLayout label)
    {
        // The image has to catch the pointer for a press on the label to reach the input that is
        // added next.
        label.MinHeight(44).MinWidth(64).Along(Align.Center).Bordered(Theme.Accent.WithAlpha(0.75f), 1.5f).Require<Image>().CatchesPointer = true;
        label.With(new ContinuousButtonInput { controlPathInternal = Interacting });
    }

    /// <summary>All that is below the map, however high the screen is.</summary>
    private static UiRect CameraField(TouchFieldInput input)
    {
        // The free part spans 176 of the field's 330 from the left, and heights 160 to 340. At
        // their default places Reload and Interact end below 160 and the others keep within 154 of
        // the right edge, so no button lies over it. Raising the upper anchor makes the field
        // follow its parent's height less MapHeight: a parent 720 high gives 546.
        var field = Ui.Area(Ui.Area().Named(FreeField).Sized(176, 180).Docked(Dock.BottomLeft, 0).Shifted(0, 160))
            .Named("CameraField").Width(ThumbReach).Docked(Dock.BottomRight, 0).With(input);
        (field.AnchorMax, field.SizeOffset) = (Vector2.One, new Vector2(ThumbReach, -MapHeight));
        return field;
    }

    /// <summary>Between the thumbs one finger points at things in the world, so it takes two to turn the view.</summary>
    private static UiRect TwoFingerField() => Ui.Area().Named("TwoFingerField").Stretched(new Edges(ThumbReach, 0)).As(out var area)
        .With(new GesturesTouchFieldInput { controlPathInternal = Slide, touchArea = area });

    /// <summary>
    /// The input sits on the outer area, which Place stretches to 330 by 240, so a thumb need not
    /// land on the ring of 120. The hidden running icon doubles as the stick's far mark.
    /// </summary>
    private static UiRect Stick(TouchJoystick stick)
    {
        var ring = Ui.Circle(Theme.Plate.WithAlpha(0.35f), 120).Bordered(Color.White.WithAlpha(0.35f), 2)
            .Holding(Ui.Circle(Color.White.WithAlpha(0.7f), 50).Docked(Dock.Center, 0).As(out var knob)
                .Holding(Ui.Icon(Icons.Run, 32).Colored(Theme.OnAccent).Floating().Hidden().As(out var running)
                    .With(new RunningMark { icon = running })))
            .Docked(Dock.BottomLeft, 0).Shifted(60, 40);
        (stick.ring, stick.knob, stick.farMark) = (ring.Rect, knob.Rect, running.Object);
        return Ui.Area(ring).Named("Stick").With(stick);
    }

    private static Button Round(string name, Sprite icon, float size) => Ui.HudButton(icon, size).Named(name).Silent();

    private static Button HoldButton(string name, Sprite icon, string control, float size = ButtonSize) =>
        HoldButton(name, icon, new ContinuousButtonInput { controlPathInternal = control }, size);

    /// <summary>
    /// Takes a ready input, so that a caller can share it, as with the use button, or choose
    /// another kind, as with aiming.
    /// </summary>
    private static Button HoldButton(string name, Sprite icon, ContinuousButtonInput input, float size)
    {
        // Fully transparent until the fade gives it the press colour.
        var ring = Ui.Frame(Theme.Accent.WithAlpha(0), 3).Rounded();
        return Round(name, icon, size).Holding(ring).With(input)
            .With(new ButtonPressColorFade { button = input, image = ring, pressColor = Theme.Accent });
    }

    /// <summary>Held, it has the game aim. Pulled aside it is a stick that aims by hand, and fires far out.</summary>
    private static Button AimStick(IButtonInput fire, out TouchJoystick stick)
    {
        // The button itself becomes the knob, inside a ring area made around it here. That is why
        // Build places the ring and not the returned button.
        var button = HoldButton(
            "Aim", Icons.Crosshair, new LatchingButtonInput { controlPathInternal = "<Gamepad>/leftTrigger" }, ButtonSize);
        stick = new TouchJoystick
        {
            ring = Ui.Area(button.Docked(Dock.Center, 0)).Stretched(),
            knob = button.Rect,
            farMark = Ui.Frame(Theme.Danger, 4).Rounded().Hidden().Object,
            travel = 0.6f,
            deadZone = 0.3f,
            DragsAtOnce = false,
        };
        // Firing goes through the input passed in, which is the use button's own, so both ways of
        // firing end in the same control.
        return button.Holding(UiRect.Of(stick.farMark)).With(stick)
            .With(new ShootButtonInvoker { shootJoystick = stick, shootButton = fire });
    }

    private static Button UseButton(ContinuousButtonInput input)
    {
        var button = HoldButton("Use", Icons.Fist, input, UseSize).IconAs(out var icon);
        // Each kind of item has a selector with its picture, and the fist is the default. The
        // cocktail selector gets one pair for each entry in Cures, all with the potion picture, so
        // a further cure only has to be added there.
        List<IUseIconSelector> selectors =
        [
            Selector(new FirearmUseIconSelector(), Icons.Ammo),
            Selector(new MeleeUseIconSelector(), null),
            Selector(new BowUseIconSelector(), Icons.Bow),
            Selector(new FishingRodUseIconSelector(), Icons.Hook),
            Selector(new MetalDetectorUseIconSelector(), Icons.Search),
            Locker(new DrinkableUseIconSelector(), Icons.Water),
            Locker(new EdibleItemUseIconSelector { foodIcon = Icons.Apple, potionIcon = Icons.Medkit }, Icons.Apple),
            Selector(new CocktailItemUseIconSelector { iconsWithType = [.. Cures.Select(static cure => new CocktailItemUseIconSelector.IconToBuffEffect(Icons.Potion, cure))] }, Icons.Potion),
            Selector(new ThrowableUseIconSelector(), Icons.Grenade),
            Selector(new UnfunctionalItemUseIconSelector(), Icons.Hand),
        ];
        return button.With(new ShootButtonIconSelector { iconImage = icon, defaultIcon = Icons.Fist, iconSelector = selectors });

        // Sets the picture and attaches the selector to the button's object. The picture may be
        // null, as it is for melee weapons.
        UseIconSelector Selector(UseIconSelector selector, Sprite? picture)
        {
            selector.icon = picture;
            return button.Object.Add(selector);
        }

        // For food and drink, which also need the button, its input and its image to grey it out.
        // These are filled in before Selector attaches the component.
        UseIconSelector Locker(EdibleIconLocker locker, Sprite picture)
        {
            (locker.useButton, locker.input, locker.useImage, locker.disabledColor) = (button, input, icon, Theme.Faint);
            return Selector(locker, picture);
        }
    }

    /// <summary>
    /// The switcher sits on the layer around the button, so it stays active when the button's own
    /// object is switched off.
    /// </summary>
    private static LayerLayout TalkButton() => Ui.Layers(HoldButton("Talk", Icons.Microphone, "<Keyboard>/v").As(out var button))
        .With(new TalkButtonSwitcher { talkButton = button.Object });

    /// <summary>
    /// Reacts to a click and not to holding, so it is built from Round and has no press ring. The
    /// controller is handed out because Build passes it on as the second interact button.
    /// </summary>
    private static Button QuickUseButton(out ConsumableButtonController controller)
    {
        // Red is for what is new.
        var count = Ui.Badge().Filled(Theme.Panel).Bordered(Theme.Line).Docked(Dock.BottomRight, -4).Part(out Label amount);
        var button = Round("QuickUse", Icons.Medkit, ButtonSize).IconAs(out var icon).Hidden()
            .Holding(count, Ui.Strong().Centered().Stretched().Hidden().As(out var cooldown));
        controller = button.Object.Add(new ConsumableButtonController
        {
            interactIcon = icon,
            useAmount = amount.Object.Add(new TextController { textUi = amount }),
            cooldownTime = cooldown.Object.Add(new TextTimer { text = cooldown }),
            inputInteraction = button.Object.Add(new ClickedButtonInput { controlPathInternal = "<Keyboard>/e" }),
        });
        return button.With(new ChangedIconEffect { icon = icon });
    }

    /// <summary>
    /// Pairs each listed interaction with a picture. Several may share one: Stash and Safe both
    /// show the crate, None and PickUp the hand.
    /// </summary>
    private static InteractButtonSpriteController InteractIcons(Button button, Image icon) =>
        button.Object.Add(new InteractButtonSpriteController
    {
        interactButton = icon,
        iconsList =
        [
            new(Icons.Hand, InteractionType.None),
            new(Icons.Hand, InteractionType.PickUp),
            new(Icons.Campfire, InteractionType.Campfire),
            new(Icons.Chat, InteractionType.Talk),
            new(Icons.Car, InteractionType.GetIn),
            new(Icons.Map, InteractionType.FastTravel),
            new(Icons.Chest, InteractionType.Chest),
            new(Icons.Crate, InteractionType.Stash),
            new(Icons.Crate, InteractionType.Safe),
            new(Icons.Home, InteractionType.Doors),
        ],
    });
}
