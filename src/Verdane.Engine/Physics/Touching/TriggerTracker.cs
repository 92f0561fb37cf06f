/*
 * Keeps pairs of a trigger and a collider near it, and turns changes in their overlap into
 * reports. Stir and FindNeighboursOf only queue a collider; Report then seeks new partners where
 * asked, tests the pairs of the queued colliders and delivers what came of it. A pair sits in the
 * lists of both its sides until a test finds them well apart or one side is forgotten, and is then
 * reused.
 */
namespace Verdane.Engine.Physics;

/// <summary>Finds what enters, stays in and leaves triggers. Only pairs of which one side has changed are tested.</summary>
internal sealed class TriggerTracker(ColliderIndex colliders, CollisionRules rules)
{
    private readonly List<ColliderEntry> stirred = [];
    private readonly List<ColliderEntry> nearby = [];
    private readonly HashSet<(ColliderEntry, ColliderEntry)> paired = [];
    private readonly Roster<TriggerPair> staying = new();
    private readonly Stack<TriggerPair> spare = new();
    private readonly List<TouchReport> exits = [];
    private readonly List<TouchReport> reports = [];
    /// <summary>
    /// Report raises it before testing, so the first step is 1 and a TestedAtStep of 0 marks a pair
    /// as not yet tested.
    /// </summary>
    private int step;

    public void FindNeighboursOf(ColliderEntry entry)
    {
        // Raised first, because Stir ignores a collider that has neither pairs nor this flag.
        entry.Triggers.NeedsNeighbours = true;
        Stir(entry);
    }

    public void Stir(ColliderEntry entry)
    {
        var state = entry.Triggers;
        if (state.IsStirred || (state.Pairs.Count == 0 && !state.NeedsNeighbours))
            return;
        state.IsStirred = true;
        stirred.Add(entry);
    }

    /// <summary>Drops a collider's pairs without a word to either side.</summary>
    public void Forget(ColliderEntry entry)
    {
        // Drop takes the pair out of this list too, which is what ends the loop.
        while (entry.Triggers.Pairs.Count > 0)
            Drop(entry.Triggers.Pairs[^1]);
    }

    public void Report()
    {
        step++;
        foreach (var entry in stirred)
            Update(entry);
        // Emptied before any hook runs, so what a hook stirs waits for the next report.
        stirred.Clear();

        foreach (var pair in staying.Members)
        {
            // A pair that enters in step 5 reports the enter then, and its first stay in step 6.
            if (pair.EnteredAtStep != step)
                reports.Add(new TouchReport(Hooks.TriggerStay, pair.Trigger, pair.Other));
        }

        // Whoever teleports from one zone to another is to end up with what the second one set.
        Deliver(exits);
        Deliver(reports);
    }

    private static void Deliver(List<TouchReport> reports)
    {
        foreach (var report in reports)
            report.Deliver();
        reports.Clear();
    }

    private static void Join(TriggerPair pair, ColliderEntry side)
    {
        pair.PlaceAt(side) = side.Triggers.Pairs.Count;
        side.Triggers.Pairs.Add(pair);
    }

    /// <summary>The last pair takes the freed place, so a loop that drops pairs must run backwards.</summary>
    private static void Leave(TriggerPair pair, ColliderEntry side)
    {
        // Of four pairs, leaving place 1 moves the one at place 3 into it. A pair that is itself
        // the last is written over itself and then removed.
        var pairs = side.Triggers.Pairs;
        var last = pairs[^1];
        pairs[last.PlaceAt(side) = pair.PlaceAt(side)] = last;
        pairs.RemoveAt(pairs.Count - 1);
    }

    /// <summary>
    /// At least one shape must be convex; two others count as apart, even if their bounds overlap.
    /// </summary>
    private static bool Overlap(PlacedShape a, PlacedShape b) =>
        a.Bounds.Overlaps(b.Bounds)
        && (a is PlacedConvex first ? b.Overlaps(first.Solid) : b is PlacedConvex second && a.Overlaps(second.Solid));

