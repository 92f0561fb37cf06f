/*
 * Turns the owner's use, shoot-start and reload input into calls on the firearm while it is
 * equipped and owned locally. Serve and Leave attach and detach the same three handlers, so a
 * change to one needs the same change in the other. The handlers store or forward a press, and
 * OnFrame acts on it: it updates target detection, aims the bullets and calls Use, with false
 * until the button is held and the gun has been raised.
 */
namespace Verdane.Game.TopDown;

/// <summary>Feeds a firearm with its owner's input and aim.</summary>
public sealed class TopDownGunController : HeldItemAdapter<TopDownPlayerController>
{
    private const float LongestRaise = 0.25f;
    private const float PointingDegrees = 15;

    /// <summary>How much steeper than its aim a gun may point, as the sine of the angle.</summary>
    private const float Droop = 0.08f;

    [Wired] internal FirearmBehavior firearmBehavior;
    [Wired] internal BulletsShootingController bulletsController;

    private bool isShootingInput;
    /// <summary>
    /// Null until a press first asks for a shot, then the time at which the wait for the gun ends.
    /// A gun that comes up sooner sets it to the present, so the rest of the press skips the check.
    /// Releasing clears it for the next press.
    /// </summary>
    private float? raisedBy;

    protected override ItemBehavior Item => firearmBehavior;

    private bool IsInLocalHand => firearmBehavior is { IsEquipped: true, IsOwnedLocally: true };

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
        // The order matters: IsBeingRaised starts its clock when called, so it may run only once
        // there is a press.
        if (!isShootingInput || IsBeingRaised(Owner, aim.AimPosition))
        {
            firearmBehavior.Use(Vector3.Zero, false);
            return;
        }

        bulletsController.AimDirection = aim.AimPosition - firearmBehavior.FirePoint.Position;
        firearmBehavior.UseDirection = aim.Target.ShootPosition;
        firearmBehavior.Use(aim.Target.ShootPosition, true);
    }

    /// <summary>A shot from a gun that still hangs down would end in whatever is before the player's knees.</summary>
    private bool IsBeingRaised(TopDownPlayerController owner, Vector3 aim)
    {
        raisedBy ??= Time.Now + LongestRaise;
        if (Time.Now >= raisedBy)
            return false;

        // From the shoulder, since a target may be nearer than the muzzle.
        var muzzle = firearmBehavior.FirePoint;
        var way = (aim - owner.MovementTransformRoot.Position with { Y = muzzle.Position.Y }).Normalized;
        // With an aim that is level or above, the muzzle may dip to -0.08, about 4.6 degrees. With
        // an aim that falls by 0.3, it may dip to -0.38.
        if (Vector3.Angle(muzzle.Forward.Flat, way.Flat) <= PointingDegrees && muzzle.Forward.Y >= MathF.Min(way.Y, 0) - Droop)
        {
            raisedBy = Time.Now;
            return false;
        }

        // However short the press was, it is a shot.
        InputController.Instance.ProlongUse(2 * Time.Delta);
        return true;
    }

    private void OnShootInput(bool isInputActive)
    {
        isShootingInput = isInputActive && PlayerCustomPropertiesController.GetLocalProperties().IsAlive;
        if (!isShootingInput)
            raisedBy = null;
    }

    private void OnShootStartedInput()
    {
        if (!IsInLocalHand)
            return;
        RememberPress(firearmBehavior.UseTime);
        firearmBehavior.PullAnew();
        firearmBehavior.HandleTriggerPressed();
    }

    private void OnReloadInput()
    {
        if (IsInLocalHand)
            firearmBehavior.Reload();
    }
}
