namespace Verdane.Game.TopDown;

/// <summary>Sets the pace of the walk: slowed by what is being carried, and changed by stat points, improvements and bonuses.</summary>
public sealed class TopDownAnimatorSpeedModifiersController : Component
{
    [Wired] internal TopDownSprintController sprintController;
    [Wired] internal PlayerController playerController;
    internal Dictionary<ItemType, float> itemTypeBasedMovementModifiers = [];
    internal Dictionary<AnimationUseType, float> animationUseTypeBasedMovementModifiers = [];

    public float BaseMovementSpeedMultiplier { get; set; } = 1;

    public float GetMovementSpeed(in PlayerAnimationsData block) =>
        (BaseMovementSpeedMultiplier + (sprintController.Sprinting ? 0 : ModifierOfLoad(block))) * playerController.Speed.SpeedPercentage;

    private float ModifierOfLoad(in PlayerAnimationsData block) =>
        itemTypeBasedMovementModifiers.GetValueOrDefault((ItemType)block.ItemType)
        + animationUseTypeBasedMovementModifiers.GetValueOrDefault((AnimationUseType)block.AnimationUseType);
}
