/*
 * Lays out the player's status corner and, separately, the level-up panel. Build creates one
 * PlayerStatusUI, and Portrait and Bars write the widgets they make into its fields, so the
 * component is complete when it is attached to the finished column. The needs, the balances, the
 * earned gold and the kill counter do not go through it: each of them carries a component of its
 * own. Nothing here updates a value; the methods build widgets and pass references to the
 * components.
 */
namespace Verdane.Content.Screens;

/// <summary>The top left of the HUD: portrait, bars, needs and purse.</summary>
internal static class Vitals
{
    private const float BarWidth = 214;
    private const float PortraitSize = 66;
    private const float NeedSize = 42;
    /// <summary>
    /// How far the earned gold is moved to the right from the purse's top right corner, so that it
    /// stands beside the purse and not on it.
    /// </summary>
    private const float EarnedGoldWidth = 76;

    private static readonly MotionGraph EarnedGoldMotion = BuildEarnedGoldMotion();

    public static StackLayout Build(out PlayerStatusUI status)
    {
        // Has to come first, because Portrait and Bars below fill this object in, and Bars docks
        // the numberChangerAnimation that is set here.
        status = new PlayerStatusUI
        {
            colorPalette = GamePalette.Colors,
            hpDebuffColor = Theme.Poison * 0.75f,
            expGradient = new Gradient((0, Theme.Experience * 0.85f), (1, Theme.Experience * 1.1f)),
            numberChangerAnimation = Ui.Gain(Theme.Text, 11, swell: 1),
        };
        return Ui.Column(
            Ui.Row(Portrait(status), Bars(status)).Gap(8),
            Ui.Row(
                Ui.Row(
                    Need(PlayerStatType.Hunger, Icons.Food, Theme.Food),
                    Need(PlayerStatType.Thirst, Icons.Water, Theme.Water),
                    Need(PlayerStatType.Poisoning, Icons.Poison, Theme.Poison)).Named("Needs").Gap(8),
                Purse().Aligned(Align.Start)
                    .Holding(EarnedGold().Docked(Dock.TopRight, 0).Shifted(EarnedGoldWidth, 0))).Gap(8),
            ZombieCounter()).Named("Vitals").Across(Align.Start).With(status);
    }

    /// <summary>
    /// The number and gem labels are captured while the column is built and given to the panel
    /// component, together with the reward from StartingKits.
    /// </summary>
    public static StackLayout LevelUp() => Ui.Column(
        Ui.Glow(Theme.Accent.WithAlpha(0.5f), 230),
        Ui.Banner().TextSize(54).Colored(Theme.Gold).As(out var level),
        Ui.Banner("Hud_LevelUp").TextSize(Theme.HeadingText),
        Ui.Amount(Icons.Gem, Theme.Premium).Part(out Label gems).Centered()).Named("LevelUp").Gap(0)
        .With(new LevelUpPanel
        {
            TimeOnScreen = 1.5f,
            LvlNumber = level,
            GemNumber = gems,
            gemReward = StartingKits.LevelUpGems,
        });

    /// <summary>Leads to the skills, and counts the points that wait there.</summary>
    private static Button Portrait(PlayerStatusUI status)
    {
        // The picture is inset by 2 and masked with a radius of 66 / 2 - 2 = 31, which leaves a
        // rim of the panel circle around it. The level number and the skull share one badge, with
        // the skull hidden at first.
        var portrait = Ui.Area(
            Ui.Circle(Theme.Panel, PortraitSize).Floating(),
            Ui.Area(Ui.Icon().Stretched().Into(out status.playerAvatar)).Stretched(2).Masked(PortraitSize / 2 - 2),
            Ui.Frame(Color.White).Rounded().As(out var frame),
            Ui.Layers(
                Ui.Strong().Bold().TextSize(13).Centered().Colored(Theme.OnAccent).Into(out status.levelNumberText),
                Ui.Icon(Icons.Skull, 15).Colored(Theme.OnAccent).Hidden().Into(out status.pvpPlayerIcon))
                .Named("Level").Sized(25).Filled(Theme.Accent).Rounded().Docked(Dock.BottomRight, -2))
                .Named("Portrait").Sized(PortraitSize);
        // Needs pvpPlayerIcon, which the layout above has just assigned.
        status.pvpPlayerIcon.AddRegionalIcon(Icons.Knife);
        portrait.With(new NotificationNewSkillPoints { notificationTarget = Badges.On(portrait, null) });
        var button = portrait.Object.Add(new Button()).OnClick(() => MainMenuManagerBase.OpenView(MenuViewType.Skills));
        button.AddLook(frame, new StateColors(Theme.Accent, Theme.Text));
        return button;
    }

