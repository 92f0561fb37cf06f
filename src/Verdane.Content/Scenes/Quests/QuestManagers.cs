namespace Verdane.Content.Scenes;

/// <summary>Places what runs the quests of a map, and all that the story's steps need.</summary>
internal static class QuestManagers
{
    private static readonly Template BuriedFind = new("ErrandFind", root => Treasures.AddFind(root, GameItems.Scrap));

    public static void Add(SceneDraft scene)
    {
        var root = scene.Child("Quests");
        root.Add(new QuestsManager
        {
            questList = Campaign.All,
            nextQuestStrategy = root.Add(new MinRequiredLevelNextQuestStrategy()),
            shouldNextQuestActivateAutomatically = true,
            stepTypesNotToCheckOnActivation = [QuestStepType.ConsumeItem, QuestStepType.CraftItem, QuestStepType.BuyAmmo],
        });
        root.Add(new GenericQuestsController { genericQuests = Errands.All });
        root.Add(new RewardsController
        {
            levelUpRewards = StartingKits.LevelUp,
            startingItems = [new(CharacterSaveType.Story, StartingKits.Story), new(CharacterSaveType.PVP, StartingKits.Pvp)],
            excludedRewardsWhenNoVoiceChat = [StartingKits.WalkieTalkie],
        });

        var roaming = root.Child("Nearest area");
        root.Add(new GenericQuestsOnMapController
        {
            questMarkerSetter = QuestMarks.Add(root.Child("Area"), step: null, radius: 10),
            dynamicQuestMarker = roaming.Add(new DynamicQuestMarker { markerSetter = QuestMarks.Add(roaming, step: null, radius: 10) }),
            genericQuestOnMapControllers =
            [
                root.Add(new GenericKillQuestController()),
                root.Child("Finds").Add(new GenericMetalDetectorQuestController { detectableItemPrefab = BuriedFind, amountInPool = 3 }),
            ],
        });

        var story = scene.Child("Story");
        foreach (var (staging, staged) in Stagings(scene))
            staging.AddTo(story, staged);
    }

    public static void Link(SceneDraft scene)
    {
        foreach (var (staging, staged) in Stagings(scene))
            staging.Link(staged);

        var daily = scene.Child("Daily quest objects");
        daily.Add(new NetObject());
        daily.Add(new DailyQuestsOnMapController { enemySpawnersController = scene.Find<EnemySpawnersController>() });

        foreach (var chances in scene.FindAll<FishingSpawnChanceController>())
        {
            chances.fishingIntroductoryQuest = VoiceChapter.StillWater.Quest;
            chances.fishingIntroductoryQuestStep = (StoryQuestStepWithItem)VoiceChapter.StillWater["Catch"];
        }

        scene.Find<ItemInShopLocker>().storyQuestStepWithItems = [(StoryQuestStepWithItem)HavenChapter.FirstPistol["Buy"]];
    }

    private static IEnumerable<(Staging, StagedStep)> Stagings(SceneDraft scene) =>
        Campaign.Scripts.SelectMany(script => script.Stagings.Select(entry => (entry.Staging, new StagedStep(scene, script.Quest, entry.Step))));
}
