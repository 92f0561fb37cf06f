namespace Verdane.Scenarios;

public class HostileScenarios
{
    /// <summary>The benchmark <c>hostile</c> tries everything; these are of each sort.</summary>
    [Fact]
    public async Task NobodyFreezesEndsOrRobsAFriendsGame()
    {
        const string Some = "SharedWaypoint anew,Zombie naming the next,ItemContainer by visits,ExplodableObject.GetHitExplodeable on the room's";
        var setup = new GameSetup { PlaySeconds = 3, Attacks = Some, HasManyHomes = true };
        var reports = new List<RoomReport>();
        await HostileRun.Play(setup, reports.Add);
        Assert.True(reports.TrueForAll(static report => report.IsHarmless), string.Join('\n', reports));
    }
}
