/*
 * Supplies the pool of daily quests and the settings for their rewards. Both are built on first
 * read and kept, so later readers get the same objects. Daily puts the id, type, goal and text key
 * on a quest, and WithWeapon uses it for the four weapon quests. The parcel template belongs to
 * quest 2: gathering its contents raises that quest's progress.
 */
namespace Verdane.Content.Data;

/// <summary>What the daily set is drawn from. Saves hold these ids, and the rewards by their order.</summary>
public static class DailyQuests
{
    /// <summary>
    /// The model sits in a child, so its lift and doubled size don't affect the root, which carries
    /// the glow, the tag and the pick-up.
    /// </summary>
    private static readonly Template LostParcel = new("LostParcel", root =>
    {
        root.Child("Parcel").At(0, 0.15f, 0).Scaled(2).Add(QuestItemModels.Parcel);
        WorldEffects.LootGlow(root, Theme.Gold);
        root.Tagged(GameTags.DailyQuest).Add(new MapAgent());
        // The type has to match that of quest 2 in All, whose progress this is meant to raise.
        var counter = root.Add(new DailyQuestProgressUpdater { dailyQuestType = DailyQuestType.FindItemsOnMap });
        var target = root.AddPickUp("Prop_LostParcel", Icons.Gift);
        // Progress rises by one when a parcel's stash has been emptied, not for each item in it;
        // the quest asks for three.
        FrontEnd.Current.Fittings.AddStash(root, target).OnAllItemsGathered += _ => counter.IncrementDailyQuestProgress();
    });

    /// <summary>
    /// Add new rewards at the end: inserting or moving a row shifts the positions that saves refer
    /// to.
    /// </summary>
    public static DailyQuestsRewardsSettings Rewards => field ??= new()
    {
        AssetName = nameof(DailyQuests),
        scalableZombieStats = EnemyBalance.Basic,
        minTimeBetweenDoubledReward = 300,
        rewardGiverWithBaseAmounts =
        [
            new(RewardGivers.Gold, 1, Curve.Constant(40)),
            new(RewardGivers.Gems, 25, Curve.Constant(15), CanBeActivatedWhenNotEnoughRewardValue: true),
            new(RewardGivers.Experience, 0.5f, Curve.Linear((1, 20), (GameBalance.MaxLevel, 0))),
            new(RewardGivers.Item(GameItems.MedicineKit), 50, Curve.Constant(10)),
            new(RewardGivers.Item(GameItems.Grenade), 70, Curve.Linear((5, 0), (15, 10))),
            new(RewardGivers.Parts, 25, Curve.Constant(10)),
            new(RewardGivers.Schematic, 150, Curve.Linear((5, 2), (20, 10))),
            new(RewardGivers.Item(GameItems.AdrenalineKit), 80, Curve.Linear((5, 0), (15, 8))),
        ],
    };

    public static List<DailyQuest> All => field ??=
    [
        Daily(1, DailyQuestType.TravelDistance, 2000),
        Daily(2, DailyQuestType.FindItemsOnMap, 3,
            new FindItemsOnMapDailyQuest { itemToPickUpPrefab = LostParcel, updateProgressTimedInfoTitleKey = "Daily_ParcelsLeft" }),
        Daily(3, DailyQuestType.DropResources, 3),
        Daily(4, DailyQuestType.TrainStat, 1, new TrainingStatDailyQuest
        {
            scalableZombieStats = EnemyBalance.Basic,
            trainingTabData = Trainings.Strength,
        }),
        Daily(5, DailyQuestType.OpenFreeLootBox, 3),
        Daily(6, DailyQuestType.MakeFriends, 3),
        Daily(7, DailyQuestType.UseBonus, 1, new UseBonusDailyQuest { offers = BonusOffers.All }),
        Daily(8, DailyQuestType.LevelUpWeapon, 1, new WeaponLevelUpDailyQuest
        {
            scalableZombieStats = EnemyBalance.Basic,
            weaponList = GameItems.Catalogue,
        }),
        Daily(9, DailyQuestType.KillEnemies, 30),
        Daily(10, DailyQuestType.KillEnemiesWithHeadshot, 8, new KillEnemiesWithHeadshotQuest { weaponList = GameItems.Catalogue }),
        Daily(11, DailyQuestType.KillBoss, 1),
        Daily(12, DailyQuestType.KillTargetWithHordeSpawn, 1, new DailyQuestWithObjectsSpawn { prefabToSpawn = HordeEvents.Destroy }),
        Daily(13, DailyQuestType.ProtectTarget, 1, new DailyQuestWithObjectsSpawn { prefabToSpawn = HordeEvents.Protect }),
        WithWeapon(14, WeaponTypes.Melee),
        WithWeapon(15, WeaponTypes.Pistol),
        WithWeapon(16, WeaponTypes.Shotgun),
        WithWeapon(17, WeaponTypes.Rifle),
    ];

    /// <summary>
    /// The four quests differ in id and weapon but share one type, and so one asset name and title
    /// key.
    /// </summary>
    private static DailyQuest WithWeapon(int id, WeaponTypes type) =>
        Daily(id, DailyQuestType.KillEnemiesWithWeaponType, 15, new KillEnemiesWithWeaponType
        {
            weaponType = type,
            weaponList = GameItems.Catalogue,
        });

    /// <summary>
    /// Fills in the quest it is given and returns that same object, so each call needs a fresh one;
    /// a reused quest would lose its earlier id and goal. Without one, a plain DailyQuest is
    /// enough.
    /// </summary>
    private static DailyQuest Daily(int id, DailyQuestType type, int target, DailyQuest? quest = null)
    {
        quest ??= new DailyQuest();
        (quest.id, quest.dailyQuestType, quest.progressToComplete) = (id, type, target);
        quest.AssetName = quest.titleLocKey = $"Daily_{type}";
        return quest;
    }
}
