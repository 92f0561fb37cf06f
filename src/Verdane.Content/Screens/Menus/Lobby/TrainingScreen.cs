/*
 * Builds the training page: a standing card with the badge and its progress, a row of five
 * training cards, and a hidden promotion modal. Each card's widgets are written straight into the
 * fields of its TrainingTab, and the tabs then go to the TrainingController that is returned. A
 * notification manager on the watcher object holds one badge node for each tab. The tabs are
 * looked up by the numeric value of their category, so list and enum must agree in order.
 */
using ButtonType = Verdane.Game.UI.ButtonSoundController.ButtonType;

namespace Verdane.Content.Screens;

/// <summary>The five stats that the character can train, and the badge that they earn together.</summary>
internal static class TrainingScreen
{
    /// <summary>
    /// How many progress bars the standing card shows side by side.
    /// </summary>
    private const int BadgeSteps = 5;

    /// <summary>A phone needs the height for the stats.</summary>
    private static float BadgeSize => Theme.IsTall ? 64 : 40;

    /// <summary>
    /// The sine takes the badge from scale 1 through 1.35 at half progress and back to 1, so it
    /// ends at its own size. The clip finds its target by the name "Badge", which Celebration gives
    /// to the big badge, and it raises SetNextBadge by name on the way.
    /// </summary>
    private static readonly MotionClip Promotion = MotionClip.Once("Promotion", 1.4f, frame =>
        frame.Scale("Badge", new Vector3(1 + 0.35f * MathF.Sin(frame.Progress * MathF.PI))))
        .Raises(nameof(TrainingBadgeLevelUp.SetNextBadge), at: 0.5f);

    /// <param name="watcher">Lives outside the screen, since it must notice a finished training while that is closed.</param>
    public static TrainingController Build(SceneObject watcher, NotificationNode? badge)
    {
        // Keep these in the order of the TrainingCategory values, because the casts below use the
        // category as an index into this list and into nodes.
        List<TrainingTab> tabs =
        [
            Tab(TrainingCategory.strength, Trainings.Strength, Icons.Fist, Theme.Danger),
            Tab(TrainingCategory.reflex, Trainings.Reflex, Icons.Shield, Theme.Info, Trainings.BlockedDamage),
            Tab(TrainingCategory.precision, Trainings.Precision, Icons.Crosshair, Theme.Accent),
            Tab(TrainingCategory.endurance, Trainings.Endurance, Icons.Health, Theme.Good),
            Tab(TrainingCategory.agility, Trainings.Agility, Icons.Run, Theme.Experience),
        ];
        // Endurance is the one tab here whose value is not to be read as a percentage.
        tabs[(int)TrainingCategory.endurance].isPercentValue = false;

        // One node for each tab in the same order, which the indexing and the Zip below both rely
        // on.
        var nodes = tabs.ConvertAll(tab => Badges.On(tab, badge));
        var notifications = watcher.Add(new TrainingNotificationsManager
        {
            strengthNode = nodes[(int)TrainingCategory.strength],
            reflexNode = nodes[(int)TrainingCategory.reflex],
            precisionNode = nodes[(int)TrainingCategory.precision],
            enduranceNode = nodes[(int)TrainingCategory.endurance],
            agilityNode = nodes[(int)TrainingCategory.agility],
            trainingData = Trainings.Strength,
        });
        // The loop variables are new in each pass, so every handler clears the node of its own tab
        // when a training is claimed.
        foreach (var (tab, node) in tabs.Zip(nodes))
        {
            tab.notificationManager = notifications;
            tab.OnTrainingClaimed += _ => node.ClaimAll();
        }

        // Standing is evaluated first and sets the out variable that Holding reads further on. The
        // promotion modal hangs on the whole page's column and not on the standing card, so it is
        // not confined to the card's layout.
        return Ui.Column(Standing().As(out var standing), Ui.Row([.. tabs]).Gap(14).Grow(), Ui.Small("Training_Advice").Centered())
            .Named("Training").Gap(14)
            .Grow()
            .Holding(standing.levelUpEffect).Object.Add(new TrainingController { trainingTabs = tabs });
    }

