namespace Verdane.Game.Quests;

/// <summary>A popup tutorial that is the same on every device.</summary>
public sealed class TutorialData : BaseTutorialData
{
    [Wired] internal TutorialWindowData tutorialWindowData;

    public override TutorialWindowData TutorialWindowData => tutorialWindowData;
}
