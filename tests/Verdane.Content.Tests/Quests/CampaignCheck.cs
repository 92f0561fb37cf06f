/*
 * Walks through the campaign's data and the built content to find steps that would leave a player
 * stuck. The tests compare quest steps with the spawners, supplies, texts, routes and spots that
 * serve them. The item test plays the scripts through in order, with GainItem and HandOver
 * updating two sets: what the current quest lays out, and what the player carries on from quest to
 * quest. Content is read through Shipped, except for the walking test, which builds the island and
 * steps the engine before it asks for routes.
 */
using Verdane.Game.TopDown;

namespace Verdane.Content.Tests;

/// <summary>Proves that the story can be finished: each step has what it needs, where the player can get at it.</summary>
public sealed class CampaignCheck : EngineTest
{
    private static ShippedContent Shipped => ShippedContent.Get();
    private static IEnumerable<StoryQuestStepInfo> Entries => Campaign.All.Quests.SelectMany(quest => quest.QuestSteps);

    [Fact]
    public void QuestsThatCanBeFollowedHaveIdsOfOneByte()
    {
        // Campaign quests and errands share one range of ids, so they are checked together.
        var ids = Campaign.All.Quests.Concat(Errands.All).Select(quest => quest.Id).ToList();
        Assert.Distinct(ids);
        Assert.All(ids, id => Assert.InRange(id, 1, byte.MaxValue));
    }

    [Fact]
    public void SomethingCountsEveryStep()
    {
        // A step counts as covered if any one of these three kinds of component refers to it.
        var counted = Shipped.All<QuestStepController>().Select(controller => controller.StoryQuestStep)
            .Concat(Shipped.All<KillQuestSpawner>().Select(spawner => spawner.questStep))
            .Concat(Shipped.All<RandomEnemySpawner>().SelectMany(area => area.availableInQuestSteps))
            .ToHashSet();
        Assert.Empty(Entries.Select(entry => entry.Step)
            .Where(step => step.StepType is QuestStepType.Unknown or QuestStepType.KillEnemies && !counted.Contains(step))
            .Select(step => step.AssetName));
    }

    /// <summary>Whoever finds no place on the list is neither counted nor cleared away.</summary>
    [Fact]
    public void EveryWaveHasRoomBesideTheRestOfTheLast() => Assert.All(
        Shipped.All<KillQuestSpawner>().Select(waves => (waves, Size: waves.zombieSpawns.Sum(part => part.SpawnCount))),
        wave => Assert.InRange(wave.Size + (int)(wave.Size * wave.waves.maxPercentageForNextSpawn), 1, EnemyRoster.Slots));

    /// <summary>An item that is asked for either cannot be lost, or is laid out again, or can be made again from what is.</summary>
    [Fact]
    public void NoItemThatIsAskedForCanRunOut()
    {
        // This set outlives the loop, because quest items are carried into later quests. The
        // supplied set is made afresh for each script.
        HashSet<Item> kept = [];
        foreach (var script in Campaign.Scripts)
        {
            var supplied = script.Stagings.Select(entry => entry.Staging).OfType<Supply>().Select(supply => supply.Item).ToHashSet();
            foreach (var entry in script.Quest.QuestSteps)
            {
                // Gaining comes before handing over, so that an item won in a step can be asked
                // for at the end of the same step.
                if (entry.Step is StoryQuestStepWithItem step)
                    GainItem(step, supplied, kept);
                if (entry.ConditionToUpdate is StoryQuestItemsCondition condition)
                    HandOver(condition, supplied, kept);
            }
        }

        // Anything left was gained but never taken away again.
        Assert.Empty(kept);
        // The player cannot sell or drop quest items, which is why the loop may treat a kept item
        // as still there in later quests.
        Assert.All(
            GameItems.Catalogue.GetItemsByType(ItemType.Quest), item => Assert.False(item.IsSellable || item.Has(ItemAttribute.Droppable)));
    }

    [Fact]
    public void EveryLineHasWords()
    {
        // Only the first set of texts is searched. A line called "hello" needs the key "hello_1".
        var keys = GameTexts.Settings.data[0].localizedValues.Select(text => text.Key).ToHashSet();
        var lines = Campaign.Scripts.SelectMany(script => script.LineKeys).Concat(Shipped.All<Phrase>().Select(phrase => phrase.AssetName));
        Assert.All(lines.Select(line => $"{line}_1").Distinct(), key => Assert.True(keys.Contains(key), $"{key} has no text"));
    }

