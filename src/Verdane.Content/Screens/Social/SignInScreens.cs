/*
 * Builds two windows, one to sign in again and one to link an account. Provider buttons are
 * created hidden and handed to a controller, which has to show those on offer, while the guest
 * button is visible from the start. Both methods return the object that carries the controller.
 */
namespace Verdane.Content.Screens;

/// <summary>The windows for signing in again and for linking an account. They show only the providers that the build offers.</summary>
internal static class SignInScreens
{
    public static SceneObject AddSignIn(SceneObject root)
    {
        var view = new SignInViewController();
        // Wrapped around a button that already has its sign-in handler, so the window closes after
        // that handler was added. Escape stands for the guest button and therefore signs in as a
        // guest.
        Button Closing(Button button) => button.OnClick(() => root.SetActive(false));

        root.Modal(ScreenOrders.LobbyWindow, Ui.Dialog(
            "SignIn_Title",
            Ui.Text("SignIn_Text"),
            Closing(Provider(SignInType.Google).OnClick(view.OnSignInByGoogle)).As(out var first),
            Closing(Provider(SignInType.Apple).OnClick(view.OnSignInByApple)).As(out var second),
            Closing(Ui.Primary("SignIn_Guest", Icons.Person).OnEscape().OnClick(view.OnSignInByGuest))));
        (view.GoogleSignInButton, view.AppleSignInButton) = (first.Object, second.Object);
        return root.Add(view).Object;
    }

    public static SceneObject AddLinking(SceneObject root, Action close)
    {
        SignInType[] providers = [SignInType.Google, SignInType.Apple];
        // ToList matters: the entries are read twice, for the layout and for the controller, and a
        // lazy query would create a second set of buttons that is never laid out.
        var buttons = providers.Select(type => new AccountLinkingWindowController.LinkButtonByType(Provider(type), type)).ToList();
        root.Modal(ScreenOrders.LobbyWindow, Ui.Dialog(
            "Profile_Link",
            Ui.Text("Profile_Link_Text"),
            Ui.Column([.. buttons.Select(entry => entry.LinkButton), Ui.Spinner().Hidden().As(out var busy)]),
            Ui.Actions(Ui.Primary("Popup_Ok").OnEscape(takesEnter: true).OnClick(close))));
        return root.Add(new AccountLinkingWindowController { linkButtons = buttons, linkingAccountInProgress = busy.Object }).Object;
    }

    /// <summary>
    /// The caption is the enum's own name, such as "Google", and isn't translated.
    /// </summary>
    private static Button Provider(SignInType type) => Ui.Button(Ui.Literal($"{type}"), Icons.Globe).Hidden();
}
