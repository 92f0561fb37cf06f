/*
 * Writes the first five quests, from waking on the shore to the generator at the fuel stop, as
 * chains of calls on QuestScript. Each call that adds a step makes it the last one, and With, Cue,
 * Then, Takes, Gives and Alongside act on that last step, so moving one of them in a chain
 * attaches it to a different step. Campaign reads the finished quests through Chapter.
 */
using static Verdane.Content.Data.GameItems;
using static Verdane.Content.Data.Islanders;
using static Verdane.Content.Templates.EnemyTemplates;

namespace Verdane.Content.Data;

/// <summary>A castaway finds their feet. The first three quests carry the guided tutorial.</summary>
public static class HavenChapter
{
    /// <summary>
    /// Must be the first field, since the quests below call it while the class is being
    /// initialized.
    /// </summary>
    public static readonly QuestChapter Chapter = new("Haven");

    /// <summary>
    /// The two items at hand have to be declared above the quests, which store them as staging when
    /// they are built.
    /// </summary>
    private static readonly GearAtHand KnifeAtHand = new(Knife, ItemsCollection.GetEquipmentSlotsToType(WeaponTypes.Melee));
    private static readonly GearAtHand CanteenAtHand = new(Canteen, StartingKits.CanteenSlot);

    /// <summary>
    /// The order of steps sets their ids, twenty for each quest: "Map" follows one step in quest 1,
    /// so its id is 1 * 20 + 1 = 21. A step put in earlier shifts the ids of those added after it.
    /// </summary>
    public static readonly QuestScript WashedUp = Chapter.Quest(1, Places.Shore, 1, Icons.Water)
        .Talk("Wake", Stranger)
        .Add("Map", new StoryQuestStepWithControlsKey { context = ButtonContext.OpenMap }, staging: new OpenedMap())
        .Gather("Tomatoes", Tomato, 3, Places.Shore).Cue(Stranger)
        .Count("Eat", QuestStepType.ConsumeItem, Tomato)
        .Do("Knife", new DrawnWeapon(WeaponTypes.Melee)).With(KnifeAtHand).Cue(Stranger)
        .Do("Dummy", new Sparring(new(Places.Shore, AnchorKind.Dummy)), times: 3).With(KnifeAtHand)
        .Hunt("Passengers", Places.Shore, kills: 2).With(new Straggler()).With(KnifeAtHand).Cue(Stranger).Then(Stranger)
        .Do("Camp", new Destination(new(Places.Camp, AnchorKind.Arrival), Radius: 12));

    /// <summary>
    /// The canteen comes empty in the starting kit, so "Fill" has to precede "Drink".
    /// </summary>
    public static readonly QuestScript Haven = Chapter.Quest(2, Places.Camp, 1, Icons.Tent)
        .Talk("Doctor", Camila)
        .Do("Fill", new WaterRun(new(Places.Camp, AnchorKind.WaterBarrel))).With(CanteenAtHand)
        .Count("Drink", QuestStepType.ConsumeItem, Canteen).With(CanteenAtHand)
        .Talk("Leader", Riley)
        .Pays(CannedBeans, 2);

    /// <summary>
    /// The story kit holds the pistol's price and 30 gold more, which is what makes "Buy" possible
    /// this early. The tutorials look up "Range" by name.
    /// </summary>
    public static readonly QuestScript FirstPistol = Chapter.Quest(3, Places.Camp, 2, Icons.Pistol)
        .Talk("Gunsmith", Jack)
        .Count("Buy", QuestStepType.BuyItem, Pistol, staging: new Signpost(Jack.Post))
        .Do("Draw", new DrawnWeapon(WeaponTypes.Pistol))
        .Add("Range", new StoryQuestStep(), times: 3, new FiringRange(new(Places.Camp, AnchorKind.FiringLine), Pistol)).Cue(Jack)
        .Count("Ammo", QuestStepType.BuyAmmo, Pistol, staging: new Signpost(Jack.Post)).Then(Jack)
        .Pays(PistolAmmo, 30);

    /// <summary>
    /// At the gate CueLate must follow Cue, because it wraps the cue that is already set; the other
    /// way round, Cue would replace it. "Craft" makes the bandage that "Patient" takes away.
    /// </summary>
    public static readonly QuestScript FieldMedicine = Chapter.Quest(4, Places.Camp, 3, Icons.Medkit)
        .Talk("Ask", Camila)
        .Do("Gate", new Ambush(new(Places.Camp, AnchorKind.Gathering), (Basic, 4), (Sprinter, 4)) { IsTrap = true }, times: 8)
        .Cue(Jack).CueLate(Jack)
        .Gather("Cloth", Cloth, 2, new(Places.Camp, AnchorKind.Gathering))
        .Gather("Herb", GreenHerb, 1, new(Places.Camp, AnchorKind.Gathering)).Alongside()
        .Count("Craft", QuestStepType.CraftItem, Bandage).Cue(Camila)
        .Deliver("Patient", Mike, Bandage)
        .Add("Skill", new StoryQuestStepWithSkill { skillType = PlayerSkillType.Gatherer }).With(new SkillLesson(PlayerSkillType.Gatherer))
        .Cue(Camila).Then(Camila)
        .Pays(Bandage, 3);

    /// <summary>
    /// "Forecourt" carries two stagings, the hunting ground that Hunt adds and an ambush. It has no
    /// Cue, so CueLate has no daytime line to fall back on.
    /// </summary>
    public static readonly QuestScript LastStop = Chapter.Quest(5, Places.FuelStop, 4, Icons.Fuel)
        .Talk("Orders", Riley)
        .Hunt("Forecourt", Places.FuelStop, kills: 14).With(new Ambush(Places.FuelStop, (Basic, 4), (Sprinter, 3))).CueLate(Riley)
        .Talk("Kid", Max)
        .Do("Fuel", new Refuelling(Places.FuelStop))
        .Do("Start", new StartUpGenerator(Places.FuelStop)).Then(Max).Gives(WreckHint)
        .Pays(RewardGivers.Gems, 5);
}
