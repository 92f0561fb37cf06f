namespace Verdane.Game.Quests;

/// <summary>Levers that are flipped by the interact key.</summary>
public sealed class TopDownLeverQuestStepController : LeverCounter<TopDownLeverController>
{
    protected override void SetLeversUsable(bool areUsable)
    {
        leverStateControllers.ForEach(lever => lever.SetLeverActive(areUsable));
        if (!areUsable)
            return;

        // Only the count is saved, so after a restart the levers are made to agree with it.
        var saved = QuestsManager.Instance.GetActiveStepProgress(questStep);
        if (leverStateControllers.Count(lever => lever.IsActivated) == saved)
            return;

        foreach (var (index, lever) in leverStateControllers.Index())
            lever.SetQuietly(index < saved);
    }
}
