/*
 * Tests the driver itself with bare games: with no build set, nothing is booted and just the
 * script runs. They show that logged errors and early quitting reach the caller as exceptions,
 * that games can exchange messages, and that their folders outlast a single play.
 */
namespace Verdane.Scenarios;

public class DriverScenarios
{
    private static readonly GameSetup Bare = new() { Build = null };

    [Fact]
    public async Task ALoggedErrorOrAGameThatQuitsFailsTheScenario()
    {
        var failure = await Record.ExceptionAsync(() => Scenario.Run(Bare, async game =>
        {
            Log.Error("Something broke");
            await game.Seconds(1);
        }));
        Assert.Contains("Something broke", failure?.Message);

        failure = await Record.ExceptionAsync(() => Scenario.Run(Bare, async game =>
        {
            App.Quit();
            await game.Seconds(1);
        }));
        Assert.Contains("quit in the middle", failure?.Message);
    }

    [Fact]
    public Task AGameThatIsHeldUpCostsTheOthersNoPatience() => Scenario.Run(
        Bare,
        async game =>
        {
            await game.Hear("ready");
            // Blocks this game's whole process for two seconds, twice what the other is willing to
            // wait, yet the other must not time out.
            Thread.Sleep(TimeSpan.FromSeconds(2));
            game.Tell("done");
        },
        async game =>
        {
            game.Tell("ready");
            await game.Until(() => game.HasHeard("done"), timeout: 1);
        });

    [Fact]
    public async Task GamesMeetAndKeepTheirOwnFolders()
    {
        // Both plays use one scenario, so the first player finds the preference saved earlier.
        using var scenario = new Scenario(Bare);
        await scenario.Play(
            async game => Preferences.SetString("heard", await game.Hear("greeting")),
            async game =>
            {
                await game.Seconds(0.2f);
                game.Tell("greeting", "hello");
            });
        await scenario.Play(async game =>
        {
            await game.Frames();
            Assert.Equal("hello", Preferences.GetString("heard"));
        });
    }
}
