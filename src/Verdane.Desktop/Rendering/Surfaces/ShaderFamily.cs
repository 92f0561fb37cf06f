using Silk.NET.OpenGL;

namespace Verdane.Desktop.Rendering;

/// <summary>The variants of one shader, compiled when first needed.</summary>
internal sealed class ShaderFamily(GL gl, string name)
{
    private readonly Dictionary<ShaderVariant, ShaderProgram> programs = [];

    public int CompiledCount => programs.Count;

    public ShaderProgram Use(ShaderVariant variant)
    {
        if (!programs.TryGetValue(variant, out var program))
        {
            programs[variant] = program = new ShaderProgram(gl, name, variant.ToDefines());
        }

        program.Use();
        return program;
    }
}
