namespace Verdane.Content.Scenes;

/// <summary>Filling the canteen. The mark is on one barrel, but any will do.</summary>
public sealed record WaterRun(QuestSite Place) : Staging(Place)
{
    internal override void Link(StagedStep staged)
    {
        foreach (var barrel in staged.Scene.FindAll<IEdibleFiller>())
            ((Component)barrel).Object.Add(new FillItemQuestController { questStep = staged.Step, iFiller = barrel });
    }
}
