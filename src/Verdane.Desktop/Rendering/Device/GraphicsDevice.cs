using Silk.NET.OpenGL;

namespace Verdane.Desktop.Rendering;

/// <summary>An OpenGL context with what all passes share: copies of meshes and textures, and the frame's counters.</summary>
/// <remarks>Whatever is made in the context goes with it, so only objects that are replaced during a run need disposing.</remarks>
internal sealed class GraphicsDevice
{
    private readonly uint emptyVertexArray;
    private RenderStats stats;
    private int? shadersAtRehearsal;

    public GraphicsDevice(GL gl)
    {
        Gl = gl;
        Name = gl.GetStringS(StringName.Renderer);
        IsSoftware = Name.Contains("llvmpipe") || Name.Contains("softpipe") || Name.Contains("Software");
        HasBaseInstance = gl.IsExtensionPresent("GL_ARB_base_instance");
        emptyVertexArray = gl.GenVertexArray();
        Textures = new DeviceCopies<Texture, GpuTexture>(texture => new GpuTexture(gl, texture));
        Meshes = new DeviceCopies<Mesh, GpuMesh>(_ => new GpuMesh(gl));
    }

    public GL Gl { get; }

    public string Name { get; }

    /// <summary>Whether the processor draws every pixel itself, which makes multisampling and wide filters too slow.</summary>
    public bool IsSoftware { get; }

    /// <summary>Whether a draw call can say which instance comes first, which saves describing the instances anew for each.</summary>
    public bool HasBaseInstance { get; }

    public ref RenderStats Stats => ref stats;

    /// <summary>Set for a picture that nobody sees, which is broken off once it has needed a new shader.</summary>
    public bool IsRehearsing
    {
        set => shadersAtRehearsal = value ? CompiledShaders : null;
    }

    public bool IsBrokenOff => CompiledShaders > shadersAtRehearsal;

    internal int CompiledShaders { get; set; }

    internal DeviceCopies<Texture, GpuTexture> Textures { get; }

    internal DeviceCopies<Mesh, GpuMesh> Meshes { get; }

    /// <summary>Binds a texture to a unit, sending it or its changes to the device first if need be.</summary>
    public void Bind(Texture texture, int unit = 0)
    {
        Gl.ActiveTexture(TextureUnit.Texture0 + unit);
        Textures[texture].Bind(texture);
    }

    public void Bind(uint textureHandle, int unit)
    {
        Gl.ActiveTexture(TextureUnit.Texture0 + unit);
        Gl.BindTexture(TextureTarget.Texture2D, textureHandle);
    }

    /// <summary>Sets the blending for colours with straight alpha. The target's alpha ends up as its coverage.</summary>
    public void SetBlend(BlendMode mode)
    {
        Set(EnableCap.Blend, mode >= BlendMode.Alpha);
        if (mode == BlendMode.Alpha)
        {
            Gl.BlendFuncSeparate(GLEnum.SrcAlpha, GLEnum.OneMinusSrcAlpha, GLEnum.One, GLEnum.OneMinusSrcAlpha);
        }
        else if (mode == BlendMode.Additive)
        {
            Gl.BlendFuncSeparate(GLEnum.SrcAlpha, GLEnum.One, GLEnum.Zero, GLEnum.One);
        }
    }

    public void SetDepth(bool test, bool write)
    {
        Set(EnableCap.DepthTest, test);
        Gl.DepthMask(write);
        Gl.DepthRange(0, 1);
    }

    /// <summary>Draws over everything, but for what is nearer to the camera than a distance.</summary>
    public void SetDepthBeyond(float distance, Camera camera)
    {
        SetDepth(test: distance > 0, write: false);
        if (distance > 0)
            Gl.DepthRange(0, camera.DepthAt(distance));
    }

    public void Set(EnableCap capability, bool isOn)
    {
        if (isOn)
        {
            Gl.Enable(capability);
        }
        else
        {
            Gl.Disable(capability);
        }
    }

    /// <summary>Draws a triangle strip whose shader works out its corners from their numbers.</summary>
    public void DrawCorners(int count)
    {
        Gl.Disable(EnableCap.CullFace);
        Gl.BindVertexArray(emptyVertexArray);
        Gl.DrawArrays(PrimitiveType.TriangleStrip, 0, (uint)count);
        CountDraw(count - 2, count);
    }

    public void CountDraw(int triangles, int vertices)
    {
        stats.DrawCalls++;
        stats.Triangles += triangles;
        stats.Vertices += vertices;
    }
}
