namespace Verdane.Game.World;

/// <summary>Puts its object at a fixed pose when an event asks for it.</summary>
public sealed class MoveObjToPosition : Component
{
    internal Vector3 targetPos;
    internal Vector3 eulerRotation;

    public void RunActivity() => Transform.Pose = new Pose(targetPos, Quaternion.FromEuler(eulerRotation));
}
