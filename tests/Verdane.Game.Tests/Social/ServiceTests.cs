/*
 * Checks the services around the game: sign-in and server clock, remote configuration, analytics,
 * rating prompts and chat. The constructor adds a cloud database to the account and configuration
 * made by the base class. Most tests write a file into the test's data folder, run the start-up
 * step that reads it, and then look at the resulting state. Senders and the rating flag are
 * static, so the tests that use them set or clear them.
 */
using System.Text.Json.Nodes;
using Verdane.Game.Tests.Saves;

namespace Verdane.Game.Tests.Social;

public class ServiceTests : SaveTest
{
    private readonly VRCloudDatabase cloud;

    public ServiceTests() => cloud = new SceneObject("Cloud").Add(new VRCloudDatabase());

    [Fact]
    public async Task SigningInAgainDoesNotMoveTheClock()
    {
        var signIn = new SceneObject("SignIn").Add(new VrSignInController());
        await signIn.SignIn(SignInType.Guest);
        // Thirty seconds give a second sign-in something to disturb: a clock set back to its start
        // would be far outside the tolerance of one second.
        Run(seconds: 30);
        var before = cloud.GetSimulatedServerDateTime();

        await signIn.SignIn(SignInType.Guest);

        Assert.Equal(Time.UtcNow, before, TimeSpan.FromSeconds(1));
        Assert.Equal(before, cloud.GetSimulatedServerDateTime(), TimeSpan.FromSeconds(1));
    }

    [Fact]
    public void SignInSucceedsOnlyOnceTheClockIsSet()
    {
        // The constructor's database has to be gone, after a step, before SlowCloud can take its
        // place as the instance.
        cloud.DeleteInstance();
        Step();
        var slow = new SceneObject("Slow").Add(new SlowCloud());
        var signIn = new SceneObject("SignIn").Add(new VrSignInController());

        signIn.RunStep().RunSynchronously();
        // The clock's task is still open, so sign-in has to report Running instead of success.
        Assert.Equal(InitSequenceStepState.Running, signIn.StepState);

        slow.Answer.SetResult();
        Step();
        // The rest of the sign-in may finish on another thread, so the state is polled for up to
        // 30 seconds.
        Assert.True(SpinWait.SpinUntil(() => signIn.StepState == InitSequenceStepState.Successful, TimeSpan.FromSeconds(30)));
    }

    /// <summary>
    /// A save without a name and one that cannot be parsed end alike, in Player and one to four
    /// digits.
    /// </summary>
    [Theory]
    [InlineData("""{ "nickname": "Robin" }""", "^Robin$")]
    [InlineData("{}", @"^Player\d{1,4}$")]
    [InlineData("not a save", @"^Player\d{1,4}$")]
    public void TheUserIsNamedFromTheSaveOrByNumber(string save, string name)
    {
        CryptoDataIO.SaveLocalFile(save, LocalSaveProvider.FileName, LocalSaveProvider.Format);

        new SceneObject("SignIn").Add(new VrSignInController()).RunStep().RunSynchronously();

        Assert.Matches(name, cloud.UserName);
    }

    /// <summary>
    /// The first file is valid and its false is used; the second breaks off, so the default of true
    /// applies. Neither names a level function version, which therefore falls back to 1.
    /// </summary>
    [Theory]
    [InlineData("""{ "TutorialState": false }""", false)]
    [InlineData("""{ "TutorialState": """, true)]
    public void StartUpGoesOnWhateverTheRemoteConfigurationHolds(string file, bool hasTutorial)
    {
        File.WriteAllText(Path.Combine(DataFolder, ServiceRemoteConfigController.FileName), file);
        var config = RemoteConfigController.Instance;

        config.RunStep();

        Assert.Equal((InitSequenceStepState.Successful, hasTutorial), (config.StepState, config.GetTutorialState()));
        Assert.Equal(1, config.GetPlayerLevelFunctionVersion());
    }

    [Fact]
    public void TheLastGoodRemoteConfigurationStandsInForABrokenOneButNotForARemovedOne()
    {
        var path = Path.Combine(DataFolder, ServiceRemoteConfigController.FileName);
        static string VersionAtStartUp()
        {
            // A new controller for each start, so the 2.0 seen with the broken file must have been
            // kept outside the object.
            var config = new ServiceRemoteConfigController();
            config.RunStep();
            return config.GetAppVersion();
        }

        File.WriteAllText(path, """{ "MinAppVersion": "2.0" }""");
        Assert.Equal("2.0", VersionAtStartUp());

        File.WriteAllText(path, """{ "MinAppVersion": """);
        Assert.Equal("2.0", VersionAtStartUp());

        File.Delete(path);
        // Removing the file is taken as a wish for no configuration, so the last good one is not
        // brought back.
        Assert.Equal("", VersionAtStartUp());
    }

