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
        for (var i = LoneRules.Count - 1; i >= 0; i--)
        {
            LoneRules[i].UndoAlone();
        }

        journal.Undo();
        AdvancePlayers();
        foreach (var stack in RigStacks)
        {
            stack.Apply(journal);
        }

        foreach (var rule in LoneRules)
        {
            rule.ApplyAlone();
        }
    }

    private void AdvancePlayers()
    {
        // Events may enable and disable players on the way.
        using var players = ListLease<MotionPlayer>.Take();
        players.List.AddRange(Players);
        foreach (var player in players.List)
        {
            try
            {
                if (player.IsLive)
                {
                    player.Advance(player.IgnoresTimeScale ? Time.UnscaledDelta : Time.Delta);
                }
            }
            catch (Exception exception)
            {
                Log.Exception(exception, player);
            }
        }
    }
}
