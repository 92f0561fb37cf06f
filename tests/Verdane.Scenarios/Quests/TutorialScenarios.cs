/*
 * Plays a new player's first two sessions, once as a PC build and once as a phone, each with its
 * own language and screen size. Both Play calls run on one Scenario in order: the first goes
 * through the lessons with TutorialWalk and then pages through the guide. The second starts up
 * again and must find the login reward waiting, which shows that it appears after the tutorial and
 * not during it.
 */
namespace Verdane.Scenarios;

public class TutorialScenarios
{
    [Theory]
    [InlineData(BuildKind.Pc, "es-ES", 960, 540)]
    [InlineData(BuildKind.Phone, "en-GB", 1600, 740)]
    public async Task LessonsLeadFromTheShoreToAPistolAndTheFirstGiftWaitsInTheMenu(
        BuildKind build, string language, int width, int height)
    {
        using var scenario = new Scenario(new GameSetup
        {
            Build = build, LanguageTag = language, Width = width, Height = height, HasTutorial = true, HasRelay = false,
        });
        await scenario.Play(async game =>
        {
            await game.PlaySolo();

            // One of the two newcomers has mislaid what the second quest is about.
            if (game.Setup.Build == BuildKind.Phone)
                Assert.True(BackpackController.Instance.RemoveItem(GameItems.Canteen));
            await new TutorialWalk(game).Play();
            await game.HearOut();

            await game.Click("OpenMenu");
            await game.Click("Guide_Tab");
            await game.Seconds(0.5f);
            await game.CheckScreen("guide");
            await game.Click("Guide_Play");
            await game.Click("Guide_Next");
            await game.Press(Key.Enter);
        });
        await scenario.Play(async game =>
        {
            await game.Until(() => Launch.PassStartUp() && game.Shows(LocalizationController.Text("Login_Claim")), timeout: 120);
            await game.CheckScreen("login-reward");
            // Counted before the claim, so the check holds whatever the lessons left in the
            // backpack: 2 bandages before must be 5 after.
            var bandages = BackpackController.Instance.GetAmountOfItem(GameItems.Bandage.Id);
            await game.Click("Login_Claim");
            await game.Reach("Login_Close");
            await game.Press(Key.Enter);
            Assert.Equal(bandages + 3, BackpackController.Instance.GetAmountOfItem(GameItems.Bandage.Id));
            Assert.False(Stage.Find<DailyRewardController>()!.ShouldActivateNewReward());
        });
    }
}
