namespace Verdane.Game.TopDown;

/// <summary>Levers that are flipped by the interact key.</summary>
public sealed class TopDownLeverQuestStepController : LeverCounter<TopDownLeverController>
{
    protected override void SetLeversUsable(bool areUsable) => leverStateControllers.ForEach(lever => lever.SetLeverActive(areUsable));
}
