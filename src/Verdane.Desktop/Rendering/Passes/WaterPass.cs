/*
 * Draws each water of a view as a blended surface whose shader gets the colours, the character and
 * a height map of the bed. BindBed keeps a single height texture and fills it again only when a
 * water lies over another bed than the last one mapped. Waters that share a bed are therefore
 * cheapest drawn one after another.
 */
using Silk.NET.OpenGL;

namespace Verdane.Desktop.Rendering;

/// <summary>Draws water. Its depth is read from the heights of its bed, so the picture behind it is not needed.</summary>
internal sealed class WaterPass(GraphicsDevice device)
{
    /// <summary>
    /// The bed level for water without a bed, so low that it counts as deep throughout.
    /// </summary>
    private const float Bottomless = -1000;

    private readonly GL gl = device.Gl;
    private readonly ShaderFamily shaders = new(device, "water");
    /// <summary>
    /// Held weakly, so that remembering the last bed does not keep a discarded terrain in memory.
    /// </summary>
    private readonly WeakReference<TerrainVisual?> mappedBed = new(null);
    private uint heightMap;

    public void Draw(CameraView view, ShaderVariant lighting)
    {
        foreach (var water in view.Draws.Waters)
        {
            var program = shaders.Use(lighting);
            var tint = ViewBlock.Rgb(water.Material.Color);
            program.Set("center", water.Transform.Position);
            program.Set("size", water.Size);
            program.Set("shallowColor", ViewBlock.Rgb(water.ShallowColor) * tint);
            program.Set("deepColor", ViewBlock.Rgb(water.DeepColor) * tint);
            // The floor keeps a clarity of 0 from dividing by zero and limits murkiness to 100.
            var murkiness = 1 / MathF.Max(water.Clarity, 0.01f);
            program.Set("waterCharacter", new Vector4(murkiness, water.Ripples, water.Foam, water.Material.Gloss));
            BindBed(program, water.Bed);
            device.Bind(NoiseMap.Texture, TextureUnits.Noise);
            device.SetBlend(BlendMode.Alpha);
            device.SetDepth(test: true, write: true);
            device.DrawCorners(4);
        }
    }

    private void BindBed(ShaderProgram program, TerrainVisual? bed)
    {
        if (!bed.Exists())
        {
            program.Set("bedLevel", Bottomless);
            device.Bind(Texture.White, TextureUnits.Picture);
            return;
        }

        device.Bind(heightMap, TextureUnits.Picture);
        if (!mappedBed.TryGetTarget(out var mapped) || mapped != bed)
        {
            mappedBed.SetTarget(bed);
            gl.DeleteTexture(heightMap);
            heightMap = GpuTexture.Create(gl, InternalFormat.R32f, bed.Columns, bed.Rows, TextureFilter.Smooth);
            gl.TexSubImage2D(GLEnum.Texture2D, 0, 0, 0, (uint)bed.Columns, (uint)bed.Rows, GLEnum.Red, GLEnum.Float, bed.Heights);
        }

        var origin = bed.Transform.Position;
        var scale = Vector2.One / (new Vector2(bed.Columns, bed.Rows) * bed.CellSize);
        // Half a cell is added so that height samples fall on texel centres. With 100 columns of
        // size 2 and the origin at 0, x = 0 maps to 0.005, the middle of the first texel, and x =
        // 198 to 0.995, the middle of the last.
        var offset = (new Vector2(bed.CellSize / 2) - new Vector2(origin.X, origin.Z)) * scale;
        program.Set("bedMapping", new Vector4(scale, offset.X, offset.Y));
        program.Set("bedLevel", origin.Y);
    }
}
