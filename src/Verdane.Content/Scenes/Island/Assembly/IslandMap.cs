/*
 * The map is painted into a buffer that holds a colour and a height for each pixel, with row 0 in
 * the south. Land and water come first, then large props and roofs are drawn over them wherever
 * they are at least as high, and a last pass adds shadows and turns the rows round for the
 * texture. The heights are what ties the passes together. The result goes through the disk cache,
 * so painting runs only when the cache has no entry to give.
 */
namespace Verdane.Content.Scenes;

/// <summary>The island as seen from straight above, north up. It is painted from the plan, so it needs no window.</summary>
public static class IslandMap
{
    private const int Size = 1440;
    private const float MetresPerPixel = Ground.HalfSize * 2 / Size;

    private static readonly Vector3 ToSun = new Vector3(-0.5f, 0.75f, 0.45f).Normalized;
    private static readonly string Build = DiskCache.CodeVersion(typeof(IslandMap)) + DiskCache.CodeVersion(typeof(Texture));

    /// <summary>Covers <see cref="Island.Area"/>.</summary>
    public static Texture Picture { get; } = new(Size, Size, Load) { Name = "Island map" };

    /// <summary>The picture's pixels, from the cache. Only the first visit to the island has to paint them, on whichever thread asks.</summary>
    public static byte[] Load() => DiskCache.GetOrCreate("island-map", Build, () => Paint(Island.Plan));

    /// <summary>Where a position lies on the picture, from (0, 0) at the bottom left to (1, 1) at the top right.</summary>
    public static Vector2 Locate(Vector3 position) => (position.XZ - Island.Area.Min) / Island.Area.Size;

    private static byte[] Paint(IslandPlan plan)
    {
        var pixels = new (Color Color, float Height)[Size * Size];
        // Each row writes only its own stretch of the buffer, so the rows can run side by side
        // without a lock. The half puts the sample in the middle of its pixel.
        Parallel.For(0, Size, row =>
        {
            for (var column = 0; column < Size; column++)
                pixels[row * Size + column] = Land(plan.Ground, new Vector2(column + 0.5f, row + 0.5f) * MetresPerPixel + Island.Area.Min);
        });

        // Buildings are kept apart from the props, so their roofs are wrapped as props to be
        // stamped the same way. Stamping stays on one thread because triangles compete for the
        // same pixels. The size limit looks at the model's bounds, not at the prop's scale.
        var roofs = plan.Scenery.Buildings.Select(entry => new PlacedProp(entry.Building.Roof, entry.Pose));
        foreach (var prop in plan.Scenery.Props.Concat(roofs).Where(prop => prop.Model.Bounds.Size.Length() > 2.8f))
            Stamp(pixels, prop);

        var picture = new Texture(Size, Size);
        for (var i = 0; i < pixels.Length; i++)
        {
            // Looks two rows north and two columns west, roughly towards the sun: from row 10,
            // column 10 to row 12, column 8. A pixel is darkened if that one is more than 1.5
            // higher. The limit keeps the top rows inside the buffer.
            var towardsSun = pixels[Math.Min(i + 2 * Size - 2, pixels.Length - 1)];
            picture[i % Size, Size - 1 - i / Size] = pixels[i].Color.Tone(towardsSun.Height > pixels[i].Height + 1.5f ? 0.72f : 1);
        }

        return picture.Pixels;
    }

    private static (Color, float) Land(Ground ground, Vector2 spot)
    {
        var depth = ground.DepthAt(spot);
        if (depth <= 0)
            return (Lit(SoilAt(ground, spot), ground.NormalAt(spot)), ground.HeightAt(spot));

        // The colour moves towards navy with depth, halfway at 3, and a glassy tint shows only in
        // the shallowest 0.5. The height returned is the water's surface, not its bed, so props
        // are compared with what is seen from above.
        var water = Palette.Water.Mix(Palette.Navy.Tone(1.15f), depth / 6).Mix(Palette.Glass, Scalar.Smooth(0.5f, 0, depth));
        return (water, Landform.WaterLevelAt(spot));
    }

    /// <summary>Blends the four nearest points of the ground, whose grid would show on a map that is zoomed in.</summary>
    private static Color SoilAt(Ground ground, Vector2 spot)
    {
        // The share is how far the spot lies past the grid point to its south-west. At 3.25 cells
        // across, the eastern samples weigh 0.25 and the western ones 0.75.
        var cells = (spot - Island.Area.Min) / Ground.CellSize;
        var share = cells - new Vector2(MathF.Floor(cells.X), MathF.Floor(cells.Y));
        Color At(int right, int up) => ground.Colors[Ground.IndexNear(spot + (new Vector2(right, up) - share) * Ground.CellSize)];
        return Color.Mix(Color.Mix(At(0, 0), At(1, 0), share.X), Color.Mix(At(0, 1), At(1, 1), share.X), share.Y);
    }

    /// <summary>
    /// Ground turned away from the sun keeps a tone of 0.5, and ground that faces it squarely
    /// reaches 1.18.
    /// </summary>
    private static Color Lit(Color color, Vector3 normal) =>
        color.WithAlpha(1).Tone(0.5f + 0.68f * MathF.Max(Vector3.Dot(normal, ToSun), 0));

    private static void Stamp((Color Color, float Height)[] pixels, PlacedProp prop)
    {
        var mesh = prop.Model.Mesh;
        // Only X and Z are scaled to pixels. Y stays in world units, so that it can be compared
        // with the heights of the land.
        var toPixels = prop.ToWorld * Matrix4x4.CreateTranslation(-Island.Area.Min.OnGround())
            * Matrix4x4.CreateScale(1 / MetresPerPixel, 1, 1 / MetresPerPixel);
        for (var i = 0; i < mesh.Indices.Length; i += 3)
        {
            // The first corner's normal and colour stand for the whole triangle. Those that are
            // upright or face down are skipped, as they cannot be seen from above.
            var normal = prop.Pose.Rotation * mesh.Normals[mesh.Indices[i]];
            if (normal.Y <= 0.05f)
                continue;

            Vector3 Corner(int corner) => Vector3.Transform(mesh.Positions[mesh.Indices[i + corner]], toPixels);
            Fill(pixels, Corner(0), Corner(1), Corner(2), Lit(mesh.Colors[mesh.Indices[i]], normal));
        }
    }

    /// <summary>
    /// Paints every pixel in the triangle's bounding box that passes all three edge tests. The
    /// whole triangle counts as high as its highest corner, and on a tie the later one wins.
    /// </summary>
    private static void Fill((Color Color, float Height)[] pixels, Vector3 a, Vector3 b, Vector3 c, Color color)
    {
        var (min, max) = (Vector3.Min(a, Vector3.Min(b, c)), Vector3.Max(a, Vector3.Max(b, c)));
        for (var row = Scalar.Ceiling(min.Z); row <= max.Z; row++)
        {
            for (var column = Scalar.Ceiling(min.X); column <= max.X; column++)
            {
                // True on the right of an edge or exactly on it, so triangles that share an edge
                // leave no gap. All three hold only for corners that run clockwise from above:
                // with (0, 0), (0, 4) and (4, 0), the pixel (1, 1) is inside.
                bool IsRightOf(Vector3 from, Vector3 to) => (to.X - from.X) * (row - from.Z) <= (to.Z - from.Z) * (column - from.X);
                if (IsRightOf(a, b) && IsRightOf(b, c) && IsRightOf(c, a) && max.Y >= pixels[row * Size + column].Height)
                    pixels[row * Size + column] = (color, max.Y);
            }
        }
    }
}
