namespace Verdane.Engine.Navigation;

/// <summary>A standing cylinder that agents steer round and cannot enter. Routes ignore it, so switching it costs nothing.</summary>
public sealed class WalkObstacle : Component
{
    private readonly CrowdMember member = new() { IsObstacle = true };

    public float Radius { get; set; } = 0.35f;

    /// <summary>Stands in the way of those only who are <see cref="WalkAgent.IsCourteous"/>, as a person does whom others are after.</summary>
    public bool AsksCourtesy { get => member.AsksCourtesy; set => member.AsksCourtesy = value; }

    internal CrowdMember AsMember()
    {
        member.Spot = new MeshSpot(-1, Transform.Position);
        member.Target = member.Spot.InPlan;
        member.Radius = Radius;
        return member;
    }

    protected override void OnEnable() => WalkWorld.Current.Crowd.Obstacles.Add(this);

    protected override void OnDisable() => WalkWorld.Current.Crowd.Obstacles.Remove(this);
}
