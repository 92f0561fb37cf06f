namespace Verdane.Game.Items;

/// <summary>Remembers the hits that this peer dealt to an enemy, by damage type, and when each attacker last hit it.</summary>
public sealed class HitsHistoryController : Component
{
    [Wired] internal Health health;

    private readonly Dictionary<DamageType, HitsHistoryItem> history = [];
    private readonly Dictionary<Transform, float> lastHitTime = [];

    public IReadOnlyDictionary<DamageType, HitsHistoryItem> History => history;

    public IReadOnlyDictionary<Transform, float> TimeFromLastHit => lastHitTime;

    public int GetHitsCount(DamageType damageType) => history.GetValueOrDefault(damageType).Count;

    /// <summary>The game time of an attacker's last hit, or 0.</summary>
    public float GetTimeFromLastHit(Transform target) => lastHitTime.GetValueOrDefault(target);

    /// <summary>
    /// Unknown when there was no known type of damage since then, or more than one. A wound that bleeds is still the work of what made it.
    /// </summary>
    public DamageType OnlyDamageTypeSince(float time) =>
        history.Where(entry => entry.Key is not (DamageType.Unknown or DamageType.Bleed) && entry.Value.LastTime > time).ToList() is [var only]
            ? only.Key
            : DamageType.Unknown;

    public void ResetHistory() => history.Clear();

    protected override void OnStart()
    {
        health.OnAditionalProcessDamageInfo += CountHit;
        health.OnReceiveDamage += NoteAttacker;
    }

    protected override void OnDisable() => ResetHistory();

    private void CountHit(ref DamageInfo hit) => history[hit.damageType] = new HitsHistoryItem(GetHitsCount(hit.damageType) + 1, Time.Now);

    private void NoteAttacker(DamageInfo hit)
    {
        if (hit.from is { } attacker)
            lastHitTime[attacker] = Time.Now;
    }

    public readonly record struct HitsHistoryItem(int Count, float LastTime);
}