    private void Update(ColliderEntry entry)
    {
        var state = entry.Triggers;
        if (state.NeedsNeighbours && entry.Shape is not null)
            PairWithNeighbours(entry);
        state.IsStirred = state.NeedsNeighbours = false;

        // Backwards, because Test may drop the pair, and the one that then takes its place has
        // been visited already.
        for (var index = state.Pairs.Count - 1; index >= 0; index--)
        {
            // If both sides were stirred, the pair was tested with the first.
            if (state.Pairs[index].TestedAtStep != step)
                Test(state.Pairs[index]);
        }
    }

    private void PairWithNeighbours(ColliderEntry entry)
    {
        var layers = rules.MaskOf(entry.Layer);
        // A trigger looks for solid colliders and other triggers, anything else for triggers
        // alone.
        if (entry.Role == ColliderRole.Trigger)
            colliders.Collect(entry.LooseBounds, layers, triggers: true, nearby);
        else
            colliders[ColliderRole.Trigger].Collect(entry.LooseBounds, layers, nearby);

        var isSurplus = entry.IsOfSurplus;
        foreach (var neighbour in nearby)
        {
            // Among those for which there is no room, each would touch all the others.
            if (isSurplus && neighbour.IsOfSurplus)
                continue;

            var (trigger, other) = entry.Role == ColliderRole.Trigger ? (entry, neighbour) : (neighbour, entry);
            var isSceneryInZone = !trigger.IsMobile && other.Role == ColliderRole.Fixed;
            // Two triggers can find each other from either end, so both orders are looked up. A
            // trigger may also find itself.
            if (trigger == other || isSceneryInZone || paired.Contains((other, trigger)) || !paired.Add((trigger, other)))
                continue;

            var pair = spare.Count > 0 ? spare.Pop() : new TriggerPair();
            (pair.Trigger, pair.Other, pair.IsTouching, pair.TestedAtStep) = (trigger, other, false, 0);
            Join(pair, trigger);
            Join(pair, other);
        }

        nearby.Clear();
    }

    private void Test(TriggerPair pair)
    {
        var (trigger, other) = (pair.Trigger, pair.Other);
        pair.TestedAtStep = step;
        var heard = TouchReport.HeardBy(trigger) | TouchReport.HeardBy(other);
        // Without a listener or the rules' consent the shapes are not compared, and a pair that
        // was touching exits.
        var isTouching = (heard & TouchReport.TriggerHooks) != 0 && rules.Allows(trigger, other) && Overlap(trigger.Shape!, other.Shape!);
        if (isTouching != pair.IsTouching)
        {
            pair.IsTouching = isTouching;
            // Set on leaving too, but read only for pairs that stay.
            pair.EnteredAtStep = step;
            if (isTouching)
                reports.Add(new TouchReport(Hooks.TriggerEnter, trigger, other));
            else
                exits.Add(new TouchReport(Hooks.TriggerExit, trigger, other));
            if (isTouching && (heard & Hooks.TriggerStay) != 0)
                staying.Add(pair);
            else
                staying.Remove(pair);
        }

        // While the loose bounds still overlap the pair is kept for later tests. An exit queued
        // above outlives the drop, as the report holds the colliders and not the pair.
        if (!isTouching && !trigger.LooseBounds.Overlaps(other.LooseBounds))
            Drop(pair);
    }

    private void Drop(TriggerPair pair)
    {
        paired.Remove((pair.Trigger, pair.Other));
        Leave(pair, pair.Trigger);
        Leave(pair, pair.Other);
        if (pair.IsTouching)
            staying.Remove(pair);
        // Cleared last, since the steps above find the key, the lists and the places through both
        // sides.
        pair.Trigger = pair.Other = null!;
        spare.Push(pair);
    }
}
