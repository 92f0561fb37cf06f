namespace Verdane.Game.Pellam;

/// <summary>Weighs a body otherwise than its colliders would.</summary>
public class PLMRigidBodyOverrides : Component
{
    public void ApplyOverrides()
    {
    }
}
