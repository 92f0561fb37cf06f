/*
 * Compares what the game promises its players with what each family of builds ships. Each test is
 * one query that yields a sentence for every broken promise, and Assert.Empty prints those
 * sentences when it fails. The tests on quests, food and lessons run once per family, because a
 * part that only one family has doesn't help the others. Those on improvements and texts read
 * shared data and run once.
 */
using System.Text.RegularExpressions;

namespace Verdane.Content.Tests;

/// <summary>Whatever is dealt, sold or found can be used in every build, and not just in the one that it was first made for.</summary>
public sealed partial class PromiseCheck : EngineTest
{
    /// <summary>
    /// Has to equal the family name that keys ShippedContent.Families. With any other value, every
    /// lesson by hand would be reported and no lesson would be held against the headset.
    /// </summary>
    private const string HeadsetFamily = "vr";
    private const string ByHand = "ByHand";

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

    /// <summary>
    /// The first read gathers all content, which is slow, and later reads find it in the cache of
    /// ShippedContent.
    /// </summary>
    private static IReadOnlyDictionary<string, ShippedContent> Families => ShippedContent.Get().Families;

    /// <summary>
    /// Being listed in Counters isn't enough: the family must also ship a component of that type or
    /// of a subclass. TravelDistance, for example, passes with an updater set to it or with a
    /// DistanceCounter.
    /// </summary>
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

    /// <summary>
    /// An effect works only through the logic registered for its type, so a type without any would
    /// be worn for nothing.
    /// </summary>
    [Fact]
    public void EveryImprovementHasAnEffect() => Assert.Empty(
        from worn in GameItems.Improvements.Items
        from effect in worn.Effects
        where PlayerBuffs.Improvements.GetBuffLogic(effect.Type) is null
        select $"{effect.Type} of {worn} changes nothing");

    /// <summary>
    /// A lesson whose name ends in ByHand is wrong outside the headset family. Any other lesson is
    /// wrong only within it, and only if a twin by hand exists: "Reload" would be reported there
    /// once "ReloadByHand" is among the popups.
    /// </summary>
    [Fact]
    public void EveryLessonIsForTheHandsThatFollowIt() => Assert.Empty(
        from family in Families
        from teacher in family.Value.All<ConditionalTutorialQuestStep>()
        from lesson in teacher.tutorialsWithConditionToShow.Select(entry => entry.Tutorial.AssetName)
        where lesson.EndsWith(ByHand, StringComparison.Ordinal)
            ? family.Key != HeadsetFamily
            : family.Key == HeadsetFamily && PopupTutorials.All.allTutorials.Exists(other => other.AssetName == lesson + ByHand)
        select $"The {family.Key} builds teach {lesson}");

    /// <summary>
    /// Only the English table is read. Whole words count, so "tap" is caught and "tape" isn't. A
    /// text that has to name a control passes if its key marks it as meant for one device, as a key
    /// that starts with "Settings_" does.
    /// </summary>
    [Fact]
    public void WhatEverybodyReadsNamesNoKeyOrFinger() => Assert.Empty(
        from text in GameTexts.Settings.data.First(table => table.language == Language.English).localizedValues
        where DeviceWords().IsMatch(text.Value) && !DeviceKeys().IsMatch(text.Key)
        select $"{text.Key}: {text.Value}");

    /// <summary>The words for controls that some players don't have.</summary>
    [GeneratedRegex(@"\b(click|mouse|tap|thumbs?|finger|gamepad|trigger button)\b|<sprite=(Key|Pad)|\bpress <", RegexOptions.IgnoreCase)]
    private static partial Regex DeviceWords();

    /// <summary>The names of texts that only those read who play with one kind of device, or set it up.</summary>
    [GeneratedRegex("^(Lesson|Headset|Settings)_|ByHand|ByThumb|_(Touch|Pad)$")]
    private static partial Regex DeviceKeys();
}
