/*
 * Holds the long random plays to their notes, and checks that an island does not stay in memory
 * once it is left. The soaks write what they find under a topic for each peer, and AssertNoFaults
 * reads it when the play is over. The memory check needs no notes: it goes in and out five times
 * in one run and asks LeftScenes after each.
 */
namespace Verdane.Scenarios;

public class SoakScenarios
{
    [Theory]
    [InlineData(BuildKind.Pc)]
    [InlineData(BuildKind.Phone)]
    [InlineData(BuildKind.Vr)]
    public async Task RandomPlayBreaksNothingAndLeavesASaveThatLoads(BuildKind build)
    {
        using var scenario = new Scenario(new GameSetup { Build = build, PlaySeconds = 90, HasRelay = false });
        await scenario.Play(SoloSoak.Play);
        AssertNoFaults(scenario, peer: 0);
        // The second play follows in the same scenario, and passes if the menu is still reached
        // after all that the first one did.
        await scenario.Play(game => game.ReachMenu());
    }

    [Fact]
    public async Task PlayersOnBadLinesStillAgreeAfterTheMasterIsKilledAndComesBack()
    {
        // With 16 seconds there is one round of two halves of 8. Round 0 % 4 is 0, so whoever runs
        // the map is killed between them, unless that is the witness.
        using var scenario = new Scenario(new GameSetup { PlaySeconds = 16, HasBadLine = true });
        await scenario.Play(RoomSoak.Play, RoomSoak.Play, RoomSoak.Play);
        for (var peer = 0; peer < 3; peer++)
            AssertNoFaults(scenario, peer);
    }

    [Fact]
    public async Task NoPassageCostsASurvivorAnything()
    {
        using var scenario = new Scenario(new GameSetup { PlaySeconds = 200, HasBadLine = true });
        await scenario.Play(PassageSoak.Play);
        AssertNoFaults(scenario, peer: 0);
    }

    /// <summary>Each time the island is left by another road, and in the middle of something.</summary>
    [Theory]
    [InlineData(BuildKind.Pc)]
    [InlineData(BuildKind.Phone)]
    [InlineData(BuildKind.Vr)]
    public Task NothingKeepsTheIslandInMemoryOnceItIsLeft(BuildKind build) =>
        Scenario.Run(new GameSetup { Build = build, HasRelay = false }, async game =>
        {
            await game.ReachMenu();
            var left = new LeftScenes();
            for (var road = 0; road < 5; road++)
            {
                await game.Click("Lobby_PlaySolo");
                await game.Until(() => LobbyManager.Instance.IsConnectedToGame);
                // Road 0 does not wait for the island, and so leaves as soon as there is a
                // connection.
                if (road > 0)
                    await game.UntilOnIsland();
                switch (road)
                {
                    case 1:
                        await UseEverythingAndPutItAway(game);
                        break;
                    case 2:
                        await game.OpenTab(MenuViewType.Quests);
                        break;
                    case 3:
                        // The finger is still down and the window has not been closed when the
                        // session is left.
                        await game.FingerDown(Display.Size / 2);
                        UIWindowsController.Instance.ShowWindow(InteractableWindowType.Stash, default, default);
                        break;
                    case 4:
                        game.Player.Health.GiveDamage(new DamageInfo { damage = 9999 });
                        await game.Seconds(1);
                        break;
                }

                LobbyManager.Instance.LeaveSession();
                await game.Reach("Lobby_PlaySolo", timeout: 60);
                game.Logged.Take(LogLevel.Warning);
                // Asked after each road, so that a failure comes at the road that led to it.
                var held = left.TakeHeld();
                Assert.True(held.Count == 0, string.Join('\n', held));
            }
        });

    /// <summary>Items go back to pools, which outlive the island.</summary>
    private static async Task UseEverythingAndPutItAway(PlayedGame game)
    {
        // Trying out the catalogue takes a second and a half or more for each item, and nothing
        // may kill the player meanwhile.
        game.Player.Health.GiveImmortality(600);
        game.Give((GameItems.PistolAmmo, 120));
        foreach (var item in GameItems.Catalogue.items.Where(item => item.Type is ItemType.Weapon or ItemType.Usable && item.Prefab is not null))
        {
            await game.TakeInHand(item);
            await game.UseHeld(seconds: 1.5f);
            BackpackController.Instance.RemoveItem(item);
        }

        if (game.Setup.Build != BuildKind.Vr)
            return;

        // The other hand is at its cap by then.
        await game.TakeInHand(GameItems.WaterBottle);
        await game.UseHeld(seconds: 1.5f);
        await game.RightHand.PutDown();
    }

    private static void AssertNoFaults(Scenario scenario, int peer)
    {
        var faults = SoakNotes.Parse(scenario.Note(SoakNotes.Topic(peer))).Faults.Select(fault => fault.Text).ToList();
        Assert.True(faults.Count == 0, string.Join("\n\n", faults));
    }
}
