using Verdane.Game.TopDown;

namespace Verdane.Content.FrontEnds.TopDown;

/// <summary>
/// The phone's stick and buttons. The HUD talks to them in every build, so the PC has them too, in a part that is never shown.
/// </summary>
internal static class TouchControls
{
    /// <summary>Where a finger's movement is written, in pixels.</summary>
    public const string Slide = "<Joystick>/delta";

    private const float ThumbReach = 380;

    public static UiRect Build(bool isShown)
    {
        var layout = new TouchLayout();
        var stick = new TouchJoystick { controlPathInternal = "<Gamepad>/leftStick" };
        var cameraField = new TouchFieldInput { controlPathInternal = Slide };
        var useInput = new ShootButton { controlPathInternal = "<Gamepad>/rightTrigger", touchField = cameraField };
        var use = UseButton(useInput);
        var aim = HoldButton("Aim", Icons.Crosshair, "<Gamepad>/leftTrigger", 64);
        var reload = HoldButton("Reload", Icons.Refresh, "<Gamepad>/buttonWest", 56).With(new ReloadButtonSwitcher());
        var interact = HoldButton("Interact", Icons.Hand, "<Gamepad>/buttonSouth", 76).IconAs(out var interactIcon).Hidden();
        var wheel = HoldButton("Equipment", Icons.Swap, "<Keyboard>/q", 56);
        var quickUse = QuickUseButton(out var consumable);

        aim.IconAs(out var aimIcon);
        reload.IconAs(out var reloadIcon);
        use.With(new MobileControlsColorsOnAmmoChange { controlsImagesToChangeColorOnNoAmmo = [aimIcon, reloadIcon] });

        var positions = new MobileControlsPositionController();
        var onFoot = Ui.Area(
            TwoFingerField(),
            Ui.Area().Named("CameraField").Sized(ThumbReach, 440).Docked(Dock.BottomRight, 0).With(cameraField),
            layout.Place("Stick", Stick(stick), Dock.BottomLeft, Vector2.Zero, new(ThumbReach, 300)),
            layout.Place("Talk", TalkButton(), Dock.BottomLeft, new(24, 214), new(56)),
            Thumb("Use", use, 50, 50, 116),
            Thumb("Aim", aim, 186, 36, 64),
            Thumb("Reload", reload, 176, 124, 56),
            Thumb("Interact", interact, 262, 92, 76),
            Thumb("Equipment", wheel, 104, 186, 56),
            Thumb("QuickUse", quickUse, 28, 186, 56),
            Thumb("QuickSlots", ThumbWheel.Build(), 104, 264, ThumbWheel.ButtonSize),
            layout.Editor(positions).Docked(Dock.Bottom, 14).Shifted(-170, 0)).Named("OnFoot").Stretched().With(positions);

        var root = Ui.Area(Ui.Area(onFoot).Stretched().Do(shown => shown.Object.SetActive(isShown))).Named("TouchControls").Stretched();
        var selector = root.Object.Add(new MobileControlsTypeSelector { inputsTypes = [new(InputType.Player, [onFoot.Object])] });
        var controls = root.Object.Add(new MobileControlsController
        {
            moveJoystick = stick,
            shootButtons = [useInput],
            zoomButton = [aim.Object],
            reloadButton = reload.Object,
            interactButton = interact.Object,
            weaponSwtichButton = wheel.Object,
            secondInteractButton = consumable,
            interactButtonSpriteController = InteractIcons(interact, interactIcon),
            typeSelector = selector,
            colorOfUnactiveButton = Theme.Faint,
        });
        selector.onTypeChange.Wire(controls.ShowButtonsDependingOnWeaponType);
        onFoot.With(new MobileControlls
        {
            interactionImage = interactIcon,
            defaultInteractionImage = Icons.Hand,
            interactionButtonObject = interact.Object,
        });
        return root;

        UiRect Thumb(string name, Component control, float right, float bottom, float size) =>
            layout.Place(name, control, Dock.BottomRight, new(right, bottom), new(size));
    }

    /// <summary>Between the thumbs one finger points at things in the world, so it takes two to turn the view.</summary>
    private static UiRect TwoFingerField() => Ui.Area().Named("TwoFingerField").Stretched(new Edges(ThumbReach, 0)).As(out var area)
        .With(new GesturesTouchFieldInput { controlPathInternal = Slide, touchArea = area });

