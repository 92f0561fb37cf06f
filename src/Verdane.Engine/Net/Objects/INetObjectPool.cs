namespace Verdane.Engine.Net;

/// <summary>Where a runner gets the copies it spawns, and returns them.</summary>
public interface INetObjectPool
{
    /// <summary>Gives an active copy of the template, standing at the pose.</summary>
    NetObject AcquireInstance(Template template, Pose pose);

    /// <summary>Takes back a despawned object. A scene object never came from the pool, and should only be deactivated.</summary>
    void ReleaseInstance(NetObject netObject, bool isSceneObject);
}
