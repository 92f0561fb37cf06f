/*
 * Answers whether the player may sprint by combining the stored input flag with the current state
 * at each call, so no result can go stale. The walking mode asks it for the speed and the stamina
 * consumer for the cost. A subclass can feed SetSprintingInput from another input by overriding
 * the two spawn methods.
 */
namespace Verdane.Game.TopDown;

/// <summary>Decides whether the player is sprinting.</summary>
public class TopDownSprintController : NetComponent, ISprintable
{
    [Wired] internal StaminaController staminaController;
    [Wired] internal TopDownPlayerController playerController;
    [Wired] internal TopDownPlayerMovement playerMovement;
    internal List<WeaponTypes> sprintBlockingWeapons = [];
    internal List<AnimationUseType> sprintBlockingUseTypes = [];

    private bool isSprintingInput;

    public bool Sprinting => CanSprint();

    /// <summary>
    /// Tells that the item in hand is what forbids the sprint. It ignores the other conditions, so
    /// it can also be true during fatigue.
    /// </summary>
    public bool IsHeldBack => isSprintingInput && playerMovement.MoveMagnitude > 0 && !HasFreeHands;

    private bool HasFreeHands => playerController.Inventory.DominantHandItem is not { } item || CanRunWithItem(item);

    public void SetSprintingInput(bool value) => isSprintingInput = value;

    /// <summary>
    /// MoveMagnitude still holds the previous frame's value when the walking mode asks, so the
    /// first step from a standstill is at walking speed.
    /// </summary>
    public bool CanSprint() =>
        isSprintingInput
        && playerMovement.MoveMagnitude > 0
        && !playerController.IsAimimgOrUsing
        && !staminaController.IsFatigued
        && playerController.IsAlive
        && TopDownPlayerController.IsNotBlockByUI
        && HasFreeHands;

    public bool CanRunWithItem(ItemBehavior item)
    {
        // The ability lifts only the ban on weapon types; a blocked use type stops the sprint with
        // or without it.
        var isHeavy = item.ItemType == ItemType.Weapon && sprintBlockingWeapons.Contains(item.AdditionalType);
        return !sprintBlockingUseTypes.Contains(item.AnimationUseType)
            && (!isHeavy || PlayerAbilitiesManager.Instance.GetAbility(PlayerAbilityType.SprintingWithHeavyWeapons));
    }

    protected override void OnSpawned() => playerController.onSprintInputChanged += SetSprintingInput;

    protected override void OnDespawned() => playerController.onSprintInputChanged -= SetSprintingInput;
}
