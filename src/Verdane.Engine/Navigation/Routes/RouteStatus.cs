namespace Verdane.Engine.Navigation;

public enum RouteStatus
{
    /// <summary>The route ends at the mesh point nearest to the destination.</summary>
    Complete,

    /// <summary>The destination is on another island; it ends as near as one can walk.</summary>
    Partial,

    /// <summary>The start or the destination is nowhere near the mesh.</summary>
    Invalid,
}