    private static StackLayout Bars(PlayerStatusUI status)
    {
        // The sliders and texts are assigned to the status while the arguments are evaluated, so
        // the lines after this one can use them.
        var bars = Ui.Column(
            Bar("Health", Icons.Health, GamePalette.Colors.Red, 24, 14, out status.hpText).As(out status.hpSlider),
            Bar("Stamina", Icons.Stamina, Theme.Stamina * 0.85f, 16, 11, out status.staminaText).As(out status.staminaSlider),
            Bar("Experience", Icons.Star, Theme.Experience, 16, 11, out status.expText).Into(out status.expSlider));
        // Starts at 26 to clear the icon on the left and ends by 26 + 98 = 124, which leaves 90 of
        // the bar's 214 for the health figure.
        var nickname = Ui.Strong().TextSize(12.5f).Outlined().MaxWidth(98).Docked(Dock.Left, 26);
        status.hpSlider.Holding(nickname.With(new DisplayPlayerNick { text = nickname }));
        status.expFill = status.expSlider.Filling;

        // Beside the bar, an announcement would cover it on a phone. So it is written on the bar, like the other numbers.
        status.expSlider.Holding(status.numberChangerAnimation!.Docked(Dock.Left, 26));

        // The game colours the health bar's trough by whether it is regenerating; the tint keeps it dark.
        status.hpSliderBackground = status.hpSlider.Require<Image>();
        status.hpSliderBackground.Tint = new Color(0.3f, 0.3f, 0.3f, 0.85f);
        return bars.Gap(3).Width(BarWidth).Along(Align.Center);
    }

    /// <summary>
    /// textSize also sets the size of the icon: 14 on the health bar, 11 on the two thinner ones.
    /// The final colour is that of the trough, not of the filling.
    /// </summary>
    private static Gauge Bar(string name, Sprite icon, Color color, float height, float textSize, out Label text) => Ui.Bar(
        color,
        height,
        Ui.Icon(icon, textSize).Docked(Dock.Left, 6).Do(picture => picture.Shadow = 1),
        Ui.Strong().TextSize(textSize).Outlined().Docked(Dock.Right, 7).As(out text)).Named(name).Colored(Theme.Plate);

    /// <summary>
    /// A ring with the icon inside and the figure below. The component gets the stat to follow, and
    /// the font controller lets it change the look of the figure.
    /// </summary>
    private static StackLayout Need(PlayerStatType need, Sprite icon, Color color)
    {
        var ring = Ui.Ring(color, NeedSize, Ui.Icon(icon, 19).Colored(color));
        var percent = Ui.Strong().TextSize(12).Centered().WithFont(out var font, GameFonts.Outlined);
        return Ui.Column(ring, percent).Named($"{need}").Gap(1).With(new PlayerNeedUI
        {
            needType = need,
            slider = ring,
            fillBarImage = ring.Filling!,
            buffText = percent,
            fontController = font,
            requirement = RegenMark(ring),
        });
    }

    /// <summary>A notch on the ring at the level where health stops coming back.</summary>
    private static CircleSliderValueSetter RegenMark(Gauge ring)
    {
        var notch = Ui.Box(Color.White).Rounded(1).Sized(2, 7).Floating();
        var dial = Ui.Area(notch, Ui.Small().Floating().As(out var label)).Named("RegenMark").Stretched();

        // The setter measures from full, against the direction in which the ring fills.
        dial.Transform.LocalScale = new Vector3(-1, 1, 1);
        ring.Holding(dial);
        // The setter gets a gauge of its own on the dial, so the value it works with stays apart
        // from the ring's fill, which shows the need itself.
        return dial.Object.Add(new CircleSliderValueSetter
        {
            parent = dial,
            valueSlider = dial.Object.Add(new Gauge()),
            thresholdLine = notch.Rect,
            label = label,
        });
    }

