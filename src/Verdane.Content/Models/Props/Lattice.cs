namespace Verdane.Content.Models;

/// <summary>Open frameworks of masts, pylons and cranes.</summary>
internal static class Lattice
{
    /// <summary>A square, cross-braced tower that narrows from one half width to another.</summary>
    public static Piece Tower(MeshBuilder m, float foot, float top, float height, int storeys, Color color) => m.Group(() =>
    {
        Vector3 Leg(int storey, float side)
        {
            var reach = float.Lerp(foot, top, (float)storey / storeys);
            return new Vector3(reach * side, height * storey / storeys, reach);
        }

        m.Barrier(0.3f, 2, 0.3f).At(Leg(0, 1));
        m.Block(0.45f, 0.7f, 0.45f, Palette.Concrete).At(Leg(0, 1)).At(0, -0.5f, 0);
        for (var i = 0; i < storeys; i++)
        {
            m.Limb(Leg(i, 1), Leg(i + 1, 1), 0.09f, 0.09f, color, 4);
            m.Limb(Leg(i + 1, -1), Leg(i + 1, 1), 0.05f, 0.05f, color, 3);
            m.Limb(Leg(i, -1), Leg(i + 1, 1), 0.04f, 0.04f, color, 3).MirrorX();
        }
    }).Around(4);
}
