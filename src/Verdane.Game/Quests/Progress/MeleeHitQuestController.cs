/*
 * Advances the step on crushing or slashing damage that the local player deals to the target, at
 * most once per hitCooldownTime.
 */
namespace Verdane.Game.Quests;

/// <summary>Counts the local player's melee hits on a target, one a swing.</summary>
public sealed class MeleeHitQuestController : QuestStepController
{
    [Wired] internal IHealthStats hitTargetHealth;
    internal float hitCooldownTime = 1;

    private float lastHitTime = float.NegativeInfinity;

    protected override void OnCreate() => hitTargetHealth.OnReceiveDamage += OnHit;

    private void OnHit(DamageInfo hit)
    {
        if (hit.damageType is not (DamageType.Crushing or DamageType.Slashing) || !hit.IsFromLocalPlayer)
            return;

        // With a cooldown of 1, a hit at 5.0 counts, one at 5.6 does not, and one at 6.0 counts
        // again. Ignored hits do not extend the wait, and the initial negative infinity lets the
        // first hit through.
        if (Time.Now < lastHitTime + hitCooldownTime)
            return;

        lastHitTime = Time.Now;
        UpdateQuestStep();
    }
}
