/*
 * Tests the mesh builder against figures worked out by hand, then the declared models for broken
 * geometry. Shapes pairs a builder call with the volume it should enclose, and the theory runs
 * once for each of its names. The other tests follow collision marks through transforms, measure a
 * pierced wall, and gather models by reflection.
 */
using System.Reflection;

namespace Verdane.Content.Tests;

public sealed class KitTests
{
    private static readonly Color Paint = Palette.Wood;
    /// <summary>
    /// The outline runs counter-clockwise, turns inwards at (1, 1) and has an area of 3.
    /// </summary>
    private static readonly (float, float)[] Ell = [(0, 0), (2, 0), (2, 1), (1, 1), (1, 2), (0, 2)];

    /// <summary>
    /// Round shapes get four sides, which makes the volumes exact: a square of radius 1 has an area
    /// of 2, so the cone of height 3 holds 2 * 3 / 3 = 2 and the pipe (8 - 2) * 1 = 6. The bevelled
    /// box loses about 0.005 along 24 units of edge, less the overlap at its corners.
    /// </summary>
    private static readonly Dictionary<string, (Func<MeshBuilder, Piece> Make, float Volume)> Shapes = new()
    {
        ["box"] = (m => m.Box(1, 2, 3, Paint), 6),
        ["bevelled box"] = (m => m.Box(1, 2, 3, Paint, 0.1f), 5.885f),
        ["concave outline"] = (m => m.Extrude(Ell, 1, Paint), 3),
        ["reversed, bevelled outline"] = (m => m.Prism([.. Ell.Reverse()], 1, Paint, 0.05f), 2.98f),
        ["cone"] = (m => m.Cone(1, 3, Paint, 4), 2),
        ["pipe"] = (m => m.Pipe(2, 1, 1, Paint, 4), 6),
        ["limb pointing down"] = (m => m.Limb(Vector3.UnitY, -Vector3.UnitY, 1, 1, Paint, 4), 4),
        ["tube along X"] = (m => m.Tube([(Vector3.Zero, 1), (Vector3.UnitX, 1), (Vector3.UnitX * 2, 1)], Paint, 4), 4),
        ["torus"] = (m => m.Torus(2, 1, Paint, 4, 4), 16),
        ["blob"] = (m => m.Blob(1, Paint, roughness: 0), 2.535f),
        ["mirrored"] = (m => m.Box(1, 1, 1, Paint).At(2, 0, 0).MirrorX(), 2),
    };

    public static TheoryData<string> ShapeNames => [.. Shapes.Keys];

    /// <summary>Away from the origin, a missing or reversed face changes the signed volume a lot.</summary>
    [Theory]
    [MemberData(nameof(ShapeNames))]
    public void ShapesAreClosedAndFaceOutwards(string name)
    {
        var corners = Shapes[name].Make(new MeshBuilder()).At(5, 7, 9).Corners;
        var volume = 0f;
        // Each triangle spans a signed tetrahedron with the origin. For a closed surface the parts
        // outside the shape cancel, wherever it stands.
        for (var i = 0; i < corners.Length; i += 3)
            volume += Vector3.Dot(corners[i].Position, Vector3.Cross(corners[i + 1].Position, corners[i + 2].Position)) / 6;
        Assert.Equal(Shapes[name].Volume, volume, 0.02f);
    }

    [Fact]
    public void MarksFollowTheirPieceThroughTurnsAndMirrors()
    {
        var m = new MeshBuilder();
        m.Block(1, 2, 4, Paint).Solid().Turn(y: 30).At(5, 0, 0).MirrorX();

        Assert.Equal([5, -5], m.Marks.Select(mark => MathF.Round(mark.Position.X)));
        // Mirroring turns a yaw of 30 into -30, read back as 330. The size must stay positive on
        // both sides.
        Assert.Equal([30, 330], m.Marks.Select(mark => MathF.Round(mark.Rotation.Euler.Y)));
        Assert.All(m.Marks, mark => Assert.Equal(new Vector3(1, 2, 4), Vector3.Round(mark.Size)));
    }

    [Fact]
    public void AHoleGoesThroughTheWholeWallAndNoFurther()
    {
        var wall = new MeshBuilder().Box(4, 3, 0.2f, Paint).Pierce(x: 1, bottom: -1, width: 1, height: 2).Corners;
        var area = 0f;
        for (var i = 0; i < wall.Length; i += 3)
        {
            var (a, b, c) = (wall[i].Position, wall[i + 1].Position, wall[i + 2].Position);
            // The Z part of the cross product is the area seen from the front, so the front and
            // back count in full and the edges not at all.
            area += MathF.Abs(Vector3.Cross(b - a, c - a).Z) / 2;
            var middle = (a + b + c) / 3;
            // The hole spans 0.5 to 1.5 across and -1 to 1 upwards. The limits are a little
            // tighter, because the faces lining the hole lie right on its border.
            Assert.False(MathF.Abs(middle.X - 1) < 0.49f && MathF.Abs(middle.Y) < 0.99f);
        }

        Assert.Equal(2 * (4 * 3 - 1 * 2), area, 0.001f);
    }

    [Fact]
    public void EveryDeclaredModelBuildsWithFiniteVertices()
    {
        // Only public static fields in Model's own namespace are found, and only of the kinds in
        // the switch. A new kind of holder needs a case here, or its models go unchecked. Open
        // generic types are skipped, since their fields cannot be read.
        var models = typeof(Model).Assembly.GetTypes()
            .Where(type => type.Namespace == typeof(Model).Namespace && !type.ContainsGenericParameters)
            .SelectMany(type => type.GetFields(BindingFlags.Public | BindingFlags.Static))
            .SelectMany(field => field.GetValue(null) switch
            {
                Model model => [model],
                Model[] variants => variants,
                HingedProp prop => [prop.Shut],
                Building building => [building.Shell, building.Roof],
                _ => [],
            });

        // The limit on the normals catches those that came out as zero, as from a triangle without
        // area.
        Assert.All(models, model => Assert.True(
            model.Mesh.Positions.Length > 0
                && model.Mesh.Positions.All(position => float.IsFinite(position.Length()))
                && model.Mesh.Normals.All(normal => ((Vector3)normal).Length() > 0.9f), model.Name));
    }
}