    [Fact]
    public void EveryPersonPlaceAndPickupCanBeWalkedTo()
    {
        Island.Build(new SceneObject("Island"));
        // The island has to go through a step before the walking world is queried.
        Step();
        var stagings = Campaign.Scripts.SelectMany(script => script.Stagings).Select(entry => entry.Staging);
        var sites = stagings.Select(staging => staging.Site).OfType<QuestSite>().Concat(Islanders.All.Select(person => person.Post));
        var route = new Route();
        var points = sites.Select(site => site.Position).Concat(Shipped.All<QuestItemSupply>().SelectMany(supply => supply.points));
        // A point fails if there is no ground within 1.5 of it, or if no complete route leads
        // there from the camp. The route is only sought once ground is found, as it ends at that
        // ground and not at the point itself.
        Assert.DoesNotContain(points, point =>
            !WalkWorld.TryNearest(point, radius: 1.5f, out var ground)
            || WalkWorld.FindRoute(Places.Camp.Arrival.Position, ground, route) != RouteStatus.Complete);
        Assert.All(Shipped.All<QuestItemSupply>(), supply => Assert.True(supply.points.Count >= supply.needed));
        Assert.All(Shipped.All<QuestItemSupply>(), supply => Assert.NotNull(supply.item.Prefab!.Prototype.Get<TopDownCollectible>()));
    }

    /// <summary>Whatever bars the way to a player in a headset does so from above as well.</summary>
    [Fact]
    public void TheStorysMachinesAreSolidInEveryBuild()
    {
        var solids = Shipped.Families.Values.Select(family => family.All<BoxCollider>()
            .Where(box => box.IsStatic && box.Object.Layer == LayersConverter.GetLayerNr(LayerType.WorldCollision))
            .Where(box => box.Object.Root.Name == "Story")
            .Select(box => $"{box.Object.Parent} at {box.Transform.Position}").ToHashSet()).ToList();
        // Without this, builds with no story solids at all would agree with each other and pass.
        Assert.NotEmpty(solids[0]);
        // What is in one set but not in the other is collected both ways, so a box that is
        // missing, added or moved shows up by its parent and position.
        Assert.All(solids, family => Assert.Empty(solids[0].Except(family).Union(family.Except(solids[0]))));
    }

    [Fact]
    public void EveryMilestoneHasSpotsEnough()
    {
        // A lookup gives an empty sequence for a type without spots, so such a milestone fails on
        // the count and not on a missing key.
        var spots = Shipped.All<SideActivitySpotData>().ToLookup(spot => spot.type);
        Assert.All(
            Milestones.All.Quests, milestone => Assert.True(spots[milestone.Type].Count() >= milestone.TargetCount, milestone.AssetName));
    }

    private static void GainItem(StoryQuestStepWithItem step, HashSet<Item> supplied, HashSet<Item> kept)
    {
        if (step.StepType == QuestStepType.CraftItem)
        {
            // Find gives null if nothing makes the item, and the test then fails on the next use.
            var recipe = GameRecipes.All.GetAllRecipes().Find(known => known.ItemToCraft == step.Item)!;
            Assert.All(
                recipe.GetIngredients(RecipeType.Normal),
                part => Assert.True(supplied.Contains(part.Item), $"{step.AssetName} does not lay out {part.Item.AssetName}"));
            // What is crafted counts as supplied from here on, because its ingredients are laid
            // out and it can be made again.
            supplied.Add(step.Item);
        }

        if (step.Item.Type == ItemType.Quest)
            kept.Add(step.Item);
    }

    private static void HandOver(StoryQuestItemsCondition condition, HashSet<Item> supplied, HashSet<Item> kept)
    {
        // A supplied item may be asked for any number of times. A kept one is used up by Remove,
        // so asking for it a second time fails unless it was gained again.
        Assert.All(condition.items, asked => Assert.True(supplied.Contains(asked.item) || kept.Remove(asked.item), asked.item.AssetName));
        // Rewards are added last, so they cannot pay for the condition that grants them.
        kept.UnionWith(condition.itemsToAddAfterCompletion.Select(given => given.item).Where(item => item.Type == ItemType.Quest));
    }
}
