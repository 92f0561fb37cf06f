/*
 * Carries an owner's input to a firearm from Serve, which subscribes the handlers, until Leave,
 * which removes them. Fire input is only stored as a flag, which OnFrame turns into a Use call
 * with the current aim. Trigger presses and reloads are passed on at once. The firearm is driven
 * only while it is equipped and owned locally.
 */
namespace Verdane.Game.TopDown;

/// <summary>Feeds a firearm with its owner's input and aim.</summary>
public sealed class TopDownGunController : HeldItemAdapter<TopDownPlayerController>
{
    [Wired] internal FirearmBehavior firearmBehavior;
    [Wired] internal BulletsShootingController bulletsController;

    private bool isShootingInput;

    protected override ItemBehavior Item => firearmBehavior;

    private bool IsInLocalHand => firearmBehavior is { IsEquipped: true, IsOwnedLocally: true };

    /// <summary>
    /// A reload or an unusable item switches detection off even while the owner keeps aiming.
    /// </summary>
    public bool IsTargetDetectionActive() =>
        Owner is { IsAimimgOrUsing: true } && firearmBehavior.ActionType is not (ItemAction.Reload or ItemAction.CantUse);

    protected override void Serve(TopDownPlayerController owner)
    {
        owner.onUseInput += OnShootInput;
        owner.onShootStartedInput += OnShootStartedInput;
        owner.onReloadInput += OnReloadInput;
    }

    protected override void Leave(TopDownPlayerController owner)
    {
        // Without this, fire held at the moment of leaving would still count when the next owner
        // is served.
        isShootingInput = false;
        owner.onUseInput -= OnShootInput;
        owner.onShootStartedInput -= OnShootStartedInput;
        owner.onReloadInput -= OnReloadInput;
        owner.ShootTargetController.SetTargetDetectionActive(false, 0);
    }

    protected override void OnFrame()
    {
        if (Owner is null || !IsInLocalHand)
            return;

        var aim = Owner.ShootTargetController;
        aim.SetTargetDetectionActive(IsTargetDetectionActive(), firearmBehavior.BulletsRange);
        if (!isShootingInput)
        {
            // Use is called in idle frames too, with false, so the firearm is also told that fire
            // is no longer held.
            firearmBehavior.Use(Vector3.Zero, false);
            return;
        }

        // Points from the fire point to the aim position and is not normalised here: from (1, 1,
        // 0) to (4, 1, 0) it is (3, 0, 0).
        bulletsController.AimDirection = aim.AimPosition - firearmBehavior.FirePoint.Position;
        firearmBehavior.UseDirection = aim.Target.ShootPosition;
        firearmBehavior.Use(aim.Target.ShootPosition, true);
    }

    /// <summary>
    /// Input from a dead player is stored as not shooting.
    /// </summary>
    private void OnShootInput(bool isInputActive) =>
        isShootingInput = isInputActive && PlayerCustomPropertiesController.GetLocalProperties().IsAlive;

    private void OnShootStartedInput()
    {
        if (!IsInLocalHand)
            return;
        RememberPress(firearmBehavior.UseTime);
        firearmBehavior.HandleTriggerPressed();
    }

    private void OnReloadInput()
    {
        if (IsInLocalHand)
            firearmBehavior.Reload();
    }
}
