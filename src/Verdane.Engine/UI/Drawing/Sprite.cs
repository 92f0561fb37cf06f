namespace Verdane.Engine.UI;

/// <summary>A picture that an <see cref="Image"/> can show: a texture here, or a <see cref="VectorSprite"/>.</summary>
public class Sprite
{
    private readonly Func<Texture>? makeTexture;

    /// <summary>Kept only for as long as something shows it, as finer textures take many times the memory.</summary>
    private WeakReference<Texture>? large;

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

    /// <summary>Makes a finer texture, for where the sprite is shown larger than the usual one is.</summary>
    public Func<Texture>? MakesLarge { get; init; }

    /// <summary>The texels along each side that keep their size while the middle stretches.</summary>
    public Edges Slices { get; init; }

    /// <summary>The texture for showing it at a size.</summary>
    internal Texture? TextureAt(Vector2 size)
    {
        if (MakesLarge is null || Texture is not { } usual || MathF.Max(size.X, size.Y) <= usual.Width)
            return Texture;

        if (large is null || !large.TryGetTarget(out var finer))
            large = new WeakReference<Texture>(finer = MakesLarge());
        return finer;
    }

    public override string ToString() => Name;
}
