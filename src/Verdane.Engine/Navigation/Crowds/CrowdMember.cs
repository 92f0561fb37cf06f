namespace Verdane.Engine.Navigation;

/// <summary>An agent or an obstacle as the crowd sees it: a disc on the ground.</summary>
internal sealed class CrowdMember
{
    public MeshSpot Spot;
    public float Radius;
    public int Priority;
    public bool IsObstacle;
    public bool Avoids;

    /// <summary>On an obstacle, that only the courteous mind it.</summary>
    public bool AsksCourtesy;
    public bool IsCourteous;

    /// <summary>The velocity its route asks for, and how much of that route is left.</summary>
    public Vector2 Wish;
    public float DistanceLeft;

    /// <summary>The straight line to its destination.</summary>
    public Vector2 Bearing;

    /// <summary>The wish, bent round its neighbours.</summary>
    public Vector2 Desired;

    public Vector2 Velocity;

    /// <summary>Where this step takes it, before the mesh has had its say.</summary>
    public Vector2 Target;

    public Detour Detour => field ??= new Detour();

    public bool IsStanding => Wish == Vector2.Zero;

    public bool Minds(CrowdMember other) => !(IsObstacle && other.IsObstacle) && (IsCourteous || !other.AsksCourtesy);

    /// <summary>Whether the two walk the same way. That includes those who close in on one doorway from opposite sides.</summary>
    public bool GoesWith(CrowdMember other) =>
        !IsStanding && !other.IsStanding && (Vector2.Dot(Wish, other.Wish) > 0 || Vector2.Dot(Bearing, other.Bearing) > 0);
}
