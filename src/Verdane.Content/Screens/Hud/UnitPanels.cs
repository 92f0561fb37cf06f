/*
 * Defines what is shown above units in the world and hands it to a UnitInfoViewManager. The
 * panels, the name plate and the popups are static templates, each with a delegate that fills a
 * root and wires the labels and bars into the component that updates them. EnemyPanel serves four
 * kinds of enemy, varying with the bar width and the icon it is given, while Number does the same
 * for plain popups. Add turns a root into a world canvas, assigns the templates to the manager and
 * attaches the manager last.
 */
namespace Verdane.Content.Screens;

/// <summary>What hangs over enemies and other players, and the numbers that float up from them.</summary>
internal static class UnitPanels
{
    private static readonly Template Zombie = EnemyPanel("ZombiePanel", barWidth: 70, null);
    private static readonly Template Boss = EnemyPanel("BossPanel", barWidth: 150, Icons.Crown);
    private static readonly Template Animal = EnemyPanel("AnimalPanel", barWidth: 60, Icons.Paw);
    /// <summary>
    /// A null width switches the bars off, so this panel shows just the badge, title and icons.
    /// </summary>
    private static readonly Template Nest = EnemyPanel("NestPanel", barWidth: null, Icons.Skull);

    /// <summary>
    /// Ties a type of event to the template that shows it. Numbers differ in colour, size and
    /// prefix, and gains carry a plus sign; the last two entries have builders of their own.
    /// </summary>
    private static readonly List<UnitInfoViewManager.UnitInfoTypeToPool> Popups =
    [
        Number(UnitInfoType.Damage, Theme.Text, 20),
        Number(UnitInfoType.Critical, Theme.Accent, 26),
        Number(UnitInfoType.Headshot, Theme.Danger, 26),
        Number(UnitInfoType.Exp, Theme.Experience, 18, "+"),
        Number(UnitInfoType.Currency, Theme.Gold, 18, "+"),
        new(UnitInfoType.ShootingTargetPoint, new Template("TargetPoints", TargetPoints), 8),
        new(UnitInfoType.Standout, new Template("QuestTargetMark", TargetMark), 8),
    ];

    private static readonly Template NamePlate = new("NamePlate", root =>
    {
        // Two different objects leave this layout: panel is the group around the level and name,
        // which the fader receives, and plate is the whole column with the speaker icon, which the
        // player info receives as its canvas.
        Panel(root, Ui.Column(
            Ui.Icon(Icons.Speaker, 18).Colored(Theme.Good).Centered().Transparent(out var speaking),
            Ui.Row(
                Ui.Small().Bold().OneLine().Colored(Theme.Accent).As(out var level),
                Ui.Strong().TextSize(13).Untrusted().As(out var name))
                .Gap(7).Pad(9, 2).Filled(Theme.Plate).Rounded().Group(out var panel)).Gap(2).As(out var plate));
        root.Add(new FriendPlateFader { plate = panel });
        root.Add(new PlayerInfoAboveHeadUI
        {
            nicknameText = name,
            levelText = level,
            infoCanvas = plate.Object,
            voiceChatIndicator = speaking,
        });
    });

    /// <summary>
    /// Sizes in the templates are interface units, and metresPerUnit turns them into world size: at
    /// 0.01, the boss's bar of 150 units would be 1.5 metres wide.
    /// </summary>
    public static void Add(SceneObject root, UnitInfoViewManager manager, float metresPerUnit)
    {
        root.Scaled(metresPerUnit).Add(new UiCanvas
        {
            Order = HudOrders.OverWorld, IsInWorld = true, ShowsThroughWalls = true, DrawDistance = float.PositiveInfinity,
        });
        manager.enemyinfoPrefab = Zombie;
        manager.bossInfoPrefab = Boss;
        manager.animalInfoPrefab = Animal;
        manager.zombieNestInfoPrefab = Nest;
        manager.playerInfoPrefab = NamePlate;
        manager.unitInfosPrefabs = Popups;
        manager.markersPlacer = root.Add(new BillboardPlacer { height = 1.7f });
        // Attached after its fields are set, so the manager has its templates and its placer from
        // the moment it joins the root.
        root.Add(manager);
    }

    /// <summary>
    /// The group made here is discarded. A panel that has to be faded by a component makes another
    /// group inside its content.
    /// </summary>
    private static void Panel(SceneObject root, Component content) => root.Shows(content).Standing().Group(out _);

