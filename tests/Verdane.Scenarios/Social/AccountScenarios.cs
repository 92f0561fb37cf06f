/*
 * Plays a guest account on a PC build and again on a phone build, each time in two sessions of one
 * Scenario. The first session uses the profile page and sends friend requests that must be
 * refused; the second checks that the name and the sign-in type were kept. The name passes between
 * the sessions by Tell and Hear. The steps within UseTheProfile depend on their order, since each
 * starts from the window that the last one left.
 */
namespace Verdane.Scenarios;

public class AccountScenarios
{
    [Theory]
    [InlineData(BuildKind.Pc, "en-GB", 1280)]
    [InlineData(BuildKind.Phone, "es-ES", 1600)]
    public async Task AGuestIsNamedSignsOutAndKeepsEverything(BuildKind build, string language, int width)
    {
        using var scenario = new Scenario(new GameSetup { Build = build, LanguageTag = language, Width = width });
        await scenario.Play(async game =>
        {
            await game.ReachMenu();
            Assert.Matches(@"^Player\d{1,4}$", CloudDatabase.Instance.UserName);
            Assert.Equal(2, Preferences.GetInt("signInType"));
            await UseTheProfile(game);
            await AskForFriends(game);
            // Read after the profile steps, so that the second session is held to the name as it
            // stood at the end, not to the one found at first start.
            game.Tell("name", CloudDatabase.Instance.UserName);
        });
        await scenario.Play(async game =>
        {
            await game.ReachMenu();
            Assert.Equal((await game.Hear("name"), SignInType.Guest), (CloudDatabase.Instance.UserName, GamePrefs.LastSignInType));
        });
    }

    private static async Task UseTheProfile(PlayedGame game)
    {
        await game.Click("Profile");
        await game.Click("Profile_RandomName");
        Assert.Matches(@"^guest\d{1,7}$", PlayerSaveController.Nickname);
        await game.CheckScreen("profile");

        await game.Click("Terms_Details");
        await game.UntilSaid("Privacy_Relay");
        await game.CheckScreen("privacy");
        await game.Press(Key.Escape);

        await game.Click("Profile_Link");
        await game.CheckScreen("profile-link");
        // No way of linking may be live here; an empty list of buttons passes as well.
        Assert.DoesNotContain(Stage.Find<AccountLinkingWindowController>()!.linkButtons, entry => entry.LinkButton.IsLive);
        await game.Click("Popup_Ok");

        // Both errors are announced before the clicks that bring them about, and are spelled here
        // as expected from the game's log.
        game.ExpectError("Account deletetion is not implemented");
        game.ExpectError("DeleteAccount faild");
        await game.Click("Profile_Delete");
        await game.Click("Popup_Accept");
        await game.UntilSaid("Account_CannotDelete");
        await game.Press(Key.Escape);

        // Cancelling comes first and must leave the guest signed in; only accepting may set the
        // type to None.
        await game.Click("Profile_SignOut");
        await game.CheckScreen("profile-sign-out");
        await game.Click("Popup_Cancel");
        Assert.Equal(SignInType.Guest, GamePrefs.LastSignInType);
        await game.Click("Profile_SignOut");
        await game.Click("Popup_Accept");
        Assert.Equal(SignInType.None, GamePrefs.LastSignInType);
        await game.CheckScreen("sign-in");
        await game.Click("SignIn_Guest");
        await game.Click("Profile");
        await game.CheckScreen("profile-signed-in-again");
        await game.Click("Profile_Link");
        await game.Click("Popup_Ok");
        await game.Press(Key.Escape);
    }

    private static async Task AskForFriends(PlayedGame game)
    {
        await game.Click("Friends_Title");
        await game.CheckScreen("friends");
        // Pairs each name with the refusal it must get: nothing typed, the player's own nickname,
        // and a name nobody has. The nickname is read at run time because the profile step drew it
        // at random.
        await game.Click("Friends_Add");
        (string Name, string Refusal)[] requests =
            [("", "Friends_EmptyNickname"), (PlayerSaveController.Nickname, "Friends_AddingYourself"), ("Riley", "Friends_userNotExist")];
        foreach (var (name, refusal) in requests)
        {
            await game.TypeInto("Friends_Nickname", name);

            // The on-screen keyboard has sent it already.
            if (!game.IsTouch)
                await game.Click("Friends_Send");
            await game.UntilSaid(refusal);
            await game.CheckScreen("friends-refused");
            await game.Click("Friends_Ok");
        }
    }
}
