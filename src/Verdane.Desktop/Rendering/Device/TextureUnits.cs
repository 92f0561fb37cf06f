/*
 * Fixes one unit per sampler name, so that passes can bind textures without asking a program where
 * it looks for them.
 */
namespace Verdane.Desktop.Rendering;

/// <summary>The texture unit of each sampler, the same in every shader.</summary>
internal static class TextureUnits
{
    public const int Picture = 0;
    public const int Shadow = 1;
    public const int Bones = 2;
    public const int Noise = 3;
    public const int Pools = 4;
    public const int Clouds = 5;
    public const int Atlas = 6;
    public const int Quads = 7;

    /// <summary>
    /// ShaderProgram applies these pairs once, when built; a sampler left out would stay on unit 0.
    /// </summary>
    public static readonly (string Sampler, int Unit)[] BySampler =
    [
        ("picture", Picture), ("shadowMap", Shadow), ("bones", Bones), ("noiseMap", Noise), ("poolMap", Pools), ("cloudMap", Clouds),
        ("atlas", Atlas), ("quads", Quads),
    ];
}
