namespace Verdane.Content.Scenes;

/// <summary>What a quest step needs in the world: its props, what counts its progress, and its mark on the map.</summary>
/// <param name="Site">None for a step that can be done anywhere.</param>
public abstract record Staging(QuestSite? Site)
{
    public bool IsMarked { get; init; } = Site is not null;

    /// <summary>A step that takes place in an area is marked with a circle.</summary>
    protected virtual float MarkRadius => 0;

    /// <summary>How far from the mark the step can be done as well, if that is no single spot.</summary>
    protected virtual float? SpotRadius => null;

    internal void AddTo(SceneObject parent, StagedStep staged)
    {
        var root = parent.Child($"{staged.Step.AssetName} {GetType().Name}");
        if (Site is not null)
            root.At(Site.Anchor.Pose);

        Build(root, staged);
        if (IsMarked)
        {
            var mark = parent.Child($"{staged.Step.AssetName} mark").At(root.Transform.Position);
            QuestMarks.Add(mark, staged.Step, MarkRadius);
            if (SpotRadius is { } radius)
                mark.Require<RoadPathTargetData>().spotRadius = radius;
            root.Get<QuestItemSupply>()?.mark = mark.Transform;
        }
    }

    /// <summary>Joins the step to what other areas have placed.</summary>
    internal virtual void Link(StagedStep staged)
    {
    }

    internal virtual void Build(SceneObject root, StagedStep staged)
    {
    }

    private protected static void ShowOnlyDuring(SceneObject root, StoryQuestStep step) =>
        root.Add(new QuestItemEnabler { storyQuestStep = step, isDisabledAfterComplete = true });

    /// <summary>Shows a glow where something is to be done.</summary>
    private protected static void GlowDuring(SceneObject root, StoryQuestStep step)
    {
        var glow = root.Child("Glow");
        WorldEffects.LootGlow(glow, Theme.Gold);
        ShowOnlyDuring(glow, step);
    }

    private protected static void Blink(SceneObject root, StoryQuestStep step) => root.Add(new HighlightDuringQuestStepController
    {
        storyQuestStep = step,
        objectHighlighter = root.Add(new ObjectHighlighter
        {
            renderers = [.. root.GetAllInChildren<MeshVisual>(includeInactive: true)],
            highlightColor = Theme.Gold with { A = 0.45f },
        }),
    });
}
