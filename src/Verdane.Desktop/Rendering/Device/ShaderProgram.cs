/*
 * Compiles and links a vertex and a fragment shader, then ties the program to the shared uniform
 * block and texture units. Construction leaves the program in use. Later, callers call Use before
 * Set, since uniforms go to whichever program is current. Failure to compile or link throws with
 * the driver's log.
 */
using System.Text.RegularExpressions;
using Silk.NET.OpenGL;

namespace Verdane.Desktop.Rendering;

/// <summary>
/// A program built from the embedded files <c>name.vert</c> and <c>name.frag</c>, which may <c>#include "other.glsl"</c>.
/// Setting a uniform that the compiler dropped does nothing.
/// </summary>
internal sealed unsafe partial class ShaderProgram
{
    private readonly GL gl;
    private readonly uint handle;
    private readonly Dictionary<string, int> locations = [];

    public ShaderProgram(GL gl, string name, string defines = "", string? vertexName = null)
    {
        this.gl = gl;
        handle = gl.CreateProgram();
        Attach(ShaderType.VertexShader, $"{vertexName ?? name}.vert", defines);
        Attach(ShaderType.FragmentShader, $"{name}.frag", defines);
        gl.LinkProgram(handle);
        if (gl.GetProgram(handle, ProgramPropertyARB.LinkStatus) == 0)
            throw new InvalidOperationException($"The shader {name} does not link: {gl.GetProgramInfoLog(handle)}");

        // The index is uint.MaxValue when the program has no such block, and then there is nothing
        // to bind.
        if (gl.GetUniformBlockIndex(handle, "View") is var block and not uint.MaxValue)
            gl.UniformBlockBinding(handle, block, ViewBlock.Binding);

        // Sampler units are uniforms too, so the program must be current before they are set.
        Use();
        foreach (var (sampler, unit) in TextureUnits.BySampler)
            Set(sampler, unit);
    }

    public void Use() => gl.UseProgram(handle);

    public void Set(string name, int value) => gl.Uniform1(Locate(name), value);

    public void Set(string name, float value) => gl.Uniform1(Locate(name), value);

    public void Set(string name, Vector2 value) => gl.Uniform2(Locate(name), value);

    public void Set(string name, Vector3 value) => gl.Uniform3(Locate(name), value);

    public void Set(string name, Vector4 value) => gl.Uniform4(Locate(name), value);

    public void Set(string name, Color value) => gl.Uniform4(Locate(name), value.R, value.G, value.B, value.A);

    /// <summary>The shader multiplies the matrix from the left: <c>matrix * point</c>.</summary>
    public void Set(string name, Matrix4x4 value) => gl.UniformMatrix4(Locate(name), 1, false, (float*)&value);

    /// <summary>
    /// Included text is loaded the same way, so includes may nest but must not form a circle. A
    /// file named twice is pasted twice.
    /// </summary>
    private static string Load(string file)
    {
        using var stream = typeof(ShaderProgram).Assembly.GetManifestResourceStream(file) ?? throw new FileNotFoundException(null, file);
        using var reader = new StreamReader(stream);
        return Include().Replace(reader.ReadToEnd(), match => Load(match.Groups[1].Value));
    }

    [GeneratedRegex("#include \"(.+)\"")]
    private static partial Regex Include();

    /// <summary>
    /// A missing uniform is cached as -1, which OpenGL silently ignores, so the driver is asked
    /// once per name.
    /// </summary>
    private int Locate(string name) => locations.TryGetValue(name, out var at) ? at : locations[name] = gl.GetUniformLocation(handle, name);

    private void Attach(ShaderType type, string file, string defines)
    {
        var shader = gl.CreateShader(type);
        // The version directive must come before other code, so the defines follow it, ahead of
        // the file that tests them.
        gl.ShaderSource(shader, $"#version 330 core\n{defines}\n{Load(file)}");
        gl.CompileShader(shader);
        if (gl.GetShader(shader, ShaderParameterName.CompileStatus) == 0)
            throw new InvalidOperationException($"The shader {file} does not compile: {gl.GetShaderInfoLog(shader)}");

        gl.AttachShader(handle, shader);
        // Deletion only marks the shader, which lives on while it is attached to the program.
        gl.DeleteShader(shader);
    }
}
