/*
 * Waits, for each hand on its own, for a grip made inside the backpack trigger, and then equips
 * the best remedy in that hand. Entering the trigger empty-handed starts a Reach routine and
 * leaving stops it, so the hand has to stay inside until it closes. FindRemedy runs only then, and
 * so goes by the health and stock of that moment.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Gives an empty hand that closes behind a wounded player's back a remedy out of the backpack.</summary>
public sealed class BackpackAid : Component
{
    private static readonly ItemType[] Remedies = [ItemType.Potion, ItemType.Food];

    [Wired] internal PlayerController player;
    [Wired] internal TriggerEvents backpackTrigger;
    [Wired] internal PLMPlayerInputs inputs;

    private Routine? left;
    private Routine? right;

    /// <summary>The share of their health that the player lacks.</summary>
    public float Wounds => 1 - (float)player.Health.Hp / player.Health.MaxHp;

    /// <summary>Of what the backpack holds, that which comes closest to making good the player's wounds.</summary>
    public ItemSaveData? FindRemedy()
    {
        // Doing nothing is the score to beat. With wounds of 0.3, healing of 0.5 misses by 0.2 and
        // qualifies, while 0.7 misses by 0.4 and does not. At full health nothing can qualify, and
        // on a tie the earlier find stays.
        var (best, least) = ((ItemSaveData?)null, Wounds);
        foreach (var type in Remedies)
        {
            foreach (var (record, item) in BackpackController.Instance.GetOwnedItems(type))
            {
                var distance = MathF.Abs(Wounds - HealingOf(item));
                if (record.Amount > 0 && distance < least)
                    (best, least) = (record, distance);
            }
        }

        return best;
    }

    protected override void OnStart()
    {
        backpackTrigger.onTriggerEnter += OnHandEntered;
        backpackTrigger.onTriggerExit += OnHandLeft;
    }

    private static float HealingOf(Item item)
    {
        foreach (var effect in item.ItemEffects)
        {
            if (effect.Type == BuffType.HPRestorer)
                return effect.AffectValue;
        }

        // Without a restoring effect an item misses by exactly the wounds, so FindRemedy passes it
        // over.
        return 0;
    }

    /// <summary>
    /// Returns the field itself, so that OnHandEntered can store a new routine through it.
    /// </summary>
    private ref Routine? ReachOf(PLMHandSide side)
    {
        if (side == PLMHandSide.Left)
            return ref left;
        return ref right;
    }

    private void OnHandEntered(Collider other)
    {
        if (!player.IsMine || other.Get<PLMHandGrabber>() is not { } hand || hand.GrabbedTarget.Exists())
            return;

        ref var reach = ref ReachOf(hand.HandSide);
        reach?.Stop();
        reach = StartRoutine(Reach(hand));
    }

    private void OnHandLeft(Collider other)
    {
        if (other.Get<PLMHandGrabber>() is { } hand)
            ReachOf(hand.HandSide)?.Stop();
    }

    private IEnumerator<Wait> Reach(PLMHandGrabber hand)
    {
        // A hand that comes in already closed has to open first, so a passing fist takes nothing.
        while (inputs.GetGripHoldActive(hand.HandSide))
            yield return Wait.Frame;
        while (!inputs.GetGripHoldActive(hand.HandSide))
            yield return Wait.Frame;

        // It may have closed on what hangs there.
        yield return Wait.Frame;
        if (hand.GrabbedTarget.Exists() || FindRemedy() is not { } remedy)
            yield break;

        // True for the dominant hand on either side: a left-hander's left hand compares false with
        // false.
        player.EquipItem(remedy, UserGameSettings.Settings.isRightHandDominant == (hand.HandSide == PLMHandSide.Right));
        HandsHapticController.SendHapticImpulse(hand.HandSide, 0.3f, 0.25f);
    }
}
