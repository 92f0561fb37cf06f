namespace Verdane.Game.Items;

/// <summary>Pushes the magazine out of the gun a moment into the reload, if there is one in it.</summary>
public sealed class AnimatedMagRelease : Component, IReleseable
{
    [Wired] internal Template magPrefab;

    /// <summary>The magazine that is part of the gun's model.</summary>
    [Wired] internal SceneObject dummyMagObject;

    internal float timeToRelease = 0.25f;

    public void PullOut() => StartRoutine(Release());

    public void Insert() => dummyMagObject.SetActive(true);

    protected override void OnDisable() => StopRoutines();

    private IEnumerator<Wait> Release()
    {
        yield return Wait.Seconds(timeToRelease);
        if (!dummyMagObject.IsActive)
            yield break;

        dummyMagObject.SetActive(false);
        var well = dummyMagObject.Transform;
        var magazine = PrefabPoolController.Instance.InstantiateFromPool(magPrefab, well.Position, well.Rotation);
        magazine.Require<Body>().Push(-well.Up, PushKind.Impulse);
    }
}
