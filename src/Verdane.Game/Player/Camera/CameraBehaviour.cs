namespace Verdane.Game.Player;

/// <summary>One way of driving the gameplay camera.</summary>
public abstract class CameraBehaviour : Component
{
    public abstract CamType Type { get; }

    /// <summary>The point in the world at which the player aims.</summary>
    public abstract Vector3 LookPoint { get; }

    public abstract Vector3 Forward { get; }

    public abstract void SetCam(Camera mainCamera, Transform? target);

    public abstract void ChangeTarget(Transform? target);

    public abstract void UpdateCam();

    /// <summary>Offsets the camera for this frame only.</summary>
    public virtual void AddEffectToCamera(Vector3? positionEffect, Vector3? rotationEffect) { }

    public virtual void RotateCamera(Vector3 angle) { }
}
