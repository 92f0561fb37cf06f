using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>The place where the player's head is while there is no world for it: at the start, and between scenes.</summary>
public sealed class LoadingRigController : SceneSingleton<LoadingRigController>
{
    [Wired] internal SceneObject rigParent;
    [Wired] internal Transform head;
    [Wired] internal LoadingScreenController loadingScreenController;

    private Camera? coveredEyes;
    private Transform? coveredHead;

    public event Action? LoadingRigEnabled;
    public event Action? LoadingRigDisabled;

    public LoadingScreenController LoadingScreenController => loadingScreenController;

    protected override bool DontDestroySingletonOnLoad => true;

    public void EnableRig()
    {
        if (!rigParent.IsActive)
        {
            coveredEyes = Camera.Main;
            coveredEyes?.Enabled = false;
            rigParent.SetActive(true);
            WearHeadset();
        }

        LoadingRigEnabled?.Invoke();
    }

    public void DisableRig()
    {
        rigParent.SetActive(false);
        coveredEyes.OrNull()?.Enabled = true;
        if (PLMManager.Instance.Camera == head)
            PLMManager.Instance.Camera = coveredHead.OrNull();
        (coveredEyes, coveredHead) = (null, null);
        LoadingRigDisabled?.Invoke();
    }

    protected override void OnFrame()
    {
        if (rigParent.IsActive)
            WearHeadset();
    }

    /// <summary>A player who arrives meanwhile gets it afterwards.</summary>
    private void WearHeadset()
    {
        // A scene that is left while the screen shows must not wait for it to go.
        (coveredEyes, coveredHead) = (coveredEyes.OrNull(), coveredHead.OrNull());
        if (PLMManager.Instance.Camera == head)
            return;
        coveredHead = PLMManager.Instance.Camera;
        PLMManager.Instance.Camera = head;
    }
}
