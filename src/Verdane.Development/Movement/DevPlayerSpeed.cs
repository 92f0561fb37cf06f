/*
 * Ties speed buttons and labels to the movement components of the local player. OnEnable looks the
 * components up and picks one of two sets of handlers: top-down if an animator speed controller is
 * found, otherwise walking, running and teleport. Each click adds the button's value, stops at
 * zero and refreshes the labels. OnDisable takes the handlers off again, so each enabling starts
 * afresh.
 */
using System.Globalization;
using Verdane.Game.Pellam;
using Verdane.Game.TopDown;
using Verdane.Game.VrPlayer;

namespace Verdane.Development;

/// <summary>Shows how fast the local player gets about, and changes it.</summary>
public sealed class DevPlayerSpeed : Component
{
    /// <summary>
    /// Labels may be null, as a front-end need not show every value. Updates pass over the missing
    /// ones.
    /// </summary>
    internal Label? walkingSpeed;
    internal Label? runningSpeed;
    internal Label? teleportCooldown;
    internal Label? topDownMovementMultiplier;
    internal List<ButtonOption> speedOptions = [];
    internal List<ButtonOption> teleportOptions = [];

    /// <summary>
    /// These three are found in OnEnable and stay null when the player lacks the component. Changes
    /// then do nothing and the labels show a dash.
    /// </summary>
    private PLMPlayerController? playerController;
    private PLMTeleporterWithCooldown? teleportController;
    private TopDownAnimatorSpeedModifiersController? animatorSpeedModifiersController;

    public void UpdatePlayerSpeed(DevMovementType movementType, float value)
    {
        switch (movementType)
        {
            case DevMovementType.Teleport:
                // The value is a change, not a new setting. A cooldown of 0.05 changed by -0.1
                // would be -0.05, and is held at 0.
                teleportController?.ChangeCooldown(MathF.Max(0, teleportController.CurrentCooldown + value));
                break;
            case DevMovementType.Running:
                playerController?.RunSpeed = MathF.Max(0, playerController.RunSpeed + value);
                break;
            case DevMovementType.Walking:
                playerController?.MoveSpeed = MathF.Max(0, playerController.MoveSpeed + value);
                break;
        }

        UpdateDisplayedValues();
    }

    public void UpdateDisplayedValues()
    {
        walkingSpeed?.Text = Shown(playerController?.MoveSpeed, "0.0");
        runningSpeed?.Text = Shown(playerController?.RunSpeed, "0.0");
        teleportCooldown?.Text = Shown(teleportController?.CurrentCooldown, "0.000");
    }

    public void UpdatePlayerSpeedTopDown(float value)
    {
        if (animatorSpeedModifiersController is { } modifiers)
            modifiers.BaseMovementSpeedMultiplier = MathF.Max(0, modifiers.BaseMovementSpeedMultiplier + value);
        UpdateDisplayedValuesTopDown();
    }

    public void UpdateDisplayedValuesTopDown() =>
        topDownMovementMultiplier?.Text = Shown(animatorSpeedModifiersController?.BaseMovementSpeedMultiplier, "0.00");

    public void SetupButtons()
    {
        // Each pass has its own option, so every handler keeps the type and value of its own
        // button.
        foreach (var option in (IEnumerable<ButtonOption>)[.. speedOptions, .. teleportOptions])
            option.Button.Clicked.Add(() => UpdatePlayerSpeed(option.MovementType, option.ValueToChange));
        UpdateDisplayedValues();
    }

    public void SetupButtonsTopDown()
    {
        // Only the value of the option counts here, as there is a single multiplier to change.
        foreach (var option in speedOptions)
            option.Button.Clicked.Add(() => UpdatePlayerSpeedTopDown(option.ValueToChange));
        UpdateDisplayedValuesTopDown();
    }

    /// <summary>Each front-end has one of the two ways of walking.</summary>
    protected override void OnEnable()
    {
        // Without a player no handlers are added, and the next enabling tries again.
        if (PlayerIdentity.LocalPlayerInstance is not { } player)
            return;

        playerController = player.GetInChildren<PLMPlayerController>();
        // The teleporter is looked for among inactive objects too, so its cooldown can be changed
        // while it is switched off.
        teleportController = player.GetInChildren<PLMTeleporterWithCooldown>(includeInactive: true);
        animatorSpeedModifiersController = player.GetInChildren<TopDownAnimatorSpeedModifiersController>();
        if (animatorSpeedModifiersController is not null)
            SetupButtonsTopDown();
        else
            SetupButtons();
    }

    protected override void OnDisable()
    {
        // Without this, a second enabling would add a second handler, and one click would change
        // the speed twice.
        speedOptions.ForEach(static option => option.Button.Clicked.Clear());
        teleportOptions.ForEach(static option => option.Button.Clicked.Clear());
    }

    /// <summary>
    /// The invariant culture keeps the decimal point the same in every language.
    /// </summary>
    private static string Shown(float? value, string format) => value?.ToString(format, CultureInfo.InvariantCulture) ?? "-";
}
