using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>A movement of the rig that costs stamina for as long as it lasts.</summary>
public abstract class RigStaminaConsumer : Component, IStaminaConsumer
{
    [Wired] internal PLMPlayerController movementController;
    internal BonusType bonusType;

    public event Action? OnHasEnoughStaminaChanged;

    public BonusType BonusType => bonusType;

    /// <summary>False from running out of breath until some of it is back.</summary>
    protected bool IsRested { get; private set; } = true;

    protected abstract bool IsMoving { get; }

    public bool IsUsingStamina(out float staminaCost)
    {
        staminaCost = Time.Delta;
        return IsMoving;
    }

    public void OnFatigueSet(bool isFatigued)
    {
        if (IsRested != isFatigued)
            return;
        IsRested = !isFatigued;
        OnHasEnoughStaminaChanged?.Invoke();
    }
}
