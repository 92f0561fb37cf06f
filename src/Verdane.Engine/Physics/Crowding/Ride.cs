namespace Verdane.Engine.Physics;

/// <summary>
/// Takes along a body for which there was no room where it was put. It goes where one goes that it is stuck in, and comes out beside that
/// as soon as there is a free place.
/// </summary>
internal sealed class Ride(BodyMotion rider)
{
    private const int StepsBetweenTries = 8;
    private const float Gap = 0.005f;

    private static readonly Vector3[] WaysOut = [Vector3.Up, Vector3.Right, Vector3.Forward, Vector3.Left, Vector3.Back];

    private readonly int turn = PhysicsSystem.Current.Spots.NextTurn();
    private BodyMotion? host;
    private int tries;

    /// <summary>Moves the rider. True once it has come out.</summary>
    public bool Advance()
    {
        if (host is not { IsSimulated: true, Parts.AreSurplus: false, Body.Joints.Count: 0 })
            host = FindBlocker(ColliderRole.Simulated, Vector3.Zero, onlyLoose: true)?.Body!.Motion;
        if (host is null || rider.Body.Joints.Count > 0)
            return true;

        var (own, other) = (rider.Rigid!, host.Rigid!);
        own.Velocity = other.Velocity;
        var step = PhysicsSystem.Current.Bodies.StepCount + turn;
        if (step % StepsBetweenTries == 0 && TryLeave(WaysOut[step / StepsBetweenTries % WaysOut.Length]))
            return true;
        if (own.Position != other.Position)
            own.Position = other.Position;
        return false;
    }

    private bool TryLeave(Vector3 way)
    {
        var (bounds, around) = (rider.Parts.Bounds, host!.Parts.Bounds);
        var distance = Vector3.Dot(Vector3.Abs(way), bounds.HalfSize + around.HalfSize) + Gap;

        // Whoever finds no place close by looks further and further away.
        var to = around.Center + way * (distance * (1 + tries++ / WaysOut.Length * 0.1f));
        var shift = to - bounds.Center;
        if (FindBlocker(ColliderRole.Simulated, shift) is { } blocker)
        {
            // The way out of a heap is up.
            if (blocker.Body!.Motion.Rigid!.Position.Y > host.Rigid!.Position.Y && !IsWalledOff(around.Center, blocker.Shape!.Bounds.Center))
                host = blocker.Body.Motion;
            return false;
        }

        if (FindBlocker(ColliderRole.Fixed, shift) is not null || FindBlocker(ColliderRole.Carried, shift) is not null
            || IsWalledOff(around.Center, to))
        {
            return false;
        }

        rider.Rigid!.Position = rider.Body.Transform.Pose * rider.Center + shift;
        return true;
    }

    /// <summary>What the rider would be stuck in if it were that far from where it was last seen.</summary>
    private ColliderEntry? FindBlocker(ColliderRole role, Vector3 shift, bool onlyLoose = false)
    {
        foreach (var entry in rider.Parts.Entries)
        {
            if (entry is { Role: ColliderRole.Surplus, Shape: PlacedConvex shape }
                && PhysicsSystem.Current.Spots.FindBlocker(shape.Solid.At(shape.Solid.Center + shift), entry, role, onlyLoose) is { } blocker)
            {
                return blocker;
            }
        }

        return null;
    }

    /// <summary>Whether there is more than loose things between, such as a wall or a door.</summary>
    private static bool IsWalledOff(Vector3 from, Vector3 to)
    {
        if (!CastPath.TryCreate(from, to - from, Vector3.Distance(from, to), out var path))
            return true;
        using var between = ListLease<CastHit>.Take();
        var caster = new Caster(path, null, between.List);
        foreach (var role in (ReadOnlySpan<ColliderRole>)[ColliderRole.Fixed, ColliderRole.Carried, ColliderRole.Simulated])
            PhysicsSystem.Current.Colliders[role].Follow(new Passage(path.Origin, path.Direction, Vector3.Zero), ~0, ref caster);
        return between.List.Exists(static hit => hit.Body is not { IsKinematic: false, Joints.Count: 0 });
    }
}
