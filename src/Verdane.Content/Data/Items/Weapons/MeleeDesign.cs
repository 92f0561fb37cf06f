namespace Verdane.Content.Data;

/// <summary>What sets one melee weapon apart. The interval is the time between swings, the reach is in metres.</summary>
internal sealed record MeleeDesign(WeaponModel Model, int Damage, float Interval, float Reach, DamageType DamageType)
{
    /// <summary>Half the width of the arc that a swing covers.</summary>
    public float Sweep { get; init; } = 0.5f;

    public int CriticalMultiplier { get; init; } = 2;

    public bool IsHeavy => Interval > 0.8f;
}
