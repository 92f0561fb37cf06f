namespace Verdane.Engine.UI;

/// <summary>A picture that an <see cref="Image"/> can show: a texture here, or a <see cref="VectorSprite"/>.</summary>
public class Sprite
{
    private readonly Func<Texture>? makeTexture;
    private readonly Upcoming<Texture> upcoming = new();
    private Texture? texture;

    /// <summary>Kept only for as long as something shows it, as finer textures take many times the memory.</summary>
    private WeakReference<Texture>? large;

    public Sprite(string name, Texture texture)
        : this(name)
    {
        this.texture = texture;
    }

    /// <summary>
    /// A sprite whose texture is made once it is to be drawn, so never in a game without a window. A spare core does that, and so the
    /// sprite appears a moment late.
    /// </summary>
    public Sprite(string name, Func<Texture> makeTexture)
        : this(name)
    {
        this.makeTexture = makeTexture;
    }

    private protected Sprite(string name) => Name = name;

    public string Name { get; }

    /// <summary>Waits until it is made.</summary>
    public Texture? Texture => texture ??= Await(makeTexture, waits: true);

    /// <summary>Makes a finer texture, for where the sprite is shown larger than the usual one is.</summary>
    public Func<Texture>? MakesLarge { get; init; }

    /// <summary>Whether a texture that was asked for is still being made.</summary>
    internal bool IsLate => !upcoming.IsIdle;

    /// <summary>The texture for showing it at a size, or the best there is until that is made.</summary>
    internal Texture? TextureAt(Vector2 size)
    {
        var waits = RenderWorld.Current.IsStill;
        texture ??= Await(makeTexture, waits);
        if (MakesLarge is null || texture is null || MathF.Max(size.X, size.Y) <= texture.Width)
            return texture;

        if (large is not null && large.TryGetTarget(out var finer))
            return finer;

        finer = Await(MakesLarge, waits);
        large = finer is null ? null : new WeakReference<Texture>(finer);
        return finer ?? texture;
    }

    public override string ToString() => Name;

    private Texture? Await(Func<Texture>? make, bool waits)
    {
        if (make is not null && upcoming.IsIdle)
            Begin(make);

        return upcoming.Take(waits);
    }

    /// <summary>Starts to make the picture. It is a method of its own since one that makes a closure does so on every call.</summary>
    private void Begin(Func<Texture> make) => upcoming.Make(() =>
    {
        var made = make();
        made.Prepare();
        return made;
    });
}
