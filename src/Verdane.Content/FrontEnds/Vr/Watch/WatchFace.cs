/*
 * Builds the two panels of the wrist watch, its face and the status window, and connects them to
 * the components that drive them. Add makes the watch controller, and Face and AddWindow write
 * their labels, bars and components into its fields. The window has a second controller of its own
 * for level, money, quest and kills.
 */
using Verdane.Game.VrPlayer;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>What the watch shows at a glance, and the window that opens over it when the eyes stay.</summary>
internal static class WatchFace
{
    /// <summary>
    /// One unit is 0.3 millimetres. A face of 0.058 by 0.046 metres comes to about 193 by 153
    /// units, and the window's 330 units to 0.099 metres.
    /// </summary>
    private const float MetresPerUnit = 0.0003f;
    private const float WindowWidth = 330;

    public static void Add(SceneObject watch, PlayerDraft player, Vector2 size)
    {
        var controller = new PlayerWatchController
        {
            colorPalette = GamePalette.Colors,
            heartBeatEvaluation = Curve.Linear((0.1f, 0.42f), (0.5f, 0.75f), (1, 1.15f)),
            playerHealth = player.Find<PlayerHealth>(),
            staminaController = player.Find<StaminaController>(),
            playerStatsRestorer = player.Find<PlayerStatsRestorer>(),
        };
        Panel(watch.Child("Face").At(0, 0, 0.001f)).WorldPanel(MetresPerUnit, Face(controller, size / MetresPerUnit));
        AddWindow(Panel(watch.Child("Window").At(0, 0.056f, 0.02f)), controller);
        // Added last, so that it has its labels, bars and window by the time it wakes.
        watch.Add(controller);
    }

    /// <summary>Panels are read from behind, looking along +Z.</summary>
    private static SceneObject Panel(SceneObject panel) => panel.Turned(180);

    private static StackLayout Face(PlayerWatchController watch, Vector2 size) => Ui.Column(
        Ui.Row(
            Ui.Strong().Bold().TextSize(50).Into(out watch.timeText),
            Ui.Strong().TextSize(20).Colored(Theme.Muted).Into(out watch.amPmText)).Gap(6).Aligned(Align.Center),
        Ui.Row(
            Ui.Icon(Icons.Health, 26).Colored(Theme.Health).Into(out watch.heart),
            HealthBar(watch),
            Percentage(out watch.healthValueText)).Gap(6),
        Ui.Row(
            Ui.Icon(Icons.Stamina, 26).Colored(Theme.Stamina),
            Ui.Bar(Theme.Stamina * 0.85f, 18).Grow().Into(out watch.staminaFillBar),
            Percentage(out watch.staminaValueText)).Gap(6))
        .Named("Face").Sized(size.X, size.Y).Pad(10, 4).Gap(4).Along(Align.Center);

    /// <summary>
    /// Sets the out argument and returns the same label, so a row can place it while the controller
    /// keeps hold of it.
    /// </summary>
    private static Label Percentage(out Label label) => label = Ui.Strong().Bold().TextSize(24).RightAligned().Width(62);

    /// <summary>What is left lies over what will be there once everything eaten has done its work.</summary>
    private static LayerLayout HealthBar(PlayerWatchController watch)
    {
        var target = Ui.Bar(Theme.Health * 0.45f, 18).Into(out watch.healthRegenFillBar);
        // Its own trough is clear so that the bar beneath shows through. With health at 40 percent
        // and 70 to come, the first 40 are bright, the next 30 dim and the rest is trough.
        var health = Ui.Bar(Theme.Health, 18).Colored(Color.Clear).Into(out watch.healthFillBar);

        // The watch colours the trough by whether health is coming back; the tint keeps it darker than what is left.
        watch.hpBackground = target.Require<Image>().Do(trough => trough.Tint = new Color(0.35f, 0.35f, 0.35f));
        return Ui.Layers(target.Stretched(), health.Stretched()).Named("Health").Height(18).Grow();
    }

    private static void AddWindow(SceneObject root, PlayerWatchController watch)
    {
        var status = new PlayerWatchStatusWindowController();
        var level = Ui.Row(
            Ui.Icon(Icons.Star, 20).Colored(Theme.Experience),
            Ui.Strong().TextSize(20).Into(out status.levelValueText),
            Ui.Bar(Theme.Experience, 12).Grow().Into(out status.experienceFillBar),
            Ui.Icon(Icons.Coin, 20).Colored(Theme.Gold),
            Ui.Strong().TextSize(20).Colored(Theme.Gold).Into(out status.moneyBalanceText)).Gap(8);
        var quest = Ui.Row(
            Ui.Text().TextSize(19).Grow().Into(out status.questDescriptionText),
            Ui.Strong().TextSize(19).Colored(Theme.Accent).Into(out status.questProgressText)).Gap(8);
        var kills = Ui.Row(
            Ui.Icon(Icons.Skull, 20),
            Ui.Bar(Theme.Accent, 12).Grow().Into(out status.zombiesKilledFillBar),
            Ui.Strong().TextSize(20).Into(out status.zombiesKilledCountText)).Gap(8);
        var rivals = Ui.Strong().TextSize(19);
        status.playersKilledCountText = Ui.Formatted(rivals, "Watch_PlayersKilled");
        (status.storyParts, status.pvpParts) = ([level.Object, quest.Object], [kills.Object, rivals.Object]);

        // All four rows go into one window. The two lists set above tell the status controller
        // which rows belong to storyParts and which to pvpParts.
        var window = Ui.Panel(level, quest, kills, rivals).Named("Status").Width(WindowWidth).Pad(14, 10).Gap(8).Group(out var group);
        // The window opens over the wrist and must not catch a pointer meant for what is behind
        // it.
        group.BlocksPointer = false;
        // The panel is built before the two components join it. WatchDetailedUI is also what the
        // tutorial's watch page looks for under the player, to see whether the window is shown.
        root.WorldPanel(MetresPerUnit, window);
        (watch.playerWatchDetails, watch.watchDetailedUI) = (root.Add(status), root.Add(new WatchDetailedUI { detailedUI = [group] }));
    }
}
