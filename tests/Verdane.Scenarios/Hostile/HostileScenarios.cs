namespace Verdane.Scenarios;

public class HostileScenarios
{
    /// <summary>The benchmark <c>hostile</c> tries everything; these are of each sort.</summary>
    [Fact]
    public async Task NobodyFreezesEndsOrRobsAFriendsGame()
    {
        var setup = new GameSetup
        {
            PlaySeconds = 4, Attacks = "SharedWaypoint anew,Zombie naming the next,ItemContainer by visits,ExplodableObject.GetHitExplodeable on the room's",
        };
        var reports = new List<AttackReport>();
        await HostileRun.Play(setup, reports.Add);
        Assert.True(reports.TrueForAll(static report => report.IsHarmless), string.Join('\n', reports));
    }
}
