namespace Verdane.Game.UI;

/// <summary>Shows that the game is loading once the policy has been accepted.</summary>
public sealed class SplashScreenController : Component
{
    [Wired] internal TermsOfUsePanelController policyPanel;
    [Wired] internal SceneObject loadingCircle;
    [Wired] internal SceneObject LoadingPanel;

    public void OnAccepredPolicy()
    {
        loadingCircle.SetActive(true);
        LoadingPanel.SetActive(true);
    }

    protected override void OnCreate() => policyPanel.OnAcceptPolicy.Add(OnAccepredPolicy);
}
