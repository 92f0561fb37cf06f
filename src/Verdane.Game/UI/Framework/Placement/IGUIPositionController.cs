namespace Verdane.Game.UI;

/// <summary>Decides where a screen goes that is not fixed to the display.</summary>
public interface IGUIPositionController
{
    /// <summary>Asks the screen's owner to show or hide it.</summary>
    event Action<bool>? OnStateChangeRequest;

    void Place(Vector3 targetPosition, Quaternion? rotation = null);

    void Place(Transform? targetPosition);
}
