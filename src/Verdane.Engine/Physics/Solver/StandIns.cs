using Jitter2.Dynamics;

namespace Verdane.Engine.Physics;

/// <summary>Keeps the solver supplied with the scenery, terrain triangles and carried colliders that its bodies could touch.</summary>
internal sealed class StandIns(SolverWorld solver, ColliderIndex colliders)
{
    // What goes further in a step was not carried but put there.
    private const float FurthestShift = 1;

    private readonly Dictionary<(ColliderEntry Entry, int Piece), StandIn> lent = [];
    private readonly Roster<StandIn> following = new();
    private readonly Stack<StandIn> spare = new();
    private readonly List<ColliderEntry> arrivals = [];
    private readonly List<ColliderEntry> nearby = [];
    private readonly List<StandIn> formerClaims = [];
    private readonly List<int> pieces = [];

    public void FindNeighboursOf(ColliderEntry entry)
    {
        if (entry.StandIns.NeedsNeighbours)
            return;
        // Keeps an entry from being queued twice, until PrepareStep lowers it again.
        entry.StandIns.NeedsNeighbours = true;
        arrivals.Add(entry);
    }

    /// <summary>Notes that an unsimulated collider has moved or changed its size.</summary>
    public void Follow(ColliderEntry entry)
    {
        foreach (var standIn in entry.StandIns.Held)
        {
            standIn.HasMoved = true;
            following.Add(standIn);
        }

        // Other triangles may have come near, although the bounds are the same.
        if (entry.Shape is not PlacedConvex)
            FindNeighboursOf(entry);
    }

    public void Forget(ColliderEntry entry)
    {
        foreach (var standIn in entry.StandIns.Held)
        {
            if (entry.Role == ColliderRole.Simulated)
                Release(standIn);
            else
                Withdraw(standIn);
        }

        entry.StandIns.Held.Clear();
    }

    public void PrepareStep(float step)
    {
        // Backwards, because Carry takes bodies that have come to rest out of the roster.
        for (var index = following.Members.Length - 1; index >= 0; index--)
            Carry(following.Members[index], step);

        // The list grows as carried colliders alert the simulated ones around them.
        for (var index = 0; index < arrivals.Count; index++)
        {
            var entry = arrivals[index];
            // Lowered before the work, so that a simulated collider already dealt with can be
            // queued again by a later entry. Simulated ones alert nobody, so the queue runs out.
            entry.StandIns.NeedsNeighbours = false;
            if (entry is { Shape: not null, Role: ColliderRole.Simulated })
                ClaimSurroundings(entry);
            else if (entry is { Shape: not null, Role: not ColliderRole.Trigger })
                AlertSimulated(entry);
        }

        arrivals.Clear();
    }

    /// <summary>
    /// The pose is centred on the piece but turned like the whole collider. The entry must have a
    /// shape.
    /// </summary>
    private static (Pose Pose, Convex Solid) Locate(StandIn standIn)
    {
        var piece = standIn.Entry.Shape!.Piece(standIn.Piece);
        var pose = new Pose(piece.Center, standIn.Entry.Collider.Transform.Rotation.Normalized);
        return (pose, piece.Within(pose));
    }

    /// <summary>
    /// Only a simulated collider has layers taken away: a mask of 0111 with 0010 passed through
    /// leaves 0101.
    /// </summary>
    private static int LayersMetBy(ColliderEntry entry) =>
        PhysicsSystem.Current.Rules.MaskOf(entry.Layer) & ~(entry.Role == ColliderRole.Simulated ? entry.Body!.PassesThrough.Bits : 0);

    private void Carry(StandIn standIn, float step)
    {
        var rigid = standIn.Rigid!;
        if (!standIn.HasMoved)
        {
            // The first step without a move ends the velocity that the last carry gave, which
            // would otherwise drive the body on.
            rigid.Halt();
            standIn.Shift = Vector3.Zero;
            following.Remove(standIn);
            return;
        }

        standIn.HasMoved = false;
        var (pose, solid) = Locate(standIn);
        if (!solid.Resembles(((SolverShape)rigid.Shapes[0]).Solid))
        {
            solver.RemoveShapes(rigid);
            solver.AddShape(rigid, standIn.Entry, solid);
        }

        // Measured before the body is carried, since that may put it at the pose at once and leave
        // no difference. A shift of 0.5 is kept; one of 1 or more becomes zero.
        var shift = pose.Position - (Vector3)rigid.Position;
        standIn.Shift = shift.LengthSquared() < FurthestShift * FurthestShift ? shift : Vector3.Zero;
        rigid.Carry(pose, step);
    }

    private void AlertSimulated(ColliderEntry entry)
    {
        colliders[ColliderRole.Simulated].Collect(entry.LooseBounds, LayersMetBy(entry), nearby);
        foreach (var simulated in nearby)
            FindNeighboursOf(simulated);
        nearby.Clear();
    }

    private void ClaimSurroundings(ColliderEntry entry)
    {
        var claims = entry.StandIns.Held;
        formerClaims.AddRange(claims);
        claims.Clear();

        colliders[ColliderRole.Fixed].Collect(entry.LooseBounds, LayersMetBy(entry), nearby);
        colliders[ColliderRole.Carried].Collect(entry.LooseBounds, LayersMetBy(entry), nearby);
        foreach (var other in nearby)
        {
            other.Shape!.CollectPieces(entry.LooseBounds, pieces);
            foreach (var piece in pieces)
                claims.Add(Claim(other, piece));
            pieces.Clear();
        }

        // Only now, so that what is still needed keeps its contacts.
        foreach (var standIn in formerClaims)
            Release(standIn);
        formerClaims.Clear();
        nearby.Clear();
    }

    private StandIn Claim(ColliderEntry entry, int piece)
    {
        if (!lent.TryGetValue((entry, piece), out var standIn))
        {
            // A spare one has no claims left, so the count below starts from zero.
            standIn = spare.Count > 0 ? spare.Pop() : new StandIn();
            (standIn.Entry, standIn.Piece) = (entry, piece);
            var (pose, solid) = Locate(standIn);
            standIn.Rigid = solver.RentBody(entry.IsMobile ? MotionType.Kinematic : MotionType.Static, pose);
            solver.AddShape(standIn.Rigid, entry, solid);
            lent.Add((entry, piece), standIn);
            entry.StandIns.Held.Add(standIn);
        }

        standIn.Claims++;
        return standIn;
    }

    private void Release(StandIn standIn)
    {
        if (--standIn.Claims > 0)
            return;

        // Without a body it was withdrawn when its collider was forgotten, and had only to wait
        // for its last claimant before reuse.
        if (standIn.Rigid is not null)
        {
            // Must come before Withdraw, which clears the entry.
            standIn.Entry.StandIns.Held.Remove(standIn);
            Withdraw(standIn);
        }

        spare.Push(standIn);
    }

    private void Withdraw(StandIn standIn)
    {
        solver.Return(standIn.Rigid!);
        lent.Remove((standIn.Entry, standIn.Piece));
        following.Remove(standIn);
        (standIn.Rigid, standIn.Entry, standIn.Shift) = (null, null!, Vector3.Zero);
    }
}
