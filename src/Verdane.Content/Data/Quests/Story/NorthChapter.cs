/*
 * Writes the last four quests, from the quarry to the lighthouse, in the same chained style as the
 * earlier chapters. Items link the steps and even the quests: what one step gives or lets the
 * player find, a later one takes, so the order of the steps matters. All four are marked hard,
 * which raises the gold that QuestScript works out for them.
 */
using static Verdane.Content.Data.GameItems;
using static Verdane.Content.Data.Islanders;
using static Verdane.Content.Templates.EnemyTemplates;
using static Verdane.Game.Quests.QuestDifficulty;

namespace Verdane.Content.Data;

/// <summary>Power, a cure and a light, before the mainland burns the island.</summary>
public static class NorthChapter
{
    /// <summary>
    /// Has to be initialized before the quests, which add themselves to it in the order of their
    /// fields.
    /// </summary>
    public static readonly QuestChapter Chapter = new("North");

    /// <summary>
    /// Alongside lets "Shift" start together with the fight against the foreman. The fuse found at
    /// the end is needed in Northlight, so this quest has to come first.
    /// </summary>
    public static readonly QuestScript Amber = Chapter.Quest(19, Places.Quarry, 21, Icons.Pickaxe, hard)
        .Talk("Need", Madison)
        .Do("Foreman", new Ambush(new(Places.Quarry, AnchorKind.BossArena), (Foreman, 1))).Cue(Mike).Then(Mike)
        .Do("Shift", new Ambush(new(Places.Quarry, AnchorKind.BossArena), (Basic, 4), (Sprinter, 3)) { IsStand = true }, times: 14).Alongside()
        .Do("Climb", new Ascent(new(Places.Quarry, AnchorKind.ClimbingWall))).With(new SkillLesson(PlayerSkillType.Climber) { IsFree = true })
        .Find("Fuse", Fuse, Places.Quarry).Then(Madison)
        .Pays(CombatShotgun).Pays(RifleSchematic);

    /// <summary>
    /// Takes puts the fuse on the condition of the "Fuse" step and has it removed afterwards.
    /// "Hold" asks for 24, three times the eight enemies that its ambush lists.
    /// </summary>
    public static readonly QuestScript Northlight = Chapter.Quest(20, Places.PowerStation, 24, Icons.Power, hard)
        .Hunt("Yard", Places.PowerStation, kills: 10).Cue(Madison)
        .Do("Fuse", new Device(Places.PowerStation, Machines.FuseBox, "Prop_FuseBox", Icons.Battery, Fuse)).Takes(Fuse)
        .Do("Fuel", new Refuelling(Places.PowerStation))
        .Do("Start", new StartUpGenerator(Places.PowerStation))
        .Do("Breakers", new LeverBank(new(Places.PowerStation, AnchorKind.Lever)), times: 3).Then(Madison)
        .Do(
            "Hold",
            new Ambush(new(Places.PowerStation, AnchorKind.BossArena), (Basic, 3), (Sprinter, 3), (Spitter, 1), (Armored, 1)) { IsStand = true },
            times: 24)
        .Then(Max)
        .Pays(Grenade, 4).Pays(RifleSchematic);

    /// <summary>
    /// The keycard is given when "Brother" is done and taken at "Code", so those two steps must
    /// keep their order. "Gate" has two stagings, the lever and an unmarked gateway. "Sample" lies
    /// where the boss is fought, and "Serum" takes it away, with a line for those who come without
    /// it.
    /// </summary>
    public static readonly QuestScript Blackrock = Chapter.Quest(21, Places.Prison, 26, Icons.Skull, hard)
        .Talk("Brother", Stranger).Gives(Keycard)
        .Do("Gate", new LeverBank(new(Places.Prison, AnchorKind.Lever)))
        .With(new Gateway(new(Places.Prison, AnchorKind.Spare, "Gateway")) { IsMarked = false })
        .Hunt("Inmates", Places.Prison, kills: 10)
        .Do("Code", new CodeLock(new(Places.Prison, AnchorKind.Keypad), "0412")).Takes(Keycard).Cue(Stranger)
        .Do("Daniel", new Ambush(new(Places.Prison, AnchorKind.BossArena), (Prisoner, 1))
        {
            Lair = new(Places.Prison, AnchorKind.Spare, "Infirmary"),
        }).Then(Stranger)
        .Find("Sample", VirusSample, new(Places.Prison, AnchorKind.BossArena))
        .Deliver("Serum", Camila, VirusSample)
        .Pays(Syringe, 3);

    /// <summary>
    /// Opens at level 27 - 3 = 24. As the last script it gets its experience as if a quest of level
    /// 28 followed, which is 0.3 of what level 27 asks for. The brass key passes from "Tonight" to
    /// "Lamp" in the same way as the keycard in Blackrock.
    /// </summary>
    public static readonly QuestScript GullPoint = Chapter.Quest(22, Places.Lighthouse, 27, Icons.Sun, hard)
        .Talk("Tonight", Riley).Gives(BrassKey)
        .Hunt("Headland", Places.Lighthouse, kills: 8)
        .Do("Lamp", new LeverBank(new(Places.Lighthouse, AnchorKind.Lever))).Takes(BrassKey).Then(Stranger)
        .Do(
            "Stand",
            new Ambush(new(Places.Lighthouse, AnchorKind.Arrival), (Basic, 4), (Sprinter, 3), (Spitter, 2), (Armored, 1)) { IsStand = true },
            times: 30)
        .Then(Max)
        .Talk("Shore", Stranger)
        .Talk("Dawn", Riley)
        .Pays(FireImprovement).Pays(RewardGivers.Gems, 50);
}
