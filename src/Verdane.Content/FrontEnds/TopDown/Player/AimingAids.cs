/*
 * Holds the flat marks and the laser's dot used for aiming, each built once as a shared model.
 * Their shapes are drawn in white, mostly from Arc, and Show puts one on an object in the colour
 * wanted.
 */
namespace Verdane.Content.FrontEnds.TopDown;

/// <summary>The glowing marks on the ground that help with aiming.</summary>
internal static class AimingAids
{
    private static readonly Material Glowing = new() { Name = "AimingAid", Blend = BlendMode.Alpha, IsLit = false, IsDoubleSided = true };

    public static readonly Color Laser = Color.Hex(0xFF3B2F);

    public static readonly Model TargetRing = new("Target ring", m =>
    {
        // Each arc covers 60 of its 90 degrees, which leaves four gaps of 30 degrees.
        m.Group(() => Arc(m, 0.62f, 0.8f, 15, 75)).Around(4);
        m.Face(Color.White, new(0, 0, 0.6f), new(-0.17f, 0, 1), new(0.17f, 0, 1)).Around(4);
        m.All.At(0, 0.3f, 0);
    }, Glowing);

    public static readonly Model LandingCircle = new("Landing circle", m =>
    {
        Arc(m, 1.15f, 1.25f, 0, 360);
        Arc(m, 0, 0.14f, 0, 360);
    }, Glowing);

    public static readonly Model HeadingArrow = new("Heading arrow", m =>
    {
        // Leaves 48 degrees open, 24 on either side of straight ahead, where the arrowhead sits.
        Arc(m, 0.52f, 0.56f, 24, 336);
        m.Face(Color.White, new(0, 0, 0.8f), new(0.17f, 0, 0.53f), new(0, 0, 0.6f)).MirrorX();
        m.All.At(0, 0.08f, 0);
    }, Glowing);

    public static readonly Model LaserDot = new("Laser dot", m => m.Ball(0.06f, Color.White), Glowing);

    /// <summary>
    /// The colour goes into the visual's tint, so one white model can serve several colours.
    /// </summary>
    public static MeshVisual Show(SceneObject holder, Model model, Color color) =>
        holder.Add(new MeshVisual(model.Mesh, model.Material) { Tint = color, CastsShadows = false });

    private static void Arc(MeshBuilder m, float inner, float outer, int fromDegrees, int toDegrees)
    {
        const int StepDegrees = 12;
        // Each step adds a flat quad of two triangles. The span should be a multiple of 12, as the
        // last step is not shortened: 0 to 50 would end at 60.
        for (var degrees = fromDegrees; degrees < toDegrees; degrees += StepDegrees)
        {
            var (from, to) = (Quaternion.FromYaw(degrees) * Vector3.Forward, Quaternion.FromYaw(degrees + StepDegrees) * Vector3.Forward);
            m.Triangle(from * inner, from * outer, to * outer, Color.White);
            m.Triangle(from * inner, to * outer, to * inner, Color.White);
        }
    }
}
