/*
 * Sets up the quests of a map in two passes. Add places the managers, the errand controllers, the
 * stagings of the story's steps and the finale. Link then ties quests to things that it looks up
 * in the scene, such as spawners, windows, people and benches, so it has to run once those have
 * been placed. Both passes go over the same campaign scripts through Stagings.
 */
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
        root.Add(new GenericQuestsController { genericQuests = Errands.All, numberOfErrands = 4 });

        // A detector works only inside such an area. This one goes wherever an errand's finds are buried.
        var finds = root.Child("Finds");
        // A child of the finds object, which also carries the detector controller, so the area
        // goes along when that object is moved.
        finds.Child("Area").OnLayer(LayerType.GameLogic).Tagged(GameTags.DetectionArea)
            .Add(new SphereCollider { Radius = 30, IsTrigger = true });

        var roaming = root.Child("Nearest area");
        // Both marks are made without a story step, so their setters start with an empty step
        // list, and the radius of 10 gives them the tag for an area instead of a point.
        root.Add(new GenericQuestsOnMapController
        {
            questMarkerSetter = QuestMarks.Add(root.Child("Area"), step: null, radius: 10),
            dynamicQuestMarker = roaming.Add(new DynamicQuestMarker { markerSetter = QuestMarks.Add(roaming, step: null, radius: 10) }),
            genericQuestOnMapControllers =
            [
                root.Add(new GenericKillQuestController()),
                finds.Add(new GenericMetalDetectorQuestController { detectableItemPrefab = BuriedFind, amountInPool = 3 }),
            ],
        });

        var story = scene.Child("Story");
        foreach (var (staging, staged) in Stagings(scene))
            staging.AddTo(story, staged);

        Finale.Add(scene);
    }

    public static void Link(SceneDraft scene)
    {
        // Stagings makes new StagedStep objects on each call, so nothing stored in one during Add
        // can be found again here.
        foreach (var (staging, staged) in Stagings(scene))
            staging.Link(staged);

        var daily = scene.Child("Daily quest objects");
        daily.Add(new NetObject());
        daily.Add(new DailyQuestsOnMapController { enemySpawnersController = scene.Find<EnemySpawnersController>() });

        // Each controller gets the same quest and step. The cast throws if the step called Catch
        // is ever given a type without an item.
        foreach (var chances in scene.FindAll<FishingSpawnChanceController>())
        {
            chances.fishingIntroductoryQuest = VoiceChapter.StillWater.Quest;
            chances.fishingIntroductoryQuestStep = (StoryQuestStepWithItem)VoiceChapter.StillWater["Catch"];
        }

        Finale.SetHours(scene.Find<WorldCycle>());
        MarkBoss(scene, SouthChapter.Millbrook, Places.Town);
        MarkBoss(scene, VoiceChapter.LastPatrol, Places.Stones);
        CountEverydayDeeds(scene, daily);
        var keypad = scene.Find<TopDownKeyboardUIWindow>().Object.Add(new ComponentLifecycleEvents());
        scene.Find<UIWindowsController>().uiPanelDatas.Add(new(InteractableWindowType.PinPad, keypad));
        scene.Find<ItemInShopLocker>().storyQuestStepWithItems = [(StoryQuestStepWithItem)HavenChapter.FirstPistol["Buy"]];
    }

    /// <summary>Warns of a place's boss by marking it while the story leads there.</summary>
    private static void MarkBoss(SceneDraft scene, QuestScript script, Place place)
    {
        // Takes the spawner closest to the middle of the place, however far off that is. The scene
        // needs at least one, since Nearest gives null for none and the next line would throw.
        var lair = scene.Nearest<BossRandomSpawnerBasedOnPoints>(place.Center);
        lair.Object.Add(new BossMarkerUpdater { spawner = lair, storyQuest = script.Quest });
    }

    private static void CountEverydayDeeds(SceneDraft scene, SceneObject root)
    {
        // Each kind of deed has its own updater on the daily object, fed by events. Only people
        // and benches that are in the scene at this moment are hooked up; one added later would
        // not count.
        var words = root.Add(new DailyQuestProgressUpdater { dailyQuestType = DailyQuestType.MakeFriends });
        foreach (var person in scene.FindAll<NpcInteractionsController>())
            person.OnPlayerInteractEvent += words.IncrementDailyQuestProgress;

        var chests = root.Add(new DailyQuestProgressUpdater { dailyQuestType = DailyQuestType.OpenFreeLootBox });
        scene.Find<UIWindowsController>().OnInteractionWindowShow += window =>
        {
            // The event comes for every kind of interaction window, so the others have to be
            // filtered out here.
            if (window == InteractableWindowType.Chest)
                chests.IncrementDailyQuestProgress();
        };

        // A bench announces a new rank too, which starts again at level 0.
        var upgrades = root.Add(new DailyQuestProgressUpdater { dailyQuestType = DailyQuestType.LevelUpWeapon });
        foreach (var bench in scene.FindAll<WeaponUpgrader>())
        {
            bench.OnWeaponLevelUp += level =>
            {
                if (level > 0)
                    upgrades.IncrementDailyQuestProgress();
            };
        }
    }

    /// <summary>
    /// Flattens all scripts into pairs of a staging and the step it serves, along with the script's
    /// quest and level. The query is lazy and runs anew for each loop.
    /// </summary>
    private static IEnumerable<(Staging, StagedStep)> Stagings(SceneDraft scene) =>
        Campaign.Scripts.SelectMany(script =>
            script.Stagings.Select(entry => (entry.Staging, new StagedStep(scene, script.Quest, script.Level, entry.Step))));
}
