/*
 * Fills in the hooks of DevFittings for a headset, where DevFittings.Of chooses it by the type of
 * front-end. The setup code asks it for gun tools, speed steps, walks, a page of its own, a mat on
 * the test map and a display on the player's hand.
 */
using Verdane.Game.VrPlayer;

namespace Verdane.Development;

/// <summary>The developer tools that need a headset and hands.</summary>
internal sealed class VrDevFittings : DevFittings
{
    public override DevGunTools GunTools() => new HeldDevGunTools();

    /// <summary>
    /// The list is built at once, not while it is read, so the three labels are already in the
    /// speed tools when this returns.
    /// </summary>
    public override IEnumerable<Component> SpeedTools(DevPlayerSpeed speed) =>
    [
        MovementPage.Steps("Walking", out speed.walkingSpeed, speed.speedOptions, DevMovementType.Walking),
        MovementPage.Steps("Running", out speed.runningSpeed, speed.speedOptions, DevMovementType.Running),
        MovementPage.Steps("Teleport wait", out speed.teleportCooldown, speed.teleportOptions, DevMovementType.Teleport),
    ];

    public override StackLayout Walks(SceneDraft scene, PerformanceMetricController recording)
    {
        var walks = TestPaths.Add(scene.Child("Test paths"), recording);
        // A path's position in the list is the id that TestPlayerPath gets, so the first button
        // starts path 0.
        return Ui.Tools("Walk and record by itself", Ui.Commands(
            [.. walks.playerPathTesters.Select((path, id) => Ui.Command(path.Name, () => walks.TestPlayerPath(id)))]));
    }

    public override void AddPages(DevPanel panel)
    {
        var headset = new DevHeadsetTools();
        panel.Page("Headset", Icons.Eye, Ui.Tools(
            "Getting about",
            Ui.Command("Enable Mixed Movement", headset.EnableMixedMovement).Named("MixedMovement")
                .Part(out headset.mixedMovementButtonText),
            Ui.Command("Teleport without a pause", headset.DisableTeleportCooldown)));
        // Added once the page is built, because the button's Part call sets the label that
        // EnableMixedMovement writes to.
        panel.Root.Add(headset);
    }

    public override void AddToTestMap(SceneDraft scene) => DressingMat.Add(scene);

    /// <summary>Over the left hand, for the panel is out of sight in play.</summary>
    public override void AddToPlayer(PlayerDraft player)
    {
        // Hidden at first. DevBonusTools.BonusGiver searches the player's inactive children as
        // well, and shows the display for any multiplier but 0.
        var display = player.Find<HandsController>().LeftHandGrabber.Object.Child("Bonus display").At(0, 0.16f, 0).Inactive();
        var canvas = display.WorldPanel(0.0008f, Ui.Plate(
            Ui.Strong().Colored(Theme.Accent).Centered().As(out var multiplier),
            Ui.Small().OneLine().Centered().As(out var time)));
        canvas.FacesCamera = true;
        display.Add(new ProgressTestDataUpdater { multiplier = multiplier, time = time });
    }
}
