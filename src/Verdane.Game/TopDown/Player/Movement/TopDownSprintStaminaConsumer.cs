namespace Verdane.Game.TopDown;

/// <summary>Sprinting costs stamina by the second.</summary>
public sealed class TopDownSprintStaminaConsumer : Component, IStaminaConsumer
{
    [Wired] internal TopDownSprintController sprintController;
    internal BonusType bonusType;

    public BonusType BonusType => bonusType;

    public bool IsUsingStamina(out float staminaCost)
    {
        staminaCost = Time.Delta;
        return sprintController.CanSprint();
    }

    public void OnFatigueSet(bool isFatigued)
    {
        // The sprint controller asks about fatigue itself.
    }
}
