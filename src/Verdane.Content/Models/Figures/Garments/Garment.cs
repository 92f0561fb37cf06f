namespace Verdane.Content.Models;

/// <summary>A piece of clothing, a hairstyle or facial hair. It is modelled once, on the standard body, and fits every build.</summary>
public sealed record Garment(string Name, GarmentSlot Slot, Color Color, Action<MeshBuilder, Color> Build)
{
    public BodyRegion Hides { get; init; }

    public BodyRegion Shows { get; init; }

    public bool IsHalloween { get; init; }

    public Dye Dye => Slot switch
    {
        GarmentSlot.Hair => Dye.Hair,
        > GarmentSlot.Hair => Dye.FacialHair,
        _ => Dye.None,
    };

    /// <summary>The region that takes this garment with it when another garment hides that region.</summary>
    public BodyRegion Region => Dye switch
    {
        Dye.Hair => BodyRegion.Hair,
        Dye.FacialHair => BodyRegion.FacialHair,
        _ => BodyRegion.None,
    };

    /// <summary>This garment in another colour.</summary>
    public Garment In(Color color, string? name = null) => this with { Color = color, Name = name ?? Name };
}
