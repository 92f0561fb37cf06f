/*
 * Works out a movement speed multiplier from a settable base and two modifiers, looked up by item
 * type and by animation use type.
 */
namespace Verdane.Game.TopDown;

/// <summary>Slows the walk by what is being carried.</summary>
public sealed class TopDownAnimatorSpeedModifiersController : Component
{
    [Wired] internal TopDownSprintController sprintController;
    internal Dictionary<ItemType, float> itemTypeBasedMovementModifiers = [];
    internal Dictionary<AnimationUseType, float> animationUseTypeBasedMovementModifiers = [];

    public float BaseMovementSpeedMultiplier { get; set; } = 1;

    /// <summary>
    /// Modifiers are added, not multiplied, and a missing key counts as 0: a base of 1 with -0.2
    /// and -0.1 gives 0.7. Sprinting leaves both out.
    /// </summary>
    public float GetMovementSpeed(in PlayerAnimationsData block) => sprintController.Sprinting
        ? BaseMovementSpeedMultiplier
        : BaseMovementSpeedMultiplier
            + itemTypeBasedMovementModifiers.GetValueOrDefault((ItemType)block.ItemType)
            + animationUseTypeBasedMovementModifiers.GetValueOrDefault((AnimationUseType)block.AnimationUseType);
}
