namespace Verdane.Game.Quests;

/// <summary>Holds the point that a wandering NPC is going to or working at.</summary>
public sealed class NPCActionController : Component
{
    [Wired] internal PoiManager poiManager;

    public PointOfInterestController? CurrentlyPickedPOI { get; private set; }
    public bool IsActionEnded { get; private set; } = true;

    public void SetActionEnded(bool isEnded) => IsActionEnded = isEnded;

    public void PickNewRandomAction()
    {
        if (poiManager.GetFreeRandomPoi() is not { } next)
            return;

        poiManager.ReturnPointOfInterest(CurrentlyPickedPOI);
        CurrentlyPickedPOI = next;
    }
}
