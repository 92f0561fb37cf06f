/*
 * Plays a single run of chosen attacks against a room and fails if a report breaks one of the
 * limits in RoomReport.IsHarmless.
 */
namespace Verdane.Scenarios;

public class HostileScenarios
{
    /// <summary>The benchmark <c>hostile</c> tries everything; these are of different sorts.</summary>
    [Fact]
    public async Task NobodyFreezesEndsOrRobsAFriendsGame()
    {
        // The names are parted by commas alone, so each piece but the last has to end with one.
        const string Some = "SharedWaypoint anew,Zombie naming the next,ItemContainer by visits,ExplodableObject.GetHitExplodeable on the room's,"
            + "Coming and going,PlayerCustomProperties rewritten on their own,EnemyRoster on the room's naming the island,"
            + "Everything given up,Health beyond measure,EnemyPositionSynchronization on the room's moved,"
            + "TopDownInteriorSynchronizer on the room's moved";
        var setup = new GameSetup { PlaySeconds = 3, Attacks = Some, HasManyHomes = true };
        var reports = new List<RoomReport>();
        await HostileRun.Play(setup, reports.Add);
        // Joining calls ToString on the reports, so a failure tells the figures and losses.
        Assert.True(reports.TrueForAll(static report => report.IsHarmless), string.Join('\n', reports));
    }
}
