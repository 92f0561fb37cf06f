using static Verdane.Content.Data.GameItems;
using static Verdane.Content.Data.Islanders;
using static Verdane.Content.Templates.EnemyTemplates;
using static Verdane.Game.Quests.QuestDifficulty;

namespace Verdane.Content.Data;

/// <summary>The island learns why nobody has come for it, and who the man on the shore is.</summary>
public static class VoiceChapter
{
    public static readonly QuestChapter Chapter = new("Voice");

    public static readonly QuestScript StillWater = Chapter.Quest(13, Places.Lake, 12, Icons.Fish)
        .Talk("Ranger", Nathan).Gives(FishingRod).Gives(Skewer)
        .Count("Catch", QuestStepType.PickUpItem, RawPerch, staging: new Signpost(new(Places.Lake, AnchorKind.Fishing)))
        .With(new GearAtHand(FishingRod))
        .Count("Bake", QuestStepType.BakeItem, BakedPerch, staging: new Signpost(new(Places.Lake, AnchorKind.Campfire)))
        .With(new GearAtHand(Skewer))
        .Talk("Supper", Nathan)
        .Pays(HuntingRifle).Pays(SniperAmmo, 15);

    public static readonly QuestScript CrowsRest = Chapter.Quest(14, Places.Graveyard, 13, Icons.Bell, hard)
        .Hunt("Graves", Places.Graveyard, kills: 6).Cue(Nathan)
        .Talk("Priest", FatherJoe).Gives(RustyKey).Gives(Carbine).Gives(RifleAmmo, 180)
        .Do("Bell", new ChapelBell(Places.Graveyard)).Takes(RustyKey)
        .Do("Flock", new Ambush(Places.Graveyard, (Basic, 4), (Crawler, 3)), times: 10).Cue(FatherJoe)
        .Do("Warden", new Ambush(new(Places.Graveyard, AnchorKind.BossArena), (Boss, 1))).Cue(FatherJoe)
        .Talk("Secret", FatherJoe).Gives(Photograph).Gives(RadioValve)
        .Pays(LargeHealthPotion, 2);

    public static readonly QuestScript TheSignal = Chapter.Quest(15, Places.RadioHill, 14, Icons.Signal, medium)
        .Talk("Valve", Max)
        .Find("Battery", CarBattery, new(Places.Wreck, AnchorKind.Gathering))
        .Hunt("Hill", Places.RadioHill, kills: 14).With(new Ambush(Places.RadioHill, (Armored, 2)) { IsMarked = false }).Cue(Max)
        .Do("Fuel", new Refuelling(Places.RadioHill))
        .Do("Start", new StartUpGenerator(Places.RadioHill)).Takes(CarBattery)
        .Do("Radio", new Device(Places.RadioHill, Machines.Radio, "Prop_Radio", Icons.Signal, RadioValve)).Takes(RadioValve).Then(Max)
        .Pays(RifleSchematic).Pays(RewardGivers.Gems, 10);

    public static readonly QuestScript TheManOnTheShore = Chapter.Quest(16, Places.Shore, 16, Icons.Person)
        .Talk("News", Riley)
        .Deliver("Confession", Stranger, Photograph)
        .Do(
            "Tide",
            new Ambush(new(Places.Shore, AnchorKind.Gathering), (Basic, 4), (Sprinter, 5), (Spitter, 4), (Crawler, 2)),
            times: 26)
        .Cue(Stranger)
        .Talk("Verdict", Riley)
        .Pays(HeavyPistol).Pays(RifleAmmo, 90);

    public static readonly QuestScript RedRoot = Chapter.Quest(17, Places.HuntingWood, 18, Icons.Paw, medium)
        .Talk("Recipe", Camila)
        .Do("Trapper", new Trapper(new(Places.HuntingWood, AnchorKind.Merchant))).Then(Nathan)
        .Do("Bear", new Ambush(new(Places.HuntingWood, AnchorKind.Animals, "Den"), (SickBear, 1)))
        .Gather("Herbs", RedHerb, 4, new(Places.HuntingWood, AnchorKind.Gathering)).Alongside()
        .Deliver("Brew", Camila, RedHerb, 4)
        .Pays(StrongAntidote, 2);

    public static readonly QuestScript LastPatrol = Chapter.Quest(18, Places.Stones, 19, Icons.Shield, hard)
        .Talk("Squad", Mike).Gives(Grenade, 4)
        .Do("Patrol", new Ambush(new(Places.Stones, AnchorKind.BossArena), (Armored, 2)), times: 5)
        .Find("Tags", DogTags, Places.Stones)
        .Gather("Wood", Firewood, 1, new(Places.Stones, AnchorKind.Gathering)).Cue(FatherJoe)
        .Do("Pyre", new DropOff(new(Places.Stones, AnchorKind.BossArena), Firewood)).Then(FatherJoe)
        .Deliver("Names", Mike, DogTags)
        .Pays(ArmorImprovement).Pays(AssaultRifle).Pays(RifleAmmo, 120);
}
