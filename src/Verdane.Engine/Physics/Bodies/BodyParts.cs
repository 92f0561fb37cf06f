using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Verdane.Engine.Physics;

/// <summary>The solid colliders of one body, and the centre of mass and inertia that follow from them.</summary>
internal sealed class BodyParts(Body body)
{
    // Squared radii of gyration. A joint cannot hold a load steady through a body that turns almost without resistance.
    private const float LeastGyration = 0.005f * 0.005f;
    private const float LeastJointedGyration = 0.05f * 0.05f;

    private readonly List<ColliderEntry> entries = [];
    private readonly List<(ColliderEntry Entry, Convex Solid)> built = [];

    public List<ColliderEntry> Entries => entries;

    /// <summary>What the solver has of them, in the body's space.</summary>
    public List<(ColliderEntry Entry, Convex Solid)> Solids => built;

    /// <summary>Whether there is no room for the body where it was put.</summary>
    public bool AreSurplus { get; private set; }

    /// <summary>Whether the solver's shapes no longer match the colliders.</summary>
    public bool AreStale { get; set; } = true;

    public Bounds Bounds
    {
        get
        {
            var all = Bounds.Empty;
            foreach (var entry in entries)
                all = all.Including(entry.Shape!.Bounds);
            return all;
        }
    }

    /// <summary>Half the thickness of the thinnest shape.</summary>
    public float LeastHalfSize { get; private set; }

    public ChosenWeight Chosen { get; set; } = new(null, null, Quaternion.Identity);

    public void Add(ColliderEntry entry)
    {
        entries.Add(entry);
        AreStale = true;
    }

    /// <summary>A body is solid as a whole or not at all: half of it would sink into the ground.</summary>
    public void MakeSurplus(bool areSurplus)
    {
        AreSurplus = areSurplus;
        foreach (var entry in entries)
            entry.Reconsider();

        // Before the solver's body follows, as there it would come near all the others.
        if (areSurplus && body.Motion.Rigid is { } rigid)
            PhysicsSystem.Current.Solver.RemoveShapes(rigid);
    }

    public void Remove(ColliderEntry entry) => AreStale |= entries.Remove(entry);

    /// <summary>Finds out whether an edit moved or resized a collider within the body, rather than along with it.</summary>
    public void Check(ColliderEntry entry)
    {
        foreach (var part in built)
        {
            if (part.Entry == entry && !part.Solid.Resembles(SolidOf(entry)))
                AreStale = true;
        }
    }

    /// <summary>In the body's space, unscaled.</summary>
    public (Vector3 Center, JSymmetricMatrix Inertia) Weigh()
    {
        var layout = default(MassLayout);
        foreach (var entry in entries)
        {
            if (entry.Shape is PlacedConvex)
                layout = layout.With(MassLayout.Of(SolidOf(entry)));
        }

        var center = Chosen.CenterOfMass ?? layout.Center;
        if (Chosen.Inertia is { } chosen)
        {
            var moments = JSymmetricMatrix.CreateScale(Vector3.Max(chosen, new Vector3(LeastGyration * body.Mass)));
            return (center, JSymmetricMatrix.Transform(moments, JMatrix.CreateFromQuaternion(Chosen.InertiaRotation)));
        }

        var perKilogram = layout.Volume > 0 ? layout.Inertia * (1 / layout.Volume) : JSymmetricMatrix.Identity * 0.1f;
        var padding = JSymmetricMatrix.Identity * (body.Joints.Count > 0 ? LeastJointedGyration : LeastGyration);
        return (center, (perKilogram + padding) * body.Mass);
    }

    public void BuildShapes(SolverWorld solver, RigidBody rigid, Vector3 center)
    {
        solver.RemoveShapes(rigid);
        built.Clear();
        LeastHalfSize = float.PositiveInfinity;
        foreach (var entry in entries)
        {
            if (entry.Role != ColliderRole.Simulated)
                continue;
            var solid = SolidOf(entry);
            var half = solid.Bounds.HalfSize;
            LeastHalfSize = MathF.Min(MathF.Min(LeastHalfSize, half.X), MathF.Min(half.Y, half.Z));
            built.Add((entry, solid));
            solver.AddShape(rigid, entry, solid.At(solid.Center - center));
        }

        AreStale = false;
    }

    private Convex SolidOf(ColliderEntry entry) => ((PlacedConvex)entry.Shape!).Solid.Within(body.Transform.Pose);
}