    /// <summary>
    /// Makes one card and its controller. A second table adds a row for another value, as reflex
    /// does for blocked damage; without it that row is left out and assistantValueText is not set.
    /// Short screens get smaller text and no large picture.
    /// </summary>
    private static TrainingTab Tab(
        TrainingCategory category, TrainingTabData table, Sprite icon, Color color, TrainingTabData? second = null)
    {
        // Exists before the card, since the layout below writes its labels and slider into the
        // tab's fields and binds the buttons to its methods.
        var tab = new TrainingTab { category = category, trainingTabData = table, assistantTrainingTabData = second };
        var card = Ui.Card(
            Ui.Row(
                Ui.Emblem(icon, color, 48),
                Ui.Column(
                    Ui.Heading($"Training_{category}"),
                    Ui.Row(Ui.Text("Shop_Level").Muted().OneLine(), Ui.Strong().As(out tab.levelText)).Gap(6)).Gap(0).Grow()),
            Ui.Divider(),
            Ui.Heading().TextSize(Theme.IsTall ? 30 : 25).Colored(color).Centered().As(out tab.mainValueText),
            (Theme.IsTall ? Ui.Text($"Training_{category}_Effect") : Ui.Small($"Training_{category}_Effect")).Muted().Centered(),
            second is null ? null : Ui.Row(Ui.Small("Training_Blocked").OneLine(), Ui.Strong().Into(out tab.assistantValueText))
                .Along(Align.Center),
            Ui.Layers(Theme.IsTall ? Ui.Icon(icon).Stretched(8).Colored(color.WithAlpha(0.3f)) : null).Grow(),
            Ui.Column(Ui.Strong().Centered().As(out tab.timeLeftText), Ui.Bar(color).As(out tab.timeLeftSlider)).Gap(4),
            Ui.PricedButton("Training_Train", Icons.Coin, out tab.costGoldText).Sounding(ButtonType.Buy).OnClick(tab.BuyTraining)
                .As(out var buy),
            Ui.PricedButton("Training_Skip", Icons.Gem, out tab.costSkipGemsText, ButtonStyle.Normal).OnClick(tab.SkipTraining)
                .As(out var skip),
            Ui.Primary("Training_Claim", Icons.Check).Sounding(ButtonType.LearnSkill).OnClick(tab.FinishTraining).As(out var claim))
            .Named($"{category}").Pad(Theme.IsTall ? 16 : 10).Grow().Aligned(Align.Fill);

        (tab.buyWithGoldButton, tab.skipWithGemsButton, tab.claimButton) = (buy.Object, skip.Object, claim.Object);
        // Must follow the building of the card, which is what sets tab.levelText; the category
        // view shares that same label.
        return card.With(new TrainingCategoryView { category = category, levelText = tab.levelText }).Object.Add(tab);
    }

    /// <summary>
    /// Makes the card with the current badge, the progress bars and a smaller next badge. The
    /// promotion effect is created along with it, but Build puts it on the page.
    /// </summary>
    private static TrainingBadgeView Standing()
    {
        // The title keys are numbered from 0 to one below maxWeaponLevel, so a maximum of 3 would
        // need TrainingBadge_Title0 to TrainingBadge_Title2 in the texts.
        var view = new TrainingBadgeView
        {
            ranksTitleKey = [.. Enumerable.Range(0, GameBalance.Project.maxWeaponLevel).Select(rank => $"TrainingBadge_Title{rank}")],
            progressBars = [.. Enumerable.Range(0, BadgeSteps).Select(_ => Ui.Bar(Theme.Accent).Grow())],
        };
        var card = Ui.Card(
            Ui.Row(
                Ui.RankBadge(BadgeSize).As(out view.currentBadge),
                Ui.Column(
                    Ui.Row(Ui.Heading().Grow().As(out view.badgeTitleText), Ui.Small().OneLine().As(out view.titleText)),
                    Ui.Row([.. view.progressBars]).Gap(6)).Along(Align.Center).Grow(),
                Ui.RankBadge(BadgeSize * 0.75f).As(out view.nextBadge)).Gap(16).As(out var climbing)).Named("Standing");
        view.levelUpEffect = Celebration();

        (view.weaponLvlingUI, view.titleTexts) = (climbing.Object, [view.badgeTitleText]);
        return card.Object.Add(view);
    }

    /// <summary>
    /// Makes the dialog for a new badge and returns its controller, which sits on the same object
    /// as the motion player. Escape and Enter both press the continue button.
    /// </summary>
    private static TrainingBadgeLevelUp Celebration()
    {
        var effect = new TrainingBadgeLevelUp();
        var modal = Ui.Modal(Ui.Dialog(
            "TrainingBadge_Promoted",
            Ui.Area(Ui.Glow(Theme.Accent.WithAlpha(0.4f), 220), Ui.RankBadge(130).Named("Badge").Floating().As(out effect.badge))
                .Height(190),
            Ui.Primary("Training_Continue").OnEscape(takesEnter: true).OnClick(effect.Close)).Width(360)).Named("Promotion");
        // The negative edges let the modal reach 200 beyond the column that holds it. It starts
        // hidden, so it shows only once something activates it.
        return modal.Stretched(new Edges(-200, -200)).With(new MotionPlayer(Promotion)).Hidden().Object.Add(effect);
    }
}
