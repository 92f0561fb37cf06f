/*
 * Builds the screens of a dead player, which GUIPanelsController ties together. Add puts the
 * obituary and the choices on one canvas and the exit window on a child object of its own. Choices
 * stores its controller in panels.deathPanel, and Add stores the window's object in
 * panels.exitPanel. The Leave button only binds panels.GoToExitPanel, so the window can be built
 * after the button.
 */
namespace Verdane.Content.Screens;

/// <summary>What the dead see: the cause, the countdown and the ways back.</summary>
internal static class DeathScreens
{
    /// <summary>
    /// Each of these needs a text of its own under Respawn_By and its name, such as
    /// Respawn_ByHunger.
    /// </summary>
    private static readonly DamageType[] NamedCauses =
        [DamageType.Hunger, DamageType.Thirst, DamageType.Poisoning, DamageType.Bleed, DamageType.Ignite, DamageType.AcidBurn];

    public static void Add(SceneObject root, GUIPanelsController panels)
    {
        root.Screen(HudOrders.Death, Obituary().Floating().Shifted(0, 150), Choices(panels).Docked(Dock.Bottom, 28));
        panels.exitPanel = ExitWindow(root.Child("Exit"));
    }

    private static StackLayout Obituary()
    {
        var panel = Ui.Column(
            Ui.Banner("Hud_YouDied").Colored(Theme.Danger).Outlined(),
            Ui.Heading().Centered().Outlined().As(out var cause),
            Ui.Row(
                Ui.Strong("Respawn_Countdown").Outlined(),
                Ui.Layers(Ui.Heading().Centered().As(out var seconds)).Sized(52).Filled(Theme.Plate)
                    .Rounded().Bordered(Theme.Danger, 2)).Gap(12).Along(Align.Center))
            .Named("Obituary").Width(640).Transparent(out var group);
        // Hunger comes twice in deathSourceInfos, first with Respawn_ByHunger and near the end
        // with Respawn_ByUnknown; entries with a text of their own stand ahead of the general
        // ones.
        return panel.With(new RespawnUIController
        {
            respawnCanvasGroup = group,
            killedByTextGUI = cause,
            respawnTimer = seconds,
            positioner = panel.Object.Add(new NullIGUIPositionController()),
            deathSourceInfos =
            [
                .. NamedCauses.Select(Cause),
                new EnemyDeathSourceInfo(),
                new PlayerDeathSourceInfo(),
                Cause(DamageType.Explosion),

                // Whoever it was may be gone by now.
                .. Enum.GetValues<DamageType>().Select(type => new DamageTypeDeathSourceInfo(type, "Respawn_ByUnknown")),
            ],
        });
    }

    private static DamageTypeDeathSourceInfo Cause(DamageType type) => new(type, $"Respawn_By{type}");

    private static StackLayout Choices(GUIPanelsController panels)
    {
        // Made before the widgets, because their out arguments fill its fields and their clicks
        // are bound to its methods. With attaches the same object to the finished panel.
        var death = panels.deathPanel = new DeathPanelController
        {
            priceContainer = GameBalance.Prices,
            respawnAtCampLocKey = "Respawn_AtCamp",
            respawnLocKey = "Respawn_Now",
            adsDescription = "Respawn",
        };
        var panel = Ui.Panel(
            Ui.Primary(default, Icons.Tent).Named("Respawn").Part(out death.respawnButtonText)
                .OnClick(death.OnFreeRespawn).As(out var free),
            Ui.Column(
                Ui.Button("Respawn_Here").Holding(Ui.Amount(Icons.Gem, Theme.Premium).Part(out death.priceText))
                    .OnClick(death.OnPayForRespawn).As(out var pay),
                Ui.Button("Respawn_WatchAd", Icons.Play).OnClick(death.OnRunAdsForRespawn).As(out var watch)).As(out var here),
            Ui.Button("Menu_Leave", Icons.Exit, ButtonStyle.Quiet).OnClick(panels.GoToExitPanel));
        (death.respawnButton, death.continueButton) = (free.Object, pay.Object);
        (death.watchAdOptions, death.respawnHereContainer) = (watch.Object, here.Object);
        // Hidden from the start, unlike the obituary, which is only transparent.
        return panel.Named("DeathPanel").Width(330).Hidden().With(death);
    }

    private static SceneObject ExitWindow(SceneObject root)
    {
        // The controller has to exist before the dialog, whose buttons call it with false to stay
        // and true to leave.
        var exit = root.Inactive().Add(new ExitWindowController { exitWindow = UiRect.Of(root) });
        root.Screen(HudOrders.Panels, Ui.Modal(Ui.Dialog(
            "Menu_LeaveTitle",
            Ui.Text("Menu_LeaveRoomQuestion"),
            Ui.Actions(
                Ui.Button("Popup_Cancel").OnEscape().OnClick(() => exit.OnExitButtonClick(false)),
                Ui.Button("Menu_Leave", Icons.Exit, ButtonStyle.Danger).Named("ConfirmLeave")
                    .OnClick(() => exit.OnExitButtonClick(true))))));
        return root;
    }
}