    private static UiRect Stick(TouchJoystick stick)
    {
        var ring = Ui.Circle(Theme.Plate.WithAlpha(0.35f), 150).Bordered(Color.White.WithAlpha(0.35f), 2)
            .Holding(Ui.Circle(Color.White.WithAlpha(0.7f), 62).Docked(Dock.Center, 0).As(out var knob))
            .Docked(Dock.BottomLeft, 0).Shifted(80, 50);
        (stick.ring, stick.knob) = (ring.Rect, knob.Rect);
        return Ui.Area(ring).Named("Stick").With(stick);
    }

    private static Button Round(string name, Sprite icon, float size) => Ui.HudButton(icon, size).Named(name).Silent();

    private static Button HoldButton(string name, Sprite icon, string control, float size) =>
        HoldButton(name, icon, new ContinuousButtonInput { controlPathInternal = control }, size);

    private static Button HoldButton(string name, Sprite icon, ContinuousButtonInput input, float size)
    {
        var ring = Ui.Frame(Theme.Accent.WithAlpha(0), 3).Rounded();
        return Round(name, icon, size).Holding(ring).With(input)
            .With(new ButtonPressColorFade { button = input, image = ring, pressColor = Theme.Accent });
    }

    private static Button UseButton(ContinuousButtonInput input)
    {
        var button = HoldButton("Use", Icons.Fist, input, 116).IconAs(out var icon);
        List<IUseIconSelector> selectors =
        [
            Selector(new FirearmUseIconSelector(), Icons.Ammo),
            Selector(new MeleeUseIconSelector(), Icons.Knife),
            Selector(new BowUseIconSelector(), Icons.Bow),
            Selector(new FishingRodUseIconSelector(), Icons.Hook),
            Selector(new MetalDetectorUseIconSelector(), Icons.Search),
            Locker(new DrinkableUseIconSelector(), Icons.Water),
            Locker(new EdibleItemUseIconSelector(), Icons.Apple),
            Selector(new CocktailItemUseIconSelector { iconsWithType = [new(Icons.Potion, BuffType.Antidote)] }, Icons.Potion),
            Selector(new ThrowableUseIconSelector(), Icons.Grenade),
            Selector(new UnfunctionalItemUseIconSelector(), Icons.Hand),
        ];
        return button.With(new ShootButtonIconSelector { iconImage = icon, defaultIcon = Icons.Fist, iconSelector = selectors });

        UseIconSelector Selector(UseIconSelector selector, Sprite picture)
        {
            selector.icon = picture;
            return button.Object.Add(selector);
        }

        UseIconSelector Locker(EdibleIconLocker locker, Sprite picture)
        {
            (locker.useButton, locker.input, locker.useImage, locker.disabledColor) = (button, input, icon, Theme.Faint);
            return Selector(locker, picture);
        }
    }

    private static LayerLayout TalkButton() => Ui.Layers(HoldButton("Talk", Icons.Microphone, "<Keyboard>/v", 56).As(out var button))
        .With(new TalkButtonSwitcher { talkButton = button.Object });

    private static Button QuickUseButton(out ConsumableButtonController controller)
    {
        // Red is for what is new.
        var count = Ui.Badge().Filled(Theme.Panel).Bordered(Theme.Line).Docked(Dock.BottomRight, -4).Part(out Label amount);
        var button = Round("QuickUse", Icons.Medkit, 56).IconAs(out var icon).Hidden()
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

    private static InteractButtonSpriteController InteractIcons(Button button, Image icon) =>
        button.Object.Add(new InteractButtonSpriteController
    {
        interactButton = icon,
        iconsList =
        [
            new(Icons.Hand, InteractionType.PickUp),
            new(Icons.Campfire, InteractionType.Campfire),
            new(Icons.Chat, InteractionType.Talk),
            new(Icons.Car, InteractionType.GetIn),
            new(Icons.Map, InteractionType.FastTravel),
            new(Icons.Chest, InteractionType.Chest),
            new(Icons.Crate, InteractionType.Stash),
            new(Icons.Home, InteractionType.Doors),
        ],
    });
}
