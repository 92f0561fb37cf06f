namespace Verdane.Engine.UI;

/// <summary>A picture that an <see cref="Image"/> can show: a texture here, or a <see cref="VectorSprite"/>.</summary>
public class Sprite
{
    private readonly Func<Texture>? makeTexture;

    public Sprite(string name, Texture texture)
        : this(name, () => texture)
    {
    }

    /// <summary>A sprite whose texture is made when it is first drawn, so never in a game without a window.</summary>
    public Sprite(string name, Func<Texture> makeTexture)
        : this(name)
    {
        this.makeTexture = makeTexture;
    }

    private protected Sprite(string name) => Name = name;

    public string Name { get; }

    public Texture? Texture => field ??= makeTexture?.Invoke();

    private Texture? Large => field ??= MakesLarge?.Invoke();

    /// <summary>Makes a finer texture, for where the sprite is shown larger than the usual one is.</summary>
    public Func<Texture>? MakesLarge { get; init; }

    /// <summary>The texels along each side that keep their size while the middle stretches.</summary>
    public Edges Slices { get; init; }

    /// <summary>The texture for showing it at a size.</summary>
    internal Texture? TextureAt(Vector2 size) =>
        MakesLarge is not null && Texture is { } usual && MathF.Max(size.X, size.Y) > usual.Width ? Large : Texture;

    public override string ToString() => Name;
}
