/*
 * Tracks the receivers inside the trigger and buffs each one on entry, then again at intervals if
 * shouldApplyBuffsFrequently is set. ApplyTo builds a hit for each victim from areaDamageInfo,
 * which SetAreaDamageInfo fills with the source and item, and BuffsApplierByUnitType picks the
 * buffs. Leaving ends the tracking, and takes the buffs off only if shouldRemoveBuffAfterAreaExit
 * is set.
 */
namespace Verdane.Game.Player;

/// <summary>Puts buffs on whatever enters its trigger, sized by the victim's maximum health. It spares players outside PVP.</summary>
public sealed class AreaBuff : Component
{
    [Wired] internal BuffsApplierByUnitType buffsApplier;
    internal bool shouldApplyBuffsFrequently = true;
    internal float repeatFrequency = 0.5f;
    internal bool shouldRemoveBuffAfterAreaExit;

    /// <summary>For an area of the map, which every peer has: each then affects only what it is in charge of.</summary>
    internal bool existsOnEveryPeer;

    private readonly List<ReceiverData> receiversInRange = [];
    private FrequencyTimeChecker? frequencyTimeChecker;
    private DamageInfo areaDamageInfo;

    public void SetAreaDamageInfo(Transform? from, int byItemId)
    {
        areaDamageInfo.from = from;
        areaDamageInfo.byItemId = byItemId;
    }

    protected override void OnTriggerEnter(Collider other)
    {
        // A receiver with several colliders gets a single entry, or each collider would buff it
        // again.
        if (ReceiverOf(other) is not { } receiver || IndexOf(receiver) >= 0)
            return;

        var data = new ReceiverData(receiver, receiver.Health?.Get<EnemyStats>(), other);
        receiversInRange.Add(data);
        ApplyTo(data);
    }

    protected override void OnTriggerExit(Collider other)
    {
        // Matched by the collider that made the entry, so the exit of another collider of the same
        // receiver finds nothing here.
        var index = receiversInRange.FindIndex(inside => inside.Collider == other);
        if (index < 0)
            return;

        var data = receiversInRange[index];
        receiversInRange.RemoveAt(index);
        if (shouldRemoveBuffAfterAreaExit)
            buffsApplier.RemoveBuffs(data.Receiver, data.EnemyStats);
    }

    protected override void OnFrame()
    {
        // Made once, on the first frame, so a later change to repeatFrequency does not reach it.
        frequencyTimeChecker ??= new FrequencyTimeChecker(repeatFrequency);
        if (!shouldApplyBuffsFrequently || !frequencyTimeChecker.CanProcess)
            return;

        // What dies or goes back to its pool leaves no exit behind.
        receiversInRange.RemoveAll(static inside => !inside.Collider.IsLive);
        // Counting by index tolerates a list that changes while a buff is being applied, where
        // foreach would throw.
        for (var i = 0; i < receiversInRange.Count; i++)
            ApplyTo(receiversInRange[i]);
    }

    protected override void OnDisable()
    {
        receiversInRange.Clear();
        areaDamageInfo.from = null;
    }

    private static IBuffsReceiver? ReceiverOf(Collider collider)
    {
        var receiver = collider.GetInParents<IBuffsReceiver>();
        // Without a receiver or its Health this is false, so receivers that have no health are let
        // through as non-players.
        var isPlayer = receiver?.Health?.Object.CompareTag(GameTags.Player) == true;
        return isPlayer && !RoomSettingsController.Instance.IsRoomPVP ? null : receiver;
    }

    private int IndexOf(IBuffsReceiver receiver) => receiversInRange.FindIndex(inside => inside.Receiver == receiver);

    private void ApplyTo(ReceiverData data)
    {
        // Only a Health that is present and lacks authority is skipped; a receiver without one is
        // handled on every peer.
        if (existsOnEveryPeer && data.Receiver.Health is { HasAuthority: false })
            return;

        var position = data.Collider.Transform.Position;
        // The copy leaves the shared areaDamageInfo untouched. A victim with 200 maximum health
        // gets a damage of 200 as the base for its buffs, and one without Health gets 0.
        var hit = areaDamageInfo with
        {
            damage = data.Receiver.Health?.MaxHp ?? 0,
            collider = data.Collider,
            direction = position - Transform.Position,
            hitPosition = position,
            weakSpotMultiplier = 1,
        };
        buffsApplier.ApplyBuffs(data.Receiver, hit, data.EnemyStats);
    }

    private readonly record struct ReceiverData(IBuffsReceiver Receiver, EnemyStats? EnemyStats, Collider Collider);
}
