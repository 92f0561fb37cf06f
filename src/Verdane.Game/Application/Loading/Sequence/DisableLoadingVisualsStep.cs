/*
 * Remembers the camera's backdrop and layers during Initialize, so it has to be initialized before
 * the sequence blinds the camera, or it would restore the blinded values. Run covers the view with
 * the overlay and completes at once; the camera, HUD and master sound return 0.2 seconds later.
 */
namespace Verdane.Game.Application;

/// <summary>Ends the sequence, and a moment later gives the player the camera, the HUD and the sound back.</summary>
public sealed class DisableLoadingVisualsStep : MapInitializationStep
{
    private const float FinishLoadingDelay = 0.2f;

    private Camera camera = null!;
    private SceneObject sequenceFinishOverlay = null!;
    private Backdrop defaultBackdrop;
    private LayerMask defaultLayers;

    public override void Initialize()
    {
        var panel = Stage.Find<FinishLoadingPanelController>(includeInactive: true)!;
        camera = panel.Require<Camera>();
        sequenceFinishOverlay = panel.SequenceFinishOverlay;
        (defaultBackdrop, defaultLayers) = (camera.Backdrop, camera.Layers);
    }

    public override void Run()
    {
        sequenceFinishOverlay.SetActive(true);
        StartRoutine(FinishLoading());
    }

    private IEnumerator<Wait> FinishLoading()
    {
        // Handlers of Completed run inside this call, so the controller has reacted before the
        // wait begins.
        Complete();
        yield return Wait.Seconds(FinishLoadingDelay);
        (camera.Backdrop, camera.Layers) = (defaultBackdrop, defaultLayers);
        sequenceFinishOverlay.SetActive(false);
        HUDManager.Instance.SetVisible(true);
        MixerController.Instance.MuteSounds(MixerController.SoundType.Master, false);
    }
}
