/*
 * Checks the shipped balance tables against one another: stat values by points and level, the
 * order of the skill trees, and whether recipes can be obtained. It reads static game data and
 * needs no engine, so a failure here points to an edited table or formula.
 */
namespace Verdane.Game.Tests.Player;

public sealed class ProgressionTests
{
    [Theory]
    [InlineData(0, 1, SkillPointType.MaxHp, 125)]
    [InlineData(5, 0, SkillPointType.MaxHp, 128)]
    [InlineData(0, 25, SkillPointType.MaxHp, 1249)]
    [InlineData(0, 25, SkillPointType.HpRegen, 12)]
    [InlineData(9, 10, SkillPointType.HpRegen, 5.01f)]
    [InlineData(3, 25, SkillPointType.MovementSpeed, 6)]
    public void StatsFollowPointsAndLevel(int points, int level, SkillPointType stat, float expected) =>
        Assert.Equal(expected, PlayerBalance.Stats.CalculateStatValue(points, level, stat), 0.01f);

    [Fact]
    public void EverySkillStandsInATreeBehindOneThatOpensNoLater()
    {
        // ToDictionary throws on a repeated type, so an equal count below means that no skill is
        // missing either.
        var sheets = SkillTrees.All.ToDictionary(sheet => sheet.Type);
        Assert.Equal(Enum.GetValues<PlayerSkillType>().Length, sheets.Count);
        foreach (var sheet in sheets.Values)
        {
            if (sheet.After is { } before)
                Assert.True(sheets[before].Tree == sheet.Tree && sheets[before].Levels[0] <= sheet.Levels[0], sheet.NameKey);
        }
    }

    [Fact]
    public void EveryRecipeThatAsksForASkillIsTaughtByIt()
    {
        // Tiers beyond the skill's number of levels are cut off, since a recipe placed there could
        // not be learnt.
        var taught = SkillTrees.All.SelectMany(sheet => sheet.Effects()
            .OfType<CraftingPlayerSkillEffectController>()
            .SelectMany(effect => effect.recipesPerTier.Take(sheet.Levels.Length).SelectMany(entry => entry.Recipes)));

        var notFromQuests = GameRecipes.All.recipesRequirement.Where(entry => entry.RequiredQuest is null);
        Assert.Empty(notFromQuests.Select(entry => entry.CraftingRecipe).Except(GameRecipes.Known).Except(taught));
    }
}