    /// <param name="barWidth">Null for those that have a bar of their own, which takes no skill to see.</param>
    private static Template EnemyPanel(string name, float? barWidth, Sprite? kind) => new(name, root =>
    {
        // Without a kind the mark stays null, and that null goes both into the row below and into
        // the badge's additionalIndicator.
        var mark = kind is null ? null : Ui.Icon(kind, 14).Do(icon => icon.Shadow = 1);
        var info = Ui.Row(
            Ui.Layers(
                Ui.Frame(Color.White, 1.5f).Rounded().As(out var ring),
                Ui.Strong().TextSize(11).Centered().WithFont(out var font).As(out var level))
                .Sized(20).Filled(Theme.Plate).Rounded(),
            Ui.Strong().TextSize(13).Outlined().As(out var title),
            mark,
            Ui.Icon(Icons.Sleep, 13).Colored(Theme.Info).As(out var night)).Gap(4).Along(Align.Center);
        // The lost health lies underneath, and the health bar's own background is clear, so the
        // part of the lost bar beyond the current health shows through.
        var lost = Ui.Bar(Theme.Text, 8).Width(barWidth ?? 0);
        var health = Ui.Bar(Theme.Health, 8).Width(barWidth ?? 0).Colored(Color.Clear);
        var bars = Ui.Layers(lost, health).Centered();
        // Both bars exist even without a width, at width 0, so the health component below gets
        // real references. Hiding their parent keeps them out of sight whatever is done to the two
        // bars themselves.
        bars.Object.SetActive(barWidth is not null);
        Panel(root, Ui.Column(info, bars).Gap(2).Group(out var panel));
        // True for the zombie panel, which has no icon, and for the animal panel. The crown and
        // the skull fail the test, so bosses and nests get no crowd fader.
        if (kind is null || kind == Icons.Paw)
            root.Add(new CrowdedBadgeFader { panel = panel, health = health });

        root.Add(new EnemyHealthUIController
        {
            colorPalette = GamePalette.Colors,
            normalDifficultyFontMaterialId = GameFonts.Plain,
            highDifficultyFontMaterialId = GameFonts.Danger,
            bossDifficultyFontMaterialId = GameFonts.Rarity(RarityType.Epic),
            badge = root.Add(new BadgeView { outline = ring, additionalIndicator = mark, levelTextFontController = font }),
            healthUI = root.Add(new EnemyHealthUI
            {
                enemyInfoCanvas = info.Object,
                level = level,
                title = title,
                boostedStatsIcon = night.Object,
                healthCanvas = health.Object,
                healthSlider = health,
                lostHealthCanvas = lost.Object,
                lostHealthSlider = lost,
            }),
        });
    });

    /// <summary>
    /// Shows the label on the root and returns it. Callers use it inside an object initialiser, so
    /// the label is in place before the popup component is added.
    /// </summary>
    private static Label Figure(SceneObject root, Color color, float size)
    {
        var label = Ui.Heading().TextSize(size).Colored(color).Outlined().Floating();
        root.Shows(label).Floating();
        return label;
    }

    /// <summary>
    /// The template takes its name from the type, as in DamageNumber or CriticalNumber.
    /// </summary>
    private static UnitInfoViewManager.UnitInfoTypeToPool Number(UnitInfoType type, Color color, float size, string prefix = "") =>
        new(type, new Template($"{type}Number", root => root.Add(new UIValuePopupUnitInfo
        {
            damageText = Figure(root, color, size),
            prefix = prefix,
            minSizeScale = 0.9f,
            maxSizeScale = 1.15f,
            popupRiseSpeed = 40,
            popupLifetime = 1.1f,
            xDelta = 22,
            yDelta = 8,
        })), 12);

    private static void TargetPoints(SceneObject root) => root.Add(new WorldSpaceValuePopupUnitInfo
    {
        text = Figure(root, Theme.Good, 24),
        prefix = "+",
        lifeTime = 1.6f,
        riseSpeed = 26,
        rngPosition = new Vector2(0.3f, 0.1f),
    });

    private static void TargetMark(SceneObject root)
    {
        Panel(root, Ui.Icon(Icons.Down, 22).Colored(Theme.Gold));
        root.Add(new QuestUnitInfo());
    }
}
