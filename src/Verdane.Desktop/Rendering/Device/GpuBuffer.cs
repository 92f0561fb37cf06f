using Silk.NET.OpenGL;

namespace Verdane.Desktop.Rendering;

/// <summary>A buffer whose whole content is replaced by each write. Making or writing it leaves it bound.</summary>
internal sealed class GpuBuffer : IDisposable
{
    private readonly GL gl;
    private readonly BufferTargetARB target;

    public GpuBuffer(GL gl, BufferTargetARB target)
    {
        this.gl = gl;
        this.target = target;
        Handle = gl.GenBuffer();
        Bind();
    }

    public uint Handle { get; }

    public void Bind() => gl.BindBuffer(target, Handle);

    public void Write<T>(ReadOnlySpan<T> items, BufferUsageARB usage = BufferUsageARB.StreamDraw)
        where T : unmanaged
    {
        Bind();
        gl.BufferData(target, items, usage);
    }

    public void Dispose() => gl.DeleteBuffer(Handle);
}
