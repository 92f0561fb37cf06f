namespace Verdane.Content.Scenes;

/// <summary>A case that turns up for its step, and is emptied in one go.</summary>
public sealed record Cache(QuestSite Place, HingedProp Case, params Item[] Contents) : Staging(Place)
{
    internal override void Build(SceneObject root, StagedStep staged)
    {
        root.Add(Case.Shut);
        var target = root.AddUsable(new PointerTarget(), "Prop_Cache", Icons.Chest, InteractionType.Stash);
        var gatherer = FrontEnd.Current.Fittings.AddStash(root, target);
        gatherer.items = [.. Contents];
        root.Add(new ItemStashQuestController { questStep = staged.Step, stashGatherer = gatherer });
        Blink(root, staged.Step);
    }
}
