namespace Verdane.Gallery;

/// <summary>Photographs figures standing in a row.</summary>
internal sealed class LineUp
{
    private const int StripHeight = 360;

    private readonly Studio studio;

    public LineUp(Studio studio)
    {
        this.studio = studio;
        new SceneObject("Ground").Add(new Model("Ground", m => m.Tile(400, 400, Palette.Gravel)));
    }

    /// <summary>A wide strip that shows <paramref name="height"/> metres around <paramref name="centre"/>.</summary>
    public Texture Strip(IEnumerable<Sitter> sitters, float height = 2.2f, float yaw = 150, float? centre = null)
    {
        var row = sitters.ToList();
        var spacing = height * 3.4f / row.Count;
        var stage = new SceneObject("Row");
        for (var i = 0; i < row.Count; i++)
            row[i].Place(stage.Child("Sitter").Turned(yaw).At((i - (row.Count - 1) / 2f) * spacing, 0, 0));

        var target = Vector3.UnitY * (centre ?? height * 0.45f);
        var picture = studio.Shoot(target + new Vector3(0, 0.22f, -1).Normalized * height * 5.7f, target, 20);
        stage.DestroyNow();
        var stripBytes = picture.Width * StripHeight * 4;
        var middle = picture.Pixels.AsSpan((picture.Pixels.Length - stripBytes) / 2, stripBytes);
        return new Texture(picture.Width, StripHeight, middle.ToArray());
    }

    /// <summary>One figure at even moments of its clip.</summary>
    public Texture Film(Sitter sitter, float height = 2.3f, float yaw = 110, int frames = 8)
    {
        float intervals = sitter.Clip.Loops ? frames : frames - 1;
        return Strip(sitter.At([.. Enumerable.Range(0, frames).Select(frame => frame / intervals)]), height, yaw);
    }

    /// <summary>A crowd closing in, as the game's camera sees it.</summary>
    public Texture FromAbove(IReadOnlyList<Sitter> sitters)
    {
        var stage = new SceneObject("Crowd");
        for (var i = 0; i < sitters.Count; i++)
        {
            var place = Quaternion.FromYaw(i * 137.5f) * Vector3.UnitZ * MathF.Sqrt(i) * 1.3f * new Vector3(1.4f, 0, 1);
            sitters[i].Place(stage.Child("Sitter").Turned((-place).Yaw).At(place));
        }

        var picture = studio.Shoot(new Vector3(0, 14, -9), Vector3.Zero, 40);
        stage.DestroyNow();
        return picture;
    }

    /// <summary>Takes and saves the pictures, if the command line asks for them.</summary>
    public void Save(string name, IEnumerable<Texture> pictures, int columns = 1)
    {
        if (studio.Wants(name))
            studio.Save(name, [.. pictures], columns);
    }
}
