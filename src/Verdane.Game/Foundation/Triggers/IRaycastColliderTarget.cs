namespace Verdane.Game.Foundation;

/// <summary>What a <see cref="RaycastColliderDetector"/> looks for.</summary>
public interface IRaycastColliderTarget
{
    void OnDetected();

    void OnDetectionLost();
}
