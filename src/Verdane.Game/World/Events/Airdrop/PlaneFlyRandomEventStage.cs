namespace Verdane.Game.World;

/// <summary>The plane passes over the event's place. Its object moves at ground height, and carries the model far above itself.</summary>
public sealed class PlaneFlyRandomEventStage : RandomEventStage
{
    [Wired] internal SceneObject planeObject;
    [Wired] internal SoundSource audioSource;
    internal float flyHeight = 170;
    internal float flyDistance = 1000;

    private Vector3 startPoint;
    private Vector3 endPoint;

    public override void Activate(PointWithIndexAndRotation point)
    {
        var halfWay = Rng.InCircle().Normalized.OnGround() * flyDistance / 2;
        startPoint = point.Point + halfWay;
        endPoint = point.Point - halfWay;
        planeObject.SetActive(true);
        audioSource.Transform.Position = point.Point + Vector3.Up * flyHeight;
        audioSource.Play();
    }

    public override void Process(float percentage)
    {
        // Each peer draws a course of its own. Where the pose is shared, the authority's is flown.
        if (Get<TransformInterpolatedSync>() is not { IsProxy: true })
            planeObject.Transform.Pose = new Pose(Vector3.Mix(startPoint, endPoint, percentage), Quaternion.Look(endPoint - startPoint));
    }

    public override void Deactivate() => planeObject.SetActive(false);
}
