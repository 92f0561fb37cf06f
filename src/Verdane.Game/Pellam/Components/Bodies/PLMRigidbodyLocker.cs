namespace Verdane.Game.Pellam;

/// <summary>Holds parts of an object's local pose where they were at first.</summary>
public class PLMRigidbodyLocker : Component
{
    private Vector3 position;
    private Vector3 euler;

    public LockOptions Locks { get; set; }

    public void Lock()
    {
        if ((Locks & (LockOptions.PosX | LockOptions.PosY | LockOptions.PosZ)) != 0)
            Transform.LocalPosition = Locked(Transform.LocalPosition, position, LockOptions.PosX);
        if ((Locks & (LockOptions.RotX | LockOptions.RotY | LockOptions.RotZ)) != 0)
            Transform.LocalEuler = Locked(Transform.LocalEuler, euler, LockOptions.RotX);
    }

    protected override void OnStart() => (position, euler) = (Transform.LocalPosition, Transform.LocalEuler);

    protected override void OnFrame() => Lock();

    protected override void OnLateFrame() => Lock();

    /// <summary>The options for Y and Z follow the one for X.</summary>
    private Vector3 Locked(Vector3 current, Vector3 first, LockOptions x) => new(
        Locks.HasFlag(x) ? first.X : current.X,
        Locks.HasFlag((LockOptions)((int)x << 1)) ? first.Y : current.Y,
        Locks.HasFlag((LockOptions)((int)x << 2)) ? first.Z : current.Z);
}
