/*
 * Runs the frame's animation in a fixed order over lists of players, rig stacks and lone rules.
 * Rig changes are undone before the players advance, so that they do not pile up from frame to
 * frame.
 */
using System.Runtime.InteropServices;

namespace Verdane.Engine.Animation;

/// <summary>Each frame: takes back what the rigs did, advances the players, then applies the rigs.</summary>
internal sealed class AnimationSystem : EngineSystem
{
    private readonly PoseJournal journal = new();

    public AnimationSystem() => Current = this;

    public static AnimationSystem Current { get; private set; } = null!;

    public List<MotionPlayer> Players { get; } = [];

    public List<RigStack> RigStacks { get; } = [];

    public List<BoneRule> LoneRules { get; } = [];

    public override void AfterFrameHooks()
    {
        // Lone rules were applied last, so they are undone first and in reverse.
        for (var i = LoneRules.Count - 1; i >= 0; i--)
            LoneRules[i].UndoAlone();

        journal.Undo();
        AdvancePlayers();
        foreach (var stack in RigStacks)
            stack.Apply(journal);

        foreach (var rule in LoneRules)
            rule.ApplyAlone();
    }

    private void AdvancePlayers()
    {
        // Events may enable and disable players on the way.
        using var players = ListLease<MotionPlayer>.Take();
        players.List.AddRange(Players);
        // The span stays valid only while the leased copy keeps its size. Events change Players
        // instead.
        var queue = CollectionsMarshal.AsSpan(players.List);
        for (var i = 0; i < queue.Length; i++)
        {
            Prefetch.Soon(queue, i + 2);
            // Prepares the player one ahead. The last index is clamped, so the last player
            // prepares itself.
            queue[Math.Min(i + 1, queue.Length - 1)].Prepare();
            var player = queue[i];
            try
            {
                // Checked at the player's turn, since an earlier one's event may have disabled it.
                if (player.IsLive)
                    player.Advance(player.IgnoresTimeScale ? Time.UnscaledDelta : Time.Delta);
            }
            catch (Exception exception)
            {
                Log.Exception(exception, player);
            }
        }
    }
}
