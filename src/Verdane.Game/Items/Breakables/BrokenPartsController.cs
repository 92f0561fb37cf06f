/*
 * Throws the shards outward from a point when an item breaks, and on disable puts them back into
 * the local poses noted at creation, so that a pooled copy starts whole.
 */
namespace Verdane.Game.Items;

/// <summary>The shards of a broken item. They are put back together for the pool.</summary>
public sealed class BrokenPartsController : Component
{
    internal List<Body> partsRigidbodies = [];
    internal MinMax<float> speedRange;

    private List<Pose> originalPoses = [];

    public void FallApart(Vector3 origin)
    {
        foreach (var part in partsRigidbodies)
            part.Blast(Rng.Range(speedRange.Min, speedRange.Max), origin, radius: 0, kind: PushKind.VelocityChange);
    }

    protected override void OnCreate() =>
        originalPoses = partsRigidbodies.ConvertAll(part => part.Transform.LocalPose);

    protected override void OnDisable()
    {
        // Parts and poses are paired by index, so the list must keep its order after creation.
        foreach (var (part, pose) in partsRigidbodies.Zip(originalPoses))
        {
            part.Velocity = part.AngularVelocity = Vector3.Zero;
            part.Transform.LocalPose = pose;
        }
    }
}
