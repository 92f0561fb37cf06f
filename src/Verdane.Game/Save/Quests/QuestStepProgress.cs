namespace Verdane.Game.Save;

/// <summary>The counter of one quest step.</summary>
public sealed class QuestStepProgress(int progress, int? questStepId = null, int? sameStepOrder = null)
{
    private QuestStepProgress() : this(0)
    {
    }

    [Stored("Progress", Decorated = true, Boxed = true)] public int Progress { get; set; } = progress;

    /// <summary>-1 when unknown.</summary>
    [Stored("QuestStepId", Decorated = true, Boxed = true)] public int QuestStepId { get; set; } = questStepId ?? -1;

    /// <summary>How often the same step comes earlier in the quest.</summary>
    [Stored("SameStepOrder", Decorated = true, Boxed = true)] public int SameStepOrder { get; set; } = sameStepOrder ?? 0;
}
