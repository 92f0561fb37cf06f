namespace Verdane.Game.Player;

/// <summary>An activity that costs stamina.</summary>
public interface IStaminaConsumer
{
    /// <summary>The skill bonus that lowers the cost.</summary>
    BonusType BonusType { get; }

    bool IsUsingStamina(out float staminaCost);

    void OnFatigueSet(bool isFatigued);
}
