/*
 * Defines the story's fights as data and plays any one of them in a running game, returning
 * figures for the caller to judge. Play first evens out the conditions through Prepare, then
 * places the player, lets a Skirmisher fight until enough kills are counted or its patience ends,
 * and reports differences between the values before and after. Bouts can follow one another in the
 * same game, so Prepare sets time, needs, supplies and weapon rank anew.
 */
namespace Verdane.Scenarios;

/// <summary>A fight of the story, met with the level and the weapon that the story has paid for by then, and two kits.</summary>
/// <param name="Boss">Fought in place of what lives there, at the quest's level.</param>
internal sealed record Bout(QuestScript Quest, Place Place, int Level, Item Weapon, int Kills, Template? Boss = null, bool IsNight = false)
{
    private const int Kits = 2;
    private const int Rounds = 600;

    /// <summary>By then the story has paid several times what a rank costs.</summary>
    private const int LevelOfFirstRank = 24;

    /// <summary>
    /// Built anew on each read, in the order of the story. DifficultyScenarios takes the first two,
    /// so the order matters. The number is the player's level; a summoned boss gets the quest's
    /// level instead.
    /// </summary>
    public static Bout[] All =>
    [
        new(HavenChapter.WashedUp, Places.Shore, 1, GameItems.Knife, Kills: 2),
        new(HavenChapter.LastStop, Places.FuelStop, 3, GameItems.Pistol, Kills: 3),
        new(SouthChapter.Harvest, Places.Farm, 5, GameItems.Pistol, Kills: 6),
        new(SouthChapter.Millbrook, Places.Town, 7, GameItems.SpikedBat, Kills: 8),
        new(SouthChapter.Millbrook, Places.Town, 7, GameItems.Pistol, Kills: 8, IsNight: true),
        new(SouthChapter.Meridian, Places.Wreck, 11, GameItems.Revolver, Kills: 8),
        new(VoiceChapter.CrowsRest, Places.Graveyard, 15, GameItems.Carbine, Kills: 8),
        new(VoiceChapter.CrowsRest, Places.Graveyard, 15, GameItems.Carbine, Kills: 1, EnemyTemplates.Boss),
        new(VoiceChapter.RedRoot, Places.HuntingWood, 21, GameItems.Carbine, Kills: 1, EnemyTemplates.Bear),
        new(NorthChapter.Amber, Places.Quarry, 24, GameItems.AssaultRifle, Kills: 8),
        new(NorthChapter.Northlight, Places.PowerStation, 27, GameItems.AssaultRifle, Kills: 10),
        new(NorthChapter.Blackrock, Places.Prison, 29, GameItems.AssaultRifle, Kills: 10, IsNight: true),
        new(NorthChapter.Blackrock, Places.Prison, 29, GameItems.AssaultRifle, Kills: 1, EnemyTemplates.Prisoner),
    ];

    public string Name => $"{Quest.Quest.AssetName}_{Boss?.Name ?? Weapon.AssetName}{(IsNight ? "_night" : "")}".ToLowerInvariant();

    /// <summary>
    /// In a boss fight the arena anchors come first; without a boss they are left out. Enemy
    /// anchors come next and animal anchors last, and a place with none of them makes First throw.
    /// </summary>
    private Vector3 Ground =>
        (Boss is null ? [] : Place.Anchors(AnchorKind.BossArena)).Concat(Place.Anchors(AnchorKind.Enemies))
            .Concat(Place.Anchors(AnchorKind.Animals)).First().Position;

    /// <summary>The dead rise only out of sight, so the player has to walk up to them.</summary>
    private Vector3 Outskirts => Island.ClearSpots(Ground, radius: 45, count: 80).Where(spot => Vector3.Distance(spot, Ground) > 33)
        .MinBy(spot => Vector3.Distance(spot, Place.Arrival.Position));

    public async Task<Outcome> Play(PlayedGame game)
    {
        await Prepare(game);
        await game.TeleportTo(Boss is null ? Outskirts : Ground);
        var boss = Boss is null ? null : EnemySteps.Summon(Boss, Ground + Vector3.Right * 7, level: Quest.Level).EnemyStats;

        var kills = 0;
        // In a boss fight only the boss's own object counts, so other dead nearby cannot win it.
        // The handler is taken off after the fight, for the ZombieManager instance is shared
        // between bouts.
        void Count(ZombieHitInfo kill) => kills += boss is null || kill.NetworkObject == boss.NetObject ? 1 : 0;
        ZombieManager.Instance.zombieDeathWithInfo += Count;
        // Taken after Prepare, so that the rounds handed out and any gold for levels stay out of
        // the result.
        var (start, rounds, gold) = (Time.Now, Weapon.OwnedRounds(RarityType.Common), game.Character.CurrencyBasic);
        var fighter = new Skirmisher(game);
        await fighter.Fight(Ground, () => kills >= Kills, patience: 120);
        ZombieManager.Instance.zombieDeathWithInfo -= Count;

        return new Outcome(
            IsWon: kills >= Kills && game.Player.IsAlive,
            Time.Now - start,
            fighter.LowestHealth,
            Kits - game.CountOf(GameItems.MedicineKit),
            rounds - Weapon.OwnedRounds(RarityType.Common),
            game.Character.CurrencyBasic - gold);
    }

    private async Task Prepare(PlayedGame game)
    {
        await game.Until(() => game.TopDown.CanMove && !game.Player.Health.IsImmortal, timeout: 60);
        await game.TeleportTo(Places.Camp.Arrival.Position);
        GameManager.Instance.WorldCycle.CurrentTime = IsNight ? 1 : 13;
        game.RaiseLevelTo(Level);
        // Poisoning is the one need that is eased by lowering it.
        foreach (var need in game.Player.PlayerNeedsController.PlayerNeeds)
            need.Change(need.StatType == PlayerStatType.Poisoning ? -1 : 1);

        // Tops up to two: with one kit left over, one is given.
        game.Give((GameItems.MedicineKit, Kits - game.CountOf(GameItems.MedicineKit)));
        game.Give((Weapon, 1 - game.CountOf(Weapon)));
        PlayerSaveController.GetFirstItemSaveDataById(Weapon.Id)!.Rank = Level >= LevelOfFirstRank ? 1 : 0;
        await game.TakeInHand(Weapon, amount: 0);
        if (Weapon.WeaponData.hasAmmo)
            Weapon.GiveRounds(RarityType.Common, Rounds);

        // The place of the last bout empties once the player has been away for a while.
        await game.Seconds(15);
        // Done last, so that nothing lost during the wait carries over into the fight.
        game.Player.Health.Heal();
    }

    public sealed record Outcome(bool IsWon, float Seconds, float LowestHealth, int KitsTaken, int RoundsFired, int Gold);
}
