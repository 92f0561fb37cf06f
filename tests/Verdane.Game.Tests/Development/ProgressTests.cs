using System.Globalization;
using Verdane.Development;
using Verdane.Game.Tests.Saves;

namespace Verdane.Game.Tests.Development;

public sealed class ProgressTests : SaveTest
{
    private readonly PlayerBonusesController bonuses;
    private readonly ProgressTestManager test = new(EnemyBalance.Basic.KillRewards, zombiesPerLevel: 2);

    public ProgressTests()
    {
        bonuses = new SceneObject("Bonuses").Add(new PlayerBonusesController());
        new SceneObject("Enemies").Add(new ZombieManager());
    }

    [Fact]
    public void EachLevelIsScaledByTheBoostItHad()
    {
        test.StartTest();
        var boost = test.CurrentMultiplier;
        Assert.True(boost > 1);
        Assert.Equal(1 + boost, bonuses.BonusMultiplier(BonusType.Exp));
        test.UpdateTest(90);
        Character.Experience = LevelFunction.GetExpForLevel(Character.Level);
        Assert.Equal(2, test.Levels.Count);

        test.PauseTest();
        Assert.Equal(1, bonuses.BonusMultiplier(BonusType.Coins));
        test.ResumeTest();
        Character.CurrencyBasic += 500;
        Character.CurrencyBasic -= 200;

        var report = ProgressReport.Write(test);
        var minutes = MathF.Round(1.5f * (boost + 1), 2).ToString(CultureInfo.InvariantCulture);
        Assert.Contains($"Time to level to {test.StartingLevel}:, {minutes}", report);
        Assert.Contains("Gold spent, 200", report);

        test.Dispose();
        Assert.Equal(1, bonuses.BonusMultiplier(BonusType.Exp));
        Character.Experience = LevelFunction.GetExpForLevel(Character.Level);
        Assert.Equal(2, test.Levels.Count);
    }

    [Fact]
    public void AReportBeforeAnyPlayHasNoInfinities()
    {
        test.StartTest();
        Assert.Contains("Exp gained per minute:, 0", ProgressReport.Write(test));
        test.Dispose();
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(2, 1)]
    [InlineData(3, 2)]
    [InlineData(95, 94)]
    public void ALevelLessIsNeverBelowTheFirst(int level, int expected)
    {
        Character.Level = level;
        new SceneObject("Tools").Add(new DevSaveTools()).DecreaseLvl();
        Assert.Equal(expected, Character.Level);
    }
}
