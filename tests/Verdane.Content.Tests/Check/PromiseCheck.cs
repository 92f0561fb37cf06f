namespace Verdane.Content.Tests;

/// <summary>Whatever is dealt, sold or found can be used in every build, and not just in the one that it was first made for.</summary>
public sealed class PromiseCheck : EngineTest
{
    /// <summary>What counts towards the daily quests that no <see cref="DailyQuestProgressUpdater"/> counts.</summary>
    private static readonly Dictionary<DailyQuestType, Type> Counters = new()
    {
        [DailyQuestType.TravelDistance] = typeof(DistanceCounter),
        [DailyQuestType.DropResources] = typeof(LootController),
        [DailyQuestType.TrainStat] = typeof(TrainingTab),
        [DailyQuestType.UseBonus] = typeof(LastPlayerBonusManager),
        [DailyQuestType.KillEnemies] = typeof(ZombieManager),
        [DailyQuestType.KillEnemiesWithHeadshot] = typeof(ZombieManager),
        [DailyQuestType.KillEnemiesWithWeaponType] = typeof(ZombieManager),
        [DailyQuestType.KillBoss] = typeof(ZombieManager),
        [DailyQuestType.KillTargetWithHordeSpawn] = typeof(DestroyTargetWithHordeController),
        [DailyQuestType.ProtectTarget] = typeof(ProtectTargetFromHordeController),
    };

    private static IReadOnlyDictionary<string, ShippedContent> Families => ShippedContent.Get().Families;

    [Fact]
    public void EveryDailyQuestCanMove() => Assert.Empty(
        from family in Families
        let shipped = family.Value
        from type in DailyQuests.All.Select(quest => quest.DailyQuestType).Distinct()
        where !shipped.All<DailyQuestProgressUpdater>().Any(counter => counter.dailyQuestType == type)
            && !(Counters.TryGetValue(type, out var counter) && shipped.All<Component>().Any(counter.IsInstanceOfType))
        select $"Nothing counts towards {type} in the {family.Key} builds");

    [Fact]
    public void EveryRemedyAndMealCanBeUsedFromTheHand() => Assert.Empty(
        from family in Families
        let consumed = family.Value.All<EdibleItem>().Select(food => food.ItemBehavior.ItemData).ToHashSet()
        from item in GameItems.Released.Items
        where item.ConsumableData is not null && !consumed.Contains(item)
        select $"{item} does nothing in a hand in the {family.Key} builds");

    [Fact]
    public void EveryImprovementHasAnEffect() => Assert.Empty(
        from worn in GameItems.Improvements.Items
        from effect in worn.Effects
        where PlayerBuffs.Improvements.GetBuffLogic(effect.Type) is null
        select $"{effect.Type} of {worn} changes nothing");
}
