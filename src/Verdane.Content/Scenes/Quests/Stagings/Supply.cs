namespace Verdane.Content.Scenes;

/// <summary>Things to pick up, which are laid out again for a player who runs short before the quest is over.</summary>
public sealed record Supply(QuestSite Place, Item Item, int Amount) : Staging(Place)
{
    private const float Spread = 3;

    /// <summary>Further spots, for when the player stands on the one that is free.</summary>
    private const int Spares = 2;

    protected override float MarkRadius => Amount > 1 ? MathF.Max(Spread, Place.Anchor.Radius) : 0;

    internal override void Build(SceneObject root, StagedStep staged)
    {
        var points = Place.Spots(Amount + Spares, Spread, seed: Item.Id).ConvertAll(spot => spot + Vector3.Up * 0.2f);
        if (Amount == 1)
            root.Transform.Position = points[0];

        root.Add(new QuestItemSupply { item = Item, needed = Amount, points = points });
        root.Add(new EnableDuringQuestController { storyQuest = staged.Quest });
    }
}
