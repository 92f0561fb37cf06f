/*
 * Lists the repeatable shape of errand in which a person asks for something and the player then
 * does it. The table gives each errand its id, giver, preceding quest, range of goals and kind of
 * task. The Errand method completes the quest object with texts, rewards and steps. The whole list
 * is built when the class is first used, which also reads the chapters' quests and the islanders.
 */
using static Verdane.Content.Data.GameItems;

namespace Verdane.Content.Data;

/// <summary>The odd jobs that people have once they know the player. Their ids follow those of the story.</summary>
public static class Errands
{
    private const int WaysOfAsking = 2;

    public static readonly QuestLocationList All = new()
    {
        AssetName = nameof(Errands),
        locationNameLocalizationKey = "Chapter_Errands",
        quest =
        [
            Errand(101, "Herbs", Islanders.Camila, HavenChapter.FirstPistol, (3, 8), new GenericGatherQuest
            {
                possibleItems = [GreenHerb, Berries, Mushroom],
            }),
            Errand(102, "Parts", Islanders.Jack, HavenChapter.FirstPistol, (4, 12), new GenericDeliveryQuest
            {
                possibleItems = [Scrap, Cloth, Firewood],
            }),
            Errand(103, "Cull", Islanders.Riley, HavenChapter.FirstPistol, (8, 25), new GenericKillQuest
            {
                allowedUnitTypes = [new(UnitType.BasicEnemy, 0)],
            }),
            Errand(104, "Patrol", Islanders.Mike, HavenChapter.LastStop, (6, 20),
                new GenericKillSpecificEnemiesQuest { allowedUnitTypes = [new(UnitType.BasicEnemy, 0)] }),
            Errand(105, "Pantry", Islanders.Antonio, SouthChapter.ColdStore, (3, 8), new GenericDeliveryQuest
            {
                possibleItems = [Apple, Potato, Carrot],
            }),
            Errand(106, "Salvage", Islanders.Christie, SouthChapter.Meridian, (2, 4), new GenericMetalDetectorQuest()),
            Errand(107, "Game", Islanders.Nathan, VoiceChapter.StillWater, (2, 4),
                new GenericKillQuest { allowedUnitTypes = [new(UnitType.Deer, 0), new(UnitType.Boar, 8)] }),
            Errand(108, "Crop", Islanders.Bill, SouthChapter.BadSeed, (5, 12), new GenericGatherQuest
            {
                possibleItems = [Corn, Potato, Carrot],
            }),
            Errand(109, "Spares", Islanders.Madison, SouthChapter.LiveWire, (2, 5), new GenericDeliveryQuest
            {
                possibleItems = [Wire, Electronics, Gears],
            }),
            Errand(110, "Vigil", Islanders.FatherJoe, VoiceChapter.CrowsRest, (8, 20),
                new GenericKillSpecificEnemiesQuest { allowedUnitTypes = [new(UnitType.BasicEnemy, 0)] }),
            Errand(111, "Airtime", Islanders.Max, VoiceChapter.TheSignal, (2, 5), new GenericDeliveryQuest { possibleItems = [Battery] }),
        ],
    };

    /// <summary>
    /// Writes into the quest passed in and returns it, so each row has to bring its own object. The
    /// name becomes the root of the text keys: Herbs gives Errand_Herbs, Errand_Herbs_Story and
    /// Errand_Herbs_Step.
    /// </summary>
    private static GenericQuest Errand(int id, string name, Islander giver, QuestScript after, MinMax<float> target, GenericQuest errand)
    {
        var key = $"Errand_{name}";
        errand.id = id;
        errand.AssetName = name;
        errand.isDisabled = false;
        errand.icon = giver.Emblem;
        errand.titleLocKey = key;
        errand.locationNameLocKey = PlaceKeys.Of(giver.Post.Place);
        errand.backgroundStoryLocKey = errand.textOnCompletionLocKey = $"{key}_Story";
        errand.previousQuests = [after.Quest];
        // The goal grows with the level between 1 and 20 and is capped beyond. Herbs asks for 3 at
        // the start and 8 at the end.
        errand.progressToCompleteByLevel = new CappedLineralProgress(values: target, times: (1, 20));
        errand.rewardInEnemiesPerLevel = Curve.Linear((1, 40), (20, 100));
        // Errand 101 gets step 8101. Ids below 1000 keep these steps under 9000, where the
        // islanders' talk steps begin. It has to be set before the steps are listed below.
        errand.genericStep = new GenericQuestStep { id = 8000 + id, AssetName = key, titleLocKey = $"{key}_Step" };

        var asking = new VoicelinesCollection
        {
            Voicelines = [.. Enumerable.Range(1, WaysOfAsking).Select(take => giver.Voices($"{key}_Ask{take}"))],
        };
        // Talking comes first, then the task. The talk step is the giver's own object, shared with
        // other quests, so the spoken request goes on the entry around it and not on the step.
        errand.questSteps =
        [
            new(giver.TalkStep) { completionVoicelineGetter = new RandomVoicelineGetter(asking, giver.Name) },
            new(errand.genericStep),
        ];
        return errand;
    }
}
