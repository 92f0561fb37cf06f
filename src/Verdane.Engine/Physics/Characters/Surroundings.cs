using System.Runtime.InteropServices;

namespace Verdane.Engine.Physics;

/// <summary>The solid pieces that one move of a character could meet, gathered once and measured from where the move starts.</summary>
internal sealed class Surroundings
{
    private readonly List<(Convex Solid, Bounds Bounds, bool Yields)> obstacles = [];
    private readonly List<Convex> softPieces = [];

    /// <summary>How far the capsule must rise to get its feet out of the terrain, where it was put a little too low.</summary>
    public float Burial { get; private set; }

    public void Gather(CharacterCapsule character, in Convex capsule, Bounds area)
    {
        var physics = PhysicsSystem.Current;
        using var nearby = ListLease<ColliderEntry>.Take();
        using var pieces = ListLease<int>.Take();
        var layers = physics.Rules.MaskOf(character.Object.Layer);
        physics.Colliders.Refresh(layers | (1 << character.Object.Layer));
        foreach (var role in (ReadOnlySpan<ColliderRole>)[ColliderRole.Fixed, ColliderRole.Carried, ColliderRole.Simulated])
            physics.Colliders[role].Collect(area, layers, nearby.List);
        obstacles.Clear();
        softPieces.Clear();
        Burial = 0;
        foreach (var entry in nearby.List)
        {
            // What the character carries moves with it, and can never be in its way.
            if (!physics.Rules.Allows(character.Entry, entry) || entry.Collider.Object.IsInside(character.Object))
                continue;
            if (entry is { Role: ColliderRole.Simulated, Body.GivesWay: true })
                continue;

            if (entry.Shape is PlacedTerrain terrain)
                NoteBurial(terrain, capsule);
            entry.Shape!.CollectPieces(area, pieces.List);
            foreach (var index in pieces.List)
            {
                var piece = entry.Shape.Piece(index);
                piece = piece.At(piece.Center - capsule.Center);
                if (entry.Collider.IsSoft)
                    softPieces.Add(piece);
                else
                    obstacles.Add((piece, piece.Bounds, entry.Role == ColliderRole.Simulated));
            }

            pieces.List.Clear();
        }
    }

    public bool Sweep(in Convex capsule, Vector3 direction, float length, out Impact nearest)
    {
        var area = capsule.Bounds.Swept(direction * length).Grown(0.001f);
        var found = false;
        nearest = default;
        foreach (ref var obstacle in CollectionsMarshal.AsSpan(obstacles))
        {
            if (obstacle.Bounds.Overlaps(area) && ConvexPairs.Sweep(capsule, direction, length, obstacle.Solid, out var impact)
                && (!found || impact.Distance < length || impact.Normal.Y > nearest.Normal.Y))
            {
                (nearest, length, found) = (impact, impact.Distance, true);
            }
        }

        return found;
    }

    /// <summary>The deepest overlap with anything that will not get out of the way by itself.</summary>
    public Impact DeepestOverlap(in Convex capsule)
    {
        var area = capsule.Bounds;
        var deepest = default(Impact);
        foreach (ref var obstacle in CollectionsMarshal.AsSpan(obstacles))
        {
            if (!obstacle.Yields && obstacle.Bounds.Overlaps(area) && ConvexPairs.Separation(capsule, obstacle.Solid) is var overlap
                && overlap.Distance < deepest.Distance)
            {
                deepest = overlap;
            }
        }

        return deepest;
    }

    /// <summary>The level ways out of all the soft things that the capsule is in, added up. False unless it is heading into one.</summary>
    public bool PressesInto(in Convex capsule, Vector3 heading, out Vector3 wayOut)
    {
        var presses = false;
        wayOut = Vector3.Zero;
        foreach (ref var piece in CollectionsMarshal.AsSpan(softPieces))
        {
            if (ConvexPairs.Separation(capsule, piece) is { Distance: < 0 } overlap)
            {
                wayOut -= overlap.Normal.Flat * overlap.Distance;
                presses |= Vector3.Dot(overlap.Normal.Flat, heading) < 0;
            }
        }

        return presses;
    }

    /// <summary>The normal of the first surface straight below a point, or zero.</summary>
    public Vector3 NormalBelow(Vector3 point, float depth)
    {
        var normal = Vector3.Zero;
        foreach (ref var obstacle in CollectionsMarshal.AsSpan(obstacles))
        {
            if (ConvexRays.Cast(obstacle.Solid, point, Vector3.Down, depth, out var impact))
                (normal, depth) = (impact.Normal, impact.Distance);
        }

        return normal;
    }

    private void NoteBurial(PlacedTerrain terrain, in Convex capsule)
    {
        var ground = terrain.HeightAt(capsule.Center);
        var depth = ground - (capsule.Center.Y - capsule.A.Y);
        if (depth > 0 && depth < 2 * capsule.A.Y + capsule.Radius && terrain.Bounds.Contains(capsule.Center with { Y = ground }))
            Burial = MathF.Max(Burial, depth + capsule.Radius);
    }
}
