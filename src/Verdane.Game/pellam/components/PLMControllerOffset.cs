namespace Verdane.Game.Pellam;

/// <summary>Sets a tracked hand off from where its controller is.</summary>
public class PLMControllerOffset : Component
{
    public void SetGrabPointOffsets(Vector3 position, Vector3 rotation)
    {
    }

    public void ResetGrabPointOffsets()
    {
    }
}
