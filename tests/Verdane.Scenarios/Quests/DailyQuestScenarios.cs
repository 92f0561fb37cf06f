/*
 * Plays the daily quests in a running game: one scenario finishes them alone and claims a reward,
 * the other has two players check that their quest targets stand apart. Both go through
 * DealTargets first, which replaces the quest list and raises the level while the game is in the
 * menu, before the island is entered. The solo steps then find their objects on the stage and read
 * the progress back through IsDone.
 */
namespace Verdane.Scenarios;

public class DailyQuestScenarios
{
    private static DailyQuestsController Dailies => DailyQuestsController.Instance;

    [Fact]
    public Task ParcelsAndHordeTargetsAreFoundAndCount() => Scenario.Run(new GameSetup { HasRelay = false }, async game =>
    {
        await DealTargets(game);
        await game.PlaySolo();
        await game.Toughen();

        await FindParcels(game);
        await game.DrawPistol(rounds: 600);
        await DestroyTheDrum(game);
        await DefendTheGenerator(game);

        await game.Click("OpenDailyQuests");
        await game.Click("Hud_Claim");
        await game.CheckScreen("daily-played");
        // Each of the three steps above finishes one quest, and the single click on the claim
        // button takes the reward of one, hence 3 and 1.
        Assert.Equal((3, 1), (Dailies.CompletedQuestsCount, Dailies.NumberOfClaimedDailyQuests()));
    });

    [Fact]
    public Task FriendsTargetsStandApart() => Scenario.Run(MeetAmongTargets, MeetAmongTargets);

    private static async Task MeetAmongTargets(PlayedGame game)
    {
        await DealTargets(game);
        await game.MeetInRoom();
        // Without both an own and a foreign target on the stage the comparison below would prove
        // nothing.
        await game.Until(() => Targets().Exists(target => target.HasAuthority) && Targets().Exists(target => !target.HasAuthority));
        Assert.Equal(Targets().Count, Targets().DistinctBy(target => target.Transform.Position).Count());
        await game.Meet("compared");

        static List<MapEventWithEnemySpawner> Targets() => Stage.FindAll<MapEventWithEnemySpawner>();
    }

    private static async Task DealTargets(PlayedGame game)
    {
        await game.ReachMenu();
        // Keeps the quests that put something on the map, as the steps here play no others.
        Dailies.dailyQuests = DailyQuests.All.FindAll(quest => quest is FindItemsOnMapDailyQuest or DailyQuestWithObjectsSpawn);
        while (!PlayerSaveController.IsDailyQuestsAvailable())
            PlayerSaveController.AddFlatExperience(100);
    }

    /// <summary>
    /// Single throws when no active quest has this type, or when two have, so a quest that wasn't
    /// dealt fails the scenario instead of passing for unfinished.
    /// </summary>
    private static bool IsDone(DailyQuestType type) =>
        Dailies.ActiveQuests.Single(quest => quest.DailyQuest.DailyQuestType == type).IsCompleted;

    private static async Task FindParcels(PlayedGame game)
    {
        foreach (var parcel in Stage.FindAll<DailyQuestProgressUpdater>().FindAll(counter => counter.Get<PointerTarget>() is not null))
        {
            // Asked before each parcel, so the quest may only be completed by the last: with three
            // parcels it has to be open three times and done after the third.
            Assert.False(IsDone(DailyQuestType.FindItemsOnMap));
            await game.TeleportBeside(parcel.Transform.Position);
            await game.Until(() => game.SelectedTarget == parcel.Get<PointerTarget>(), timeout: 5);
            await game.Seconds(0.5f);
            game.Screenshot("daily-parcel");
            await game.Press(Key.F);
            await game.Until(() => !parcel.IsLive, timeout: 5);
        }

        Assert.True(IsDone(DailyQuestType.FindItemsOnMap));
    }

    private static async Task DestroyTheDrum(PlayedGame game)
    {
        var drum = Stage.Find<DestroyTargetWithHordeController>()!;
        await FireUntil(() => drum.health.Hp < drum.health.MaxHp * 0.6f);
        game.Screenshot("daily-drum");
        await FireUntil(() => IsDone(DailyQuestType.KillTargetWithHordeSpawn));

        // The horde comes from all sides, and then the player has to turn back to the drum.
        async Task FireUntil(Func<bool> isEnough)
        {
            // At most 30 turns of 8 seconds, thus about 240 seconds, before the assertion below
            // decides.
            for (var turn = 0; turn < 30 && !isEnough(); turn++)
            {
                await game.TeleportBeside(drum.Transform.Position, distance: 3);
                var end = Time.Now + 8;
                await game.Hold(Key.K, until: () => isEnough() || Time.Now > end);
            }

            Assert.True(isEnough());
        }
    }

    private static async Task DefendTheGenerator(PlayedGame game)
    {
        var generator = Stage.Find<ProtectTargetFromHordeController>()!;
        // With this much health the generator outlasts the horde for as long as the quest takes.
        generator.health.MaxHp = 1_000_000;
        // The player fires right beside the generator, and none of those shots may hurt it. A hit
        // without a sender passes.
        generator.health.OnReceiveDamage += hit => Assert.Null(hit.from?.Object.GetInParents<PlayerController>());
        await game.Interact(generator.GetInChildren<PointerTarget>()!);
        await game.Until(() => generator.health.Hp < generator.health.MaxHp, timeout: 60);
        game.Screenshot("daily-generator");
        await game.Hold(Key.K, until: () => IsDone(DailyQuestType.ProtectTarget), timeout: 120);
    }
}
