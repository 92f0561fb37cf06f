namespace Verdane.Scenarios;

/// <summary>A guest walks through what a friend's story has opened, and leaves the game there.</summary>
public class BarredWayScenarios
{
    private static Vector3 Yard => Places.Prison.Anchor(AnchorKind.BossArena).Position;

    private static Vector3 ColdStore => Places.Town.Anchor(AnchorKind.Spare, "Cold store").Position;

    [Fact]
    public Task NobodyWakesBehindWhatTheirOwnStoryBars() => Scenario.Run(
        async friend =>
        {
            await friend.ReachMenu();
            friend.Character.CompletedQuests.AddRange(Campaign.Scripts.Select(script => script.Quest.Id));
            await friend.MeetInRoom();
            await friend.Hear("inside");
        },
        async guest =>
        {
            await guest.MeetInRoom();
            Assert.True(Stage.Find<StoryGate>()!.IsOpen);
            await guest.Toughen();
            await guest.TeleportTo(Yard);
            guest.Tell("inside");
            await StartAlone(guest);
            Assert.True(Vector3.Distance(guest.Position, Yard) > 30, $"Shut in at {guest.Position}");
            guest.Screenshot("woken-outside");

            await StartAlone(guest, at: ColdStore);
            Assert.True(Vector3.Distance(guest.Position, ColdStore) > 10, $"Shut in at {guest.Position}");

            guest.Character.CompletedQuests.Add(SouthChapter.ColdStore.Quest.Id);
            await StartAlone(guest, at: ColdStore);
            Assert.InRange(Vector3.Distance(guest.Position, ColdStore), 0, 2);
        });

    private static async Task StartAlone(PlayedGame game, Vector3? at = null)
    {
        await game.Press(Key.Escape);
        await game.Click("Menu_Leave");
        await game.Click("ConfirmLeave");
        await game.ReachMenu();
        game.Character.PlayerPosition = at ?? game.Character.PlayerPosition;
        await game.PlaySolo();
    }
}
