namespace Verdane.Engine.Physics;

/// <summary>How the values of two touching surfaces give one. Where the two disagree, the later rule in this list wins.</summary>
public enum SurfaceMix
{
    Average,
    Least,
    Product,
    Greatest,
}
