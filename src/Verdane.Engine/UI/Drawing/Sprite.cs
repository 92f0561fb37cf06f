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

    /// <summary>The texels along each side that keep their size while the middle stretches.</summary>
    public Edges Slices { get; init; }

    public override string ToString() => Name;
}
