/*
 * Instantiates the template anew on each acquire and destroys that instance on release, so none is
 * reused.
 */
namespace Verdane.Engine.Net;

/// <summary>The pool of a room that was given none.</summary>
internal sealed class UnpooledObjects : INetObjectPool
{
    public NetObject AcquireInstance(Template template, Pose pose) =>
        template.Instantiate(pose.Position, pose.Rotation).Require<NetObject>();

    public void ReleaseInstance(NetObject netObject, bool isSceneObject)
    {
        // For a scene object this is all: it stays, inactive.
        netObject.Object.SetActive(false);
        if (!isSceneObject)
            netObject.Object.Destroy();
    }
}
