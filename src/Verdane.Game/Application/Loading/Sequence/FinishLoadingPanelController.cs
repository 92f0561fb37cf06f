namespace Verdane.Game.Application;

/// <summary>On the main camera: the overlay that hides the world while the loading visuals are taken down.</summary>
public sealed class FinishLoadingPanelController : Component
{
    [Wired] internal SceneObject sequenceFinishOverlay;

    public SceneObject SequenceFinishOverlay => sequenceFinishOverlay;
}
