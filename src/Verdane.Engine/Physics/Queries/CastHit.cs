namespace Verdane.Engine.Physics;

/// <summary>Where a cast met a collider. The distance is how far the ray or the shape had travelled.</summary>
public readonly record struct CastHit(Collider Collider, Vector3 Point, Vector3 Normal, float Distance)
{
    internal CastHit(Collider collider, in Impact impact) : this(collider, impact.Point, impact.Normal, impact.Distance)
    {
    }

    public Body? Body => Collider?.Body;
}
