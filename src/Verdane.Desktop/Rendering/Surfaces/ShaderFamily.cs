/*
 * Keeps each compiled program under its variant for as long as the family lives, so only the first
 * use of a variant pays for compiling, and later ones just make it current.
 */
namespace Verdane.Desktop.Rendering;

/// <summary>The variants of one shader, compiled when first needed.</summary>
internal sealed class ShaderFamily(GraphicsDevice device, string name)
{
    private readonly Dictionary<ShaderVariant, ShaderProgram> programs = [];

    public ShaderProgram Use(ShaderVariant variant)
    {
        if (!programs.TryGetValue(variant, out var program))
        {
            programs[variant] = program = new ShaderProgram(device.Gl, name, variant.ToDefines());
            device.CompiledShaders++;
        }

        program.Use();
        return program;
    }
}