    /// <summary>
    /// Gold has no gain animation in its row, as EarnedGold announces it beside the purse. Gems
    /// pass one in.
    /// </summary>
    private static StackLayout Purse() =>
        Ui.Plate(
            Balance(CurrencyType.Basic, Icons.Coin, Theme.Gold, null),
            Balance(CurrencyType.Premium, Icons.Gem, Theme.Premium, Ui.Gain(Theme.Premium, 12)))
            .Named("Purse").Pad(10, 3).Gap(0).MinWidth(84);

    /// <summary>
    /// A null gain adds no child to the row and leaves the component's animation null. The negative
    /// dock offset puts the animation outside the row, to its right.
    /// </summary>
    private static StackLayout Balance(CurrencyType currency, Sprite icon, Color color, NumberChangeAnimation? gain) => Ui.Row(
        Ui.Icon(icon, 14).Colored(color),
        Ui.Strong().TextSize(13.5f).Colored(color).As(out var amount),
        gain?.Docked(Dock.Right, -78)).Named($"{currency}").Gap(6)
        .With(new CurrencyDisplayInGame { currencyType = currency, currencyBalance = amount, numberChangerAnimation = gain });

    private static StackLayout EarnedGold()
    {
        // The amount has a fixed width of 56, so the counter does not change size as digits are
        // added. The group and the motion player share one object, since the motion sets the alpha
        // on Self.
        var counter = Ui.Row(Ui.Strong(Ui.Literal("+")).Colored(Theme.Gold), Ui.Strong().Colored(Theme.Gold).Width(56).As(out var amount))
            .Named("EarnedGold").Gap(1).Pad(0, 3).Transparent(out _);
        return counter.With(new EarnedGoldInfoController
        {
            gainedCurrencyText = amount,
            animator = counter.Object.Add(new MotionPlayer(EarnedGoldMotion)),
        });
    }

    private static StackLayout ZombieCounter() => Ui.Plate(
        Ui.Row(
            Ui.Icon(Icons.Skills, 16).Colored(Theme.Accent),
            Ui.Bar(Theme.Accent, 8).Width(110).As(out var bar),
            Ui.Strong().As(out var count)).Gap(8),
        Ui.Small("Hud_KillsForSkill")).Named("ZombieCounter").Pad(10, 4)
            .With(new KilledZombiesUI { FillBar = bar, CountText = count });

    /// <summary>
    /// Hidden holds alpha at 0, Gain shows the counter and Fade takes it away. No transition leads
    /// back to Hidden, nor is one needed: Fade ends at alpha 0 as well, and the next AddGoldCoin
    /// starts Gain from any state.
    /// </summary>
    private static MotionGraph BuildEarnedGoldMotion()
    {
        var layer = new MotionLayer("Counter");
        layer.State("Hidden", MotionClip.Once("Hidden", 0.1f).Sets<UiGroup>(BoneName.Self, (group, _) => group.Alpha = 0));
        var gain = layer.State("Gain", MotionClip.Once("Gain", 0.25f).Sets<UiGroup>(BoneName.Self, (group, progress) =>
        {
            // Hidden and Fade both leave the alpha at 0, so Gain has to restore it or the counter
            // would stay invisible.
            group.Alpha = 1;
            // Starts half as large again and settles: 1.5 at the start, 1.25 halfway, 1 at the
            // end.
            group.Transform.LocalScale = new Vector3(Scalar.Mix(1.5f, 1, progress));
        }));
        var fade = layer.State(
            "Fade",
            MotionClip.Once("Fade", 0.5f).Sets<UiGroup>(BoneName.Self, (group, progress) => group.Alpha = 1 - progress));
        layer.FromAnyTo(gain).When(EarnedGoldInfoController.AddGoldCoin);
        layer.FromAnyTo(fade).When(EarnedGoldInfoController.FadeOut);
        return new MotionGraph("EarnedGold", layer);
    }
}
