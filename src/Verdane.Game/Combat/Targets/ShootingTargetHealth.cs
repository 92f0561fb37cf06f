/*
 * Scores bullet hits on a practice target. GiveDamage drops other damage and hits on a lowered
 * target, ScoreAt rates the point, and the score is shown before OnTargetHit is raised. GiveDamage
 * reads canBeShooted but does not clear it, so lowering and raising the target is left to whoever
 * calls SetTargetCanBeShootedState.
 */
using System.Globalization;

namespace Verdane.Game.Combat;

/// <summary>A range target: it scores bullets and never breaks.</summary>
public sealed class ShootingTargetHealth : Health
{
    private const float HoleRadius = 0.01f;

    internal LayerMask damageLayerMask;
    internal bool canBeShooted;

    private readonly Collider[] rings = new Collider[16];

    public event Action? OnTargetHit;

    public override bool IsAlive => canBeShooted;

    public void SetTargetCanBeShootedState(bool state) => canBeShooted = state;

    public override void GiveDamage(DamageInfo damageInfo)
    {
        // One that has been hit counts again only once it stands.
        if (damageInfo.damageType != DamageType.Bullet || !canBeShooted)
            return;

        var score = ScoreAt(damageInfo.hit?.Point ?? damageInfo.hitPosition).ToString(CultureInfo.InvariantCulture);
        var struck = damageInfo.hit?.Collider.Transform ?? Transform;
        UnitInfoViewManager.Current?.ShowInfo(UnitInfoType.ShootingTargetPoint, struck, damageInfo.from, score, false);
        OnTargetHit?.Invoke();
    }

    private int ScoreAt(Vector3 point)
    {
        // The highest ring touched wins: a hole over rings worth 5 and 8 scores 8. Colliders
        // without a holder count as 0.
        var best = 0;
        foreach (var ring in rings.AsSpan(0, Probe.OverlapSphere(point, HoleRadius, rings, damageLayerMask)))
            best = Math.Max(best, ring.Get<ShootingTargetPointHolder>()?.Point ?? 0);
        return best;
    }
}
