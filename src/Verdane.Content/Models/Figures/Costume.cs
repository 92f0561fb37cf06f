namespace Verdane.Content.Models;

/// <summary>A build, its colours and what it wears: all that is needed to model a person who never changes clothes.</summary>
public sealed record Costume(Physique Physique, Color Skin, Color Hair, params Garment[] Garments)
{
    public Face Face { get; init; } = Face.Of(Physique);

    /// <summary>Regions that are left out even though no garment covers them.</summary>
    public BodyRegion Omits { get; init; }

    /// <summary>The colour of facial hair, where it is not that of the hair.</summary>
    public Color? Whiskers { get; init; }

    /// <summary>Models the dressed person on the standard body, leaving out whatever is covered.</summary>
    internal Piece Build(MeshBuilder m)
    {
        var start = m.Here;
        var shown = Garments.Aggregate(~BodyRegion.Extras, (regions, garment) => regions | garment.Shows);
        shown = Garments.Aggregate(shown & ~Omits, (regions, garment) => regions & ~garment.Hides);

        var face = Face with { Brows = Hair.Tone(0.75f) };
        foreach (var region in BareBody.Regions.Where(region => shown.HasFlag(region)))
            Tint(BareBody.Build(m, region, Physique.IsFemale, face), BareBody.DyeOf(region));
        foreach (var garment in Garments.Where(garment => shown.HasFlag(garment.Region)))
            Tint(m.Group(() => garment.Build(m, garment.Color)), garment.Dye);
        return m.Since(start);
    }

    private void Tint(Piece piece, Dye dye)
    {
        var tint = dye switch
        {
            Dye.Skin => Skin,
            Dye.FacialHair => Whiskers ?? Hair,
            _ => Hair,
        };
        if (dye != Dye.None)
            piece.Paint((_, color) => new Color(color.R * tint.R, color.G * tint.G, color.B * tint.B, 1));
    }
}
