namespace Verdane.Engine.Physics;

/// <summary>Says what the three vectors of a <see cref="Convex"/> mean.</summary>
internal enum ConvexKind
{
    /// <summary>A segment from minus A to A, thickened by the radius. A sphere is one with no length.</summary>
    Capsule,

    /// <summary>A, B and C lead from the centre to three faces.</summary>
    Box,

    /// <summary>A, B and C lead from the centre to the corners.</summary>
    Triangle,

    /// <summary>A, B and C are the axes that the hull's points are measured along.</summary>
    Hull,
}
