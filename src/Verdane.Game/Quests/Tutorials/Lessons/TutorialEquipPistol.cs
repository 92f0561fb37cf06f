namespace Verdane.Game.Quests;

/// <summary>A lesson in equipping an item, which a player who holds it already has passed.</summary>
public sealed class TutorialEquipPistol : TutorialController
{
    internal TutorialProgressionState requiredTutorialProgressionState;
    [Wired] internal Item requiredItem;

    public override void Init()
    {
        if (!TutorialProgress.IsCompleted(requiredTutorialProgressionState))
            return;

        if (TutorialProgress.IsHolding(requiredItem))
            ForceComplete();
        else
            base.Init();
    }
}
