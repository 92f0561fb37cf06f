using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>
/// Stows loot that a hand lets go of behind the player's back. A tool that hangs nowhere on the body, and would never leave the hand, goes
/// there too, and so does loot still in hand when its player dies or leaves: it is gone from the world already.
/// </summary>
public sealed class BackpackStash : Component
{
    [Wired] internal VRPlayerController player;
    [Wired] internal TriggerEvents backpackTrigger;
    [Wired] internal PLMPlayerInputs inputs;
    internal float hapticsAmplitude = 0.3f;
    internal float hapticsDuration = 0.25f;

    private Routine? leftStash;
    private Routine? rightStash;

    public static bool Takes(PLMGrabbable thing) => thing.Get<ICollectable>() is not null || ToolIn(thing) is not null;

    protected override void OnEnable()
    {
        LobbyManager.Current?.OnLeaveSession += StowFinds;
        PlayerDeathController.OnPlayerDeath += StowFinds;
        App.QuitRequested += StowFinds;
    }

    protected override void OnDisable()
    {
        LobbyManager.Current?.OnLeaveSession -= StowFinds;
        PlayerDeathController.OnPlayerDeath -= StowFinds;
        App.QuitRequested -= StowFinds;
    }

    protected override void OnStart()
    {
        backpackTrigger.onTriggerEnter += OnHandEntered;
        backpackTrigger.onTriggerExit += OnHandLeft;
    }

    private static ItemBehavior? ToolIn(PLMGrabbable thing) =>
        thing.Get<ItemBehavior>() is { IsOwnedLocally: true, ItemSaveData.Pointer: var pointer } item and not ICollectable
        && !PlayerSaveController.IsItemInEquipmentSlot(pointer) ? item : null;

    private void StowFinds(DamageInfo death) => StowFinds();

    private void StowFinds()
    {
        foreach (var isDominant in (ReadOnlySpan<bool>)[true, false])
        {
            if (player.GetHandGrabber(isDominant).GrabbedTarget.OrNull()?.GetInParents<ItemBehavior>() is not { } held)
                continue;
            StowFind(held.Get<Skewer>()?.AttachedItem?.Get<CollectableBehavior>());
            StowFind(held as CollectableBehavior);
        }
    }

    private void StowFind(CollectableBehavior? find)
    {
        if (find is not null && !player.Inventory.IsItemEquipped(find))
            find.Keep();
    }

    private ref Routine? StashOf(PLMHandSide side)
    {
        if (side == PLMHandSide.Left)
            return ref leftStash;
        return ref rightStash;
    }

    private void OnHandEntered(Collider other)
    {
        if (!player.IsMine || other.Get<PLMHandGrabber>() is not { } hand || hand.GrabbedTarget.OrNull() is not { } thing || !Takes(thing))
            return;

        ref var stash = ref StashOf(hand.HandSide);
        stash?.Stop();
        var tool = ToolIn(thing);
        stash = StartRoutine(tool is null ? Stash(hand.HandSide, thing.Require<ICollectable>()) : PutAway(hand.HandSide, tool));
        if (tool is null)
            Pulse(hand.HandSide);
    }

    private void OnHandLeft(Collider other)
    {
        if (other.Get<PLMHandGrabber>() is { } hand)
            StashOf(hand.HandSide)?.Stop();
    }

    private IEnumerator<Wait> Stash(PLMHandSide side, ICollectable loot)
    {
        // What came out of the backpack goes back into it, even if that holds too much by now.
        var own = loot is CollectableBehavior item && player.Inventory.IsItemEquipped(item) ? item : null;
        while (inputs.GetGripHoldActive(side))
            yield return Wait.Frame;
        if (own is null)
            loot.Collect();
        else
            own.Keep();
        Pulse(side);
    }

    /// <summary>A tool stays in an open hand, which may just have swung a rod over the shoulder. So that hand has to close and open again.</summary>
    private IEnumerator<Wait> PutAway(PLMHandSide side, ItemBehavior tool)
    {
        while (!inputs.GetGripHoldActive(side))
            yield return Wait.Frame;
        while (inputs.GetGripHoldActive(side))
            yield return Wait.Frame;
        player.Inventory.TryUnequipItem(tool, false);
        Pulse(side);
    }

    private void Pulse(PLMHandSide side) => HandsHapticController.SendHapticImpulse(side, hapticsAmplitude, hapticsDuration);
}
