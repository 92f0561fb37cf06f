using static Verdane.Content.Data.GameItems;
using static Verdane.Content.Data.Islanders;
using static Verdane.Content.Templates.EnemyTemplates;
using static Verdane.Game.Quests.QuestDifficulty;

namespace Verdane.Content.Data;

/// <summary>Making friends along the ring road, and the first signs that the outbreak was no accident.</summary>
public static class SouthChapter
{
    public static readonly QuestChapter Chapter = new("South");

    private static readonly QuestSite BarnFloor = new(Places.Farm, AnchorKind.Chest, "Barn");

    public static readonly QuestScript Harvest = Chapter.Quest(6, Places.Farm, 6, Icons.Leaf)
        .Talk("Farmer", Bill)
        .Do("Field", new Ambush(new(Places.Farm, AnchorKind.Gathering), (Basic, 3), (Sprinter, 2), (Crawler, 2)), times: 14)
        .CueLate(Bill).Then(Bill)
        .Gather("Corn", Corn, 5, new(Places.Farm, AnchorKind.Gathering))
        .Deliver("Supper", Riley, Corn, 5)
        .Pays(Bread, 2);

    public static readonly QuestScript BadSeed = Chapter.Quest(7, Places.Farm, 7, Icons.Fire, medium)
        .Talk("Barn", Bill).Gives(Molotov, 2).Gives(DoubleBarrel).Gives(ShotgunAmmo, 24)
        .Do("Burn", new NestToBurn(new(Places.Farm, AnchorKind.Nest), Bill)).With(new Supply(Places.Farm, Molotov, 1) { IsMarked = false })
        .Do("Rats", new Ambush(BarnFloor, (Rat, 8)) { Lair = BarnFloor }, times: 16).Cue(Bill)
        .Talk("Ashes", Bill)
        .Pays(ShotgunAmmo, 16);

    public static readonly QuestScript Millbrook = Chapter.Quest(8, Places.Town, 7, Icons.Home, medium)
        .Do("Town", new Destination(new(Places.Town, AnchorKind.Arrival), Radius: 10)).Cue(Max)
        .Hunt("Street", Places.Town, kills: 10)
        .Talk("Sparks", Madison)
        .Do("Runners", new Ambush(Places.Town, (Sprinter, 5)) { IsTrap = true }, times: 10).Cue(Madison)
        .Find("Tools", Toolbox, Places.Town)
        .Deliver("Return", Madison, Toolbox)
        .Pays(MedicineKit);

    public static readonly QuestScript ColdStore = Chapter.Quest(9, Places.Town, 8, Icons.Lock)
        .Talk("Grocer", Antonio)
        .Find("Note", Letter, new(Places.Town, AnchorKind.Gathering)).Then(Antonio)
        .Do("Code", new CodeLock(new(Places.Town, AnchorKind.Keypad), "1987")).Takes(Letter)
        .Do("Alarm", new Ambush(new(Places.Town, AnchorKind.Keypad), (Basic, 4), (Sprinter, 3)) { IsTrap = true }, times: 9).Cue(Antonio)
        .Do("Crate", new Cache(new(Places.Town, AnchorKind.Spare, "Cold store"), Chests.Medical, CannedMeat, CannedSoup)).Gives(TeddyBear)
        .Deliver("Bear", Antonio, TeddyBear)
        .Pays(Chocolate, 3);

    public static readonly QuestScript LiveWire = Chapter.Quest(10, Places.Town, 9, Icons.Battery)
        .Talk("Plan", Madison).Gives(Snowball, 3)
        .Do("Throw", new ShortCircuit(new(Places.Town, AnchorKind.Switchboard))).Then(Madison)
        .Do("Noise", new Ambush(new(Places.Town, AnchorKind.Arrival), (Basic, 3), (Sprinter, 4)), times: 12)
        .Talk("Meter", Madison)
        .Pays(Electronics, 2);

    public static readonly QuestScript GoodSteel = Chapter.Quest(11, Places.Camp, 10, Icons.Anvil)
        .Talk("Wear", Jack)
        .Gather("Scrap", Scrap, 5, new(Places.Wreck, AnchorKind.Gathering))
        .Deliver("Bench", Jack, Scrap, 5).Gives(PistolSchematic).Gives(Scrap, 3)
        .Add("Upgrade", new LevelUpWeaponQuestStep { weaponType = WeaponTypes.Pistol }, staging: new Signpost(Jack.Post)).Then(Jack)
        .Pays(Scrap, 8).Pays(PistolAmmo, 60);

    public static readonly QuestScript Meridian = Chapter.Quest(12, Places.Wreck, 11, Icons.Crate, medium)
        .Talk("Cook", Christie)
        .Do("Looters", new Ambush(Places.Wreck, (Raider, 2), (Sprinter, 2)) { IsTrap = true }, times: 8)
        .Find("Log", Diary, Places.Wreck)
        .Deliver("Manifest", Christie, Diary).Gives(MetalDetector).Gives(Parcel)
        .Deliver("Label", Camila, Parcel)
        .Pays(PumpShotgun).Pays(ShotgunAmmo, 32);
}
