/*
 * Passes the player's choice of guest, Google or Apple to the current SignInController. On start,
 * the Google and Apple buttons are shown only if the settings list their provider; the guest
 * choice has no such check here.
 */
namespace Verdane.Game.Social;

/// <summary>A button for each sign-in provider that the build offers.</summary>
public sealed class SignInViewController : Component
{
    [Wired] internal SceneObject GoogleSignInButton;
    [Wired] internal SceneObject AppleSignInButton;

    public async void OnSignInByGuest() => await SignInController.Instance.SignIn(SignInType.Guest);

    public async void OnSignInByGoogle() => await SignInController.Instance.SignIn(SignInType.Google);

    public async void OnSignInByApple() => await SignInController.Instance.SignIn(SignInType.Apple);

    protected override void OnStart()
    {
        var offered = GlobalSettings.applicationSettings.SignInMethod;
        GoogleSignInButton.SetActive(offered.Contains(SignInType.Google));
        AppleSignInButton.SetActive(offered.Contains(SignInType.Apple));
    }
}
