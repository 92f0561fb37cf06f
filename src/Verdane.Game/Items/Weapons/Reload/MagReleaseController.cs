namespace Verdane.Game.Items;

/// <summary>Lets the magazine fall from the gun at once, if there is one in it.</summary>
public sealed class MagReleaseController : Component, IReleseable
{
    [Wired] internal Template magPrefab;
    [Wired] internal Transform magReleasePoint;

    /// <summary>The magazine that is part of the gun's model.</summary>
    [Wired] internal SceneObject dummyMagObject;

    public void PullOut()
    {
        if (!dummyMagObject.IsActive)
            return;

        dummyMagObject.SetActive(false);
        PrefabPoolController.Instance.InstantiateFromPool(magPrefab, magReleasePoint.Position, magReleasePoint.Rotation);
    }

    public void Insert() => dummyMagObject.SetActive(true);
}
