namespace Verdane.Game.UI;

/// <summary>Shows that the game is loading, from when the policy is accepted until start-up fails.</summary>
public sealed class SplashScreenController : Component
{
    [Wired] internal TermsOfUsePanelController policyPanel;
    [Wired] internal SceneObject loadingCircle;
    [Wired] internal SceneObject LoadingPanel;

    public void OnAccepredPolicy() => ShowLoading(true);

    protected override void OnCreate()
    {
        policyPanel.OnAcceptPolicy.Add(OnAccepredPolicy);

        // Whoever came straight to a map finds a menu that nothing has started up.
        InitSequenceController.Current?.OnFailedInitSequence += _ => ShowLoading(false);
    }

    private void ShowLoading(bool isLoading)
    {
        loadingCircle.SetActive(isLoading);
        LoadingPanel.SetActive(isLoading);
    }
}
