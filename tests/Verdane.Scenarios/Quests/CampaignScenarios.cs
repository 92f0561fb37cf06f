/*
 * Plays the whole story in six sittings of one Scenario, so that what each leaves behind is loaded
 * by the next. CampaignWalk does the steps up to a given one, and between sittings the scenario
 * checks progress, recipes, lairs and quest items. The sittings build on each other and cannot be
 * reordered.
 */
using static Verdane.Scenarios.StorySteps;

namespace Verdane.Scenarios;

public class CampaignScenarios
{
    [Fact]
    public async Task TheStoryIsPlayedToItsEndAcrossRestarts()
    {
        using var scenario = new Scenario(new GameSetup { HasTutorial = true, HasRelay = false });
        await scenario.Play(async game =>
        {
            await game.PlaySolo();
            await new TutorialWalk(game).Play();
            await new CampaignWalk(game).PlayUntil(() => Story.IsQuestStepInProgress(SouthChapter.Harvest["Corn"]));
            for (var picked = 0; picked < 3; picked++)
                await game.PickUpFrom(SupplyOf(GameItems.Corn));

            // Three were picked and one is taken away, so progress has to fall back to 2 and not
            // stay at its highest.
            BackpackController.Instance.RemoveItem(GameItems.Corn);
            Assert.Equal(2, Story.GetActiveStepProgress(SouthChapter.Harvest["Corn"]));
        });
        await scenario.Play(async game =>
        {
            await Resume(game);
            Assert.Equal(2, Story.GetActiveStepProgress(SouthChapter.Harvest["Corn"]));
            // Fetched once and looked into again after the walk, so the same collection has to
            // show the recipe learned meanwhile.
            var known = PlayerCraftingRecipesManager.Instance.UnlockedRecipes;
            Assert.DoesNotContain(GameRecipes.MolotovRecipe, known);
            await new CampaignWalk(game).PlayUntil(() => Story.IsQuestStepInProgress(SouthChapter.ColdStore["Code"]));
            Assert.Contains(GameRecipes.MolotovRecipe, known);
            Assert.Equal(1, game.Character.Stats[SideActivityType.DestroyingNests]);
        });
        await scenario.Play(async game =>
        {
            await ResumeUntil(game, VoiceChapter.CrowsRest["Bell"]);
            // Single also fails if a second lair is enabled along with that of the running quest.
            Assert.Equal(VoiceChapter.CrowsRest.Quest, Stage.FindAll<BossSpawnMapAgent>().Single(lair => lair.agent.Enabled).quest);
        });
        await scenario.Play(game => ResumeUntil(game, VoiceChapter.TheSignal["Start"]));
        await scenario.Play(game => ResumeUntil(game, NorthChapter.Northlight["Yard"]));
        await scenario.Play(async game =>
        {
            await Resume(game);
            await new CampaignWalk(game).PlayUntil(() => NorthChapter.GullPoint.Quest.IsCompleted);
            Assert.All(Campaign.All.Quests, quest => Assert.True(quest.IsCompleted));
            // Quest items must have been used up or taken back by the end.
            Assert.Empty(BackpackController.Instance.GetOwnedItems(ItemType.Quest));
            Assert.All(
                GameRecipes.All.RecipesRequirement.Where(entry => entry.RequiredQuest is not null),
                entry => Assert.True(PlayerCraftingRecipesManager.Instance.IsRecipeLearned(entry.CraftingRecipe.Id)));
        });
    }

    /// <summary>
    /// HearOut comes between menu and world, so that nothing still being said or shown stands in
    /// the way of starting.
    /// </summary>
    private static async Task Resume(PlayedGame game)
    {
        await game.ReachMenu();
        await game.HearOut();
        await game.PlaySolo();
    }

    private static async Task ResumeUntil(PlayedGame game, StoryQuestStep step)
    {
        await Resume(game);
        // A new walk knows no quest yet, so it takes the running one as newly begun.
        await new CampaignWalk(game).PlayUntil(() => Story.IsQuestStepInProgress(step));
    }
}