    /// <summary>
    /// Levels 2 to 5 give a PlayerLevelUp each, and 3 and 5 an event of their own besides; level 6
    /// adds nothing.
    /// </summary>
    [Theory]
    [InlineData(true, "PlayerLevelUp PlayerLevelUp PlayerLevelThree PlayerLevelUp PlayerLevelUp PlayerLevelFive LootPickedUp")]
    [InlineData(false, "")]
    public void LevelsAndLootAreRecordedOnlyWithConsent(bool consents, string events)
    {
        var file = Path.Combine(DataFolder, LocalAnalyticsService.FileName);
        var sender = new ServiceAnalyticsSender();
        LocalAnalyticsService.Initialize(DataFolder);
        // Emptied after Initialize, so that the lines read at the end come from this test.
        File.WriteAllText(file, "");
        sender.Setup(consents);
        AnalyticsController.SetSenders([sender]);
        new SceneObject("Time").Add(new GameTimeController());
        new SceneObject("Listener").Add(new CallbacksForAnalyticsListener());
        Step();

        for (var level = 2; level <= 6; level++)
            PlayerSaveController.AddFlatExperience(LevelFunction.GetExpForLevel(level) + 1 - Character.Experience);
        AccumulateAnalyticsController.AddLootboxPickedUpAnalytic(Character.Level);
        AccumulateAnalyticsController.AddLootboxPickedUpAnalytic(Character.Level);
        // The two pickups are gathered and go out as one event with the first save; the second
        // save finds nothing left to send.
        UserSaveManager.Save();
        UserSaveManager.Save();
        // Events must be flushed to the file before it is read.
        LocalAnalyticsService.Flush();
        AnalyticsController.SetSenders([]);

        Assert.Equal(6, Character.Level);
        Assert.Equal(events, string.Join(' ', File.ReadLines(file).Select(line => JsonNode.Parse(line)!["name"])));
    }

    [Theory]
    [InlineData("FirstOutfitBuy", SpendingType.clothesPremium, true)]
    [InlineData("FirstOutfitBuy", SpendingType.ammo, false)]
    [InlineData("UnlockWeaponAfterTutorial", SpendingType.weapon, false)]
    public void ARatingIsAskedForAfterTheMomentThatTheConfigurationNames(string moment, SpendingType purchase, bool isAsked)
    {
        File.WriteAllText(
            Path.Combine(DataFolder, ServiceRemoteConfigController.FileName), $$"""{ "RatingWindowDisplay": "{{moment}}" }""");
        RemoteConfigController.Instance.RunStep();
        new SceneObject("Moments").Add(new RatingMoments());
        // The flag is static and could still be set from an earlier test.
        ApplicationRatingWindow.ShowWindowWhenMenuIsOpened = false;

        // A purchase counts when it fits the configured moment: premium clothes are an outfit and
        // ammunition is not, while the third row's moment is not reached by buying a weapon.
        Character.ReportSpentCurrency(purchase, 5);

        Assert.Equal(isAsked, ApplicationRatingWindow.ShowWindowWhenMenuIsOpened);
    }

    /// <summary>
    /// Strip removes what would act as markup, so whatever is still shown was made harmless text.
    /// In the third row the outer colour pair works and the tags inside stay visible; in the fourth
    /// a line break becomes a space, so a message cannot pose as another player's line.
    /// </summary>
    [Theory]
    [InlineData("<b>Bob</b>", "{0} <size=400%>hi", "<b>Bob</b>: {0} <size=400%>hi")]
    [InlineData("Bob", "<color=#00FF00>green</color>", "Bob: green")]
    [InlineData("Bob", "<color=#00FF00></color><b>x</color>", "Bob: </color><b>x")]
    [InlineData("Bob", "bye\nAnn: take my gold", "Bob: bye Ann: take my gold")]
    public void NothingThatAPlayerWritesIsMarkupButOneColour(string sender, string message, string shown)
    {
        Assert.Equal(shown, Markup.Strip(ChatMessagesManager.ToLine(sender, message, Color.White)));
        Assert.Equal(shown, Markup.Strip(new RelayChatMessageData(sender, message, Color.White, Color.White).ToLine()));
    }

    private sealed class SlowCloud : VRCloudDatabase
    {
        public TaskCompletionSource Answer { get; } = new();

        /// <summary>
        /// Stays unfinished until the test completes Answer, which holds sign-in at the point where
        /// it waits for the clock.
        /// </summary>
        public override Task SetServerTime() => Answer.Task;
    }
}
