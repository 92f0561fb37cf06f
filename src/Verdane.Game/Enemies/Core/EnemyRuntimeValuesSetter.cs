/*
 * On spawn, the first entry whose day or night type equals the one in the instantiation data
 * supplies the animation graph and the enrage threshold; without a match nothing is written.
 * Despawning writes the default values back, so a reused enemy does not keep those of its last
 * spawn.
 */
namespace Verdane.Game.Enemies;

/// <summary>Gives an enemy the clips and the temper of the time of day at which it spawned.</summary>
public sealed class EnemyRuntimeValuesSetter : NetComponent
{
    [Wired] internal EnemyInstantationData instantationData;
    [Wired] internal ChaseEnragedState chaseEnragedState;
    [Wired] internal MotionPlayer animator;
    [Wired] internal CycleValues defaultValues;
    internal List<CycleValues> cycleValues = [];

    protected override void OnSpawned()
    {
        if (cycleValues.Find(entry => entry.DayNightType == instantationData.DayNightType) is { } values)
            Apply(values);
    }

    protected override void OnDespawned() => Apply(defaultValues);

    private void Apply(CycleValues values)
    {
        animator.Graph = values.AnimatorController;
        chaseEnragedState.healthAmountToEnrage = values.HealthAmountToEnrage;
    }

    public sealed record CycleValues(DayNightType DayNightType, MotionGraph AnimatorController, float HealthAmountToEnrage);
}
