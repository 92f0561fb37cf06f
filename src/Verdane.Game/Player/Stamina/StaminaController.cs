/*
 * Keeps one value whose setter does the work: it ignores unchanged values, sets or clears fatigue
 * and raises OnStaminaUpdate. Consumption, regeneration and the outside changes all go through it.
 * With authority, the value is loaded from the save on spawn and written back on updates, at a
 * limited rate.
 */
namespace Verdane.Game.Player;

/// <summary>
/// Stamina from 0 to 1. It comes back in steps while unused, and running out of it leaves the player fatigued for a while.
/// </summary>
public sealed class StaminaController : NetComponent, IPlayerStat
{
    private const float SaveJitter = 0.1f;

    internal float regenAmount = 0.085f;
    internal float regenCooldown = 2;
    internal float baseConsumeAmount = 0.125f;

    /// <summary>The value at which fatigue ends.</summary>
    internal float fatigueThreshold = 0.1f;

    internal float saveFrequency = 0.5f;

    private MinMax<float> staminaRange;
    private FrequencyTimeChecker? staminaSaveFrequency;
    private Routine? regeneration;

    public event Action<float>? OnStaminaUpdate;

    public event Action<float>? OnLowStaminaWarning;

    public event Action<bool>? OnFatigueSet;

    /// <summary>The skill bonus that cheapens the next consumption.</summary>
    public BonusType BonusType { get; set; } = BonusType.SprintStaminaCostReduction;

    public PlayerStatType StatType => PlayerStatType.Stamina;

    public float Value => Stamina;

    public float MaxValue => 1;

    public float Stamina
    {
        get;
        private set
        {
            value = Scalar.Clamp01(value);
            if (value == field)
                return;

            // The stored value stops at the range's minimum. Between that and fatigueThreshold,
            // fatigue stays as it was: with a minimum of 0, a player who ran out is still fatigued
            // at 0.085 and recovers at 0.17.
            field = Math.Max(value, staminaRange.Min);
            if (value <= staminaRange.Min)
            {
                OnLowStaminaWarning?.Invoke(value);
                IsFatigued = true;
            }
            else if (value >= fatigueThreshold)
            {
                IsFatigued = false;
            }

            OnStaminaUpdate?.Invoke(field);
        }
    }

    public bool IsFatigued
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            OnFatigueSet?.Invoke(value);
        }
    }

    public void ConsumeStamina(float amount)
    {
        if (GlobalSettings.disablePlayerNeeds || Stamina <= staminaRange.Min || IsFatigued)
            return;
        // Ends the current wait too, so regeneration has to sit out a whole cooldown after the
        // last use.
        regeneration?.Stop();
        // With a base of 0.125, a bonus of 0.2 and an amount of 0.5, this takes 0.125 * 0.8 * 0.5
        // = 0.05.
        Stamina -= baseConsumeAmount * (1 - SkillsBonusesController.Instance.GetBonus(BonusType)) * amount;
    }

    public void RegenerateStamina()
    {
        // This is requested in each idle frame, so a running routine is left alone; restarting it
        // would begin its wait anew.
        if (Stamina < staminaRange.Max && regeneration is not { IsRunning: true })
            regeneration = StartRoutine(Regenerate());
    }

    public void Change(float delta) => Stamina += delta;

    public void FullyRestore() => Stamina = 1;

    public void Deplete() => Stamina = 0;

    protected override void OnCreate() => staminaRange = GlobalSettings.balancePredefinedData.playerStamina;

    protected override void OnSpawned()
    {
        if (!HasAuthority)
            return;
        Stamina = PlayerSaveController.CurrentPlayerSave.PlayerCurrentStamina;
        // Subscribed after the load, so that loading doesn't write the value back.
        OnStaminaUpdate += SaveStamina;
    }

    protected override void OnDespawned() => OnStaminaUpdate -= SaveStamina;

    private void SaveStamina(float value)
    {
        staminaSaveFrequency ??= new FrequencyTimeChecker(saveFrequency, SaveJitter);
        if (staminaSaveFrequency.CanProcess)
            PlayerSaveController.CurrentPlayerSave.PlayerCurrentStamina = value;
    }

    private IEnumerator<Wait> Regenerate()
    {
        while (Stamina < staminaRange.Max)
        {
            // The wait comes before each step, the first included.
            yield return Wait.Seconds(regenCooldown);
            Stamina += regenAmount;
        }
    }
}
