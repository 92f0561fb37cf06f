using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Lets the player run only forwards, with breath left and hands free enough.</summary>
public sealed class CanPlayerSprintController : Component
{
    private const float LeastStick = 1e-10f;

    [Wired] internal PLMPlayerController playerController;
    [Wired] internal PLMPlayerSprintStaminaController staminaController;
    [Wired] internal PlayerSprintWithEquippedItemsController equippedItemsController;

    /// <summary>In degrees that the stick may be off straight ahead.</summary>
    internal int sprintAngle = 50;

    /// <summary>In degrees that the hand which steers may point away from where the player looks.</summary>
    internal int sprintAngleHandOriented = 60;

    internal float angleOffsetForComparingHandAndHeadRotation = 15;

    private Vector2 Stick => playerController.Inputs.MovementAxis;

    public void UpdateCanSprint() => playerController.CanSprint = IsHandAhead()
        && MathF.Abs(MathF.Atan2(Stick.X, Stick.Y)) * Scalar.ToDegrees <= sprintAngle
        && staminaController.HasEnoughStaminaForSprinting
        && equippedItemsController.CanSprintWithEquippedItems;

    protected override void OnPhysicsStep()
    {
        if (Stick.LengthSquared() >= LeastStick)
            UpdateCanSprint();
    }

    private bool IsHandAhead()
    {
        var hand = playerController.DirectionStyle switch
        {
            PlayerDirectionMode.LeftController => playerController.LeftControllerTransform,
            PlayerDirectionMode.RightController => playerController.RightControllerTransform,
            _ => null,
        };
        return hand is null || angleOffsetForComparingHandAndHeadRotation
            + MathF.Abs(Scalar.AngleBetween(hand.Forward.Yaw, playerController.Camera.Forward.Yaw)) <= sprintAngleHandOriented;
    }
}
