/*
 * Checks that places which a story opens or bars follow the right player's progress. In the first
 * scenario a friend with a finished story lets a guest into the prison yard, and the guest then
 * restarts alone, where their own story decides whether they may wake there. The second finishes
 * the gate's step during a speech and turns to another quest. StartAlone does the restart, by way
 * of the menu.
 */
using static Verdane.Scenarios.StorySteps;

namespace Verdane.Scenarios;

/// <summary>A guest walks through what a friend's story has opened, and leaves the game there.</summary>
public class BarredWayScenarios
{
    private static Vector3 Yard => Places.Prison.Anchor(AnchorKind.BossArena).Position;

    private static Vector3 ColdStore => Places.Town.Anchor(AnchorKind.Spare, "Cold store").Position;

    [Theory]
    [InlineData(BuildKind.Pc)]
    [InlineData(BuildKind.Vr)]
    public Task NobodyWakesBehindWhatTheirOwnStoryBars(BuildKind build) => Scenario.Run(
        new GameSetup { Build = build },
        async friend =>
        {
            await friend.ReachMenu();
            // Done before the two meet, so that the guest finds the gate open through the friend's
            // story.
            friend.Character.CompletedQuests.AddRange(Campaign.Scripts.Select(script => script.Quest.Id));
            await friend.MeetInRoom();
            // Keeps the friend in the room until the guest has reached the yard and tells so.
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

            // The counterpart: with the quest done in the guest's own story, the same position is
            // kept to within 2 units.
            guest.Character.CompletedQuests.Add(SouthChapter.ColdStore.Quest.Id);
            await StartAlone(guest, at: ColdStore);
            Assert.InRange(Vector3.Distance(guest.Position, ColdStore), 0, 2);
        });

    [Fact]
    public Task AGateOpensForWhoeverTurnsToAnErrandWhileSomebodySpeaks() => Scenario.Run(new GameSetup { HasRelay = false }, async game =>
    {
        var prison = NorthChapter.Blackrock;
        await game.SkipTo(prison.Quest.Id);
        game.CannotBeHurt();
        await game.HearOut();
        Story.UpdateStepProgress(Story.GetFirstActiveStep(), 1);
        await game.HearOut();
        var gate = Stage.Find<StoryGate>()!;

        var speech = prison.Quest.QuestSteps[0].StepCompletitionDialogue!;
        // Started directly, so that somebody is speaking at the moment the gate's step is
        // completed.
        NPCList.Current!.GetNpcData(speech.NPCName)!.Talker!.PlayToLocalPlayer(speech);
        await game.Until(() => NPCTalkController.IsAnyNPCTalking);
        Story.UpdateStepProgress(prison["Gate"], prison["Gate"].ProgressToComplete);
        await game.Frames(2);
        // The step is complete, yet the speech still holds the gate shut.
        Assert.False(gate.IsOpen);
        Assert.True(Story.TryToActivateQuest(GenericQuestsController.Instance.CurrentQuests[0].GenericQuest));
        await game.Until(() => gate.IsOpen, timeout: 2);
        Assert.NotEqual(prison.Quest, Story.ActiveQuest);
    });

    private static async Task StartAlone(PlayedGame game, Vector3? at = null)
    {
        await game.Press(Key.Escape);
        await game.Click("Menu_Leave");
        await game.Click("ConfirmLeave");
        await game.ReachMenu();
        // Written after leaving and before entering, so that the world is entered with it. Without
        // a given place the saved position stands.
        game.Character.PlayerPosition = at ?? game.Character.PlayerPosition;
        await game.PlaySolo();
    }
}
