namespace Verdane.Game.UI;

/// <summary>The base of the placers. Placing at an object is placing at its pose, unless a placer follows objects.</summary>
public abstract class GUIPositionController : Component, IGUIPositionController
{
    public event Action<bool>? OnStateChangeRequest;

    public abstract void Place(Vector3 targetPosition, Quaternion? rotation = null);

    public virtual void Place(Transform? targetPosition)
    {
        if (targetPosition is not null)
            Place(targetPosition.Position, targetPosition.Rotation);
    }

    protected void RequestState(bool isShown) => OnStateChangeRequest?.Invoke(isShown);
}
