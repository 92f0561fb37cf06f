using System.Collections.Concurrent;

namespace Verdane.Content.Models;

/// <summary>A body for players: every region and every garment is an object of its own, to be switched on and off.</summary>
public sealed class Survivor
{
    public static readonly Material SkinMaterial = new() { Name = "SurvivorSkin", Texture = SkinTexture(Wardrobe.SkinTones[0]) };
    public static readonly Material HairMaterial = new() { Name = "SurvivorHair", Color = Wardrobe.HairColors[0] };
    public static readonly Material FacialHairMaterial = new() { Name = "SurvivorWhiskers", Color = Wardrobe.HairColors[0] };

    public static readonly Survivor Male = new("Male", Physique.Male);
    public static readonly Survivor Female = new("Female", Physique.Female);

    private readonly ConcurrentDictionary<string, Mesh> meshes = new();

    private Survivor(string name, Physique physique)
    {
        Name = name;
        Physique = physique;
        Rig = HumanRig.For(physique, isAlive: true);
    }

    public string Name { get; }

    public Physique Physique { get; }

    /// <summary>Both bodies have the same bones and limb lengths; only the width of the shoulders differs.</summary>
    public FigureRig Rig { get; }

    /// <summary>A texture that gives <see cref="SkinMaterial"/> a tone.</summary>
    public static Texture SkinTexture(Color tone) => Texture.Paint(1, 1, _ => tone);

    /// <summary>Makes every mesh ahead of its first use.</summary>
    public void Prepare()
    {
        foreach (var region in BareBody.Regions.Except([BodyRegion.Hair, BodyRegion.FacialHair]))
            MeshOf(region);
        foreach (var garment in Wardrobe.All)
            MeshOf(garment);
    }

    /// <summary>Gives an object the bones, the bare body and, hidden, everything in the <see cref="Wardrobe"/>.</summary>
    public PlacedSurvivor AddTo(SceneObject root) => AddTo(root, Rig.AddTo(root));

    /// <summary>
    /// Gives an object the body and the wardrobe on bones that exist already, so that both bodies can share one skeleton and one set of
    /// sockets.
    /// </summary>
    public PlacedSurvivor AddTo(SceneObject root, PlacedFigure figure)
    {
        var regions = new Dictionary<BodyRegion, SceneObject>();
        foreach (var region in BareBody.Regions)
        {
            var holder = regions[region] = root.Child($"Body{region}");
            holder.SetActive(!BodyRegion.Extras.HasFlag(region));
            if (region is not (BodyRegion.Hair or BodyRegion.FacialHair))
                figure.Show(holder, MeshOf(region), MaterialOf(BareBody.DyeOf(region)));
        }

        var garments = new Dictionary<Garment, SceneObject>();
        foreach (var garment in Wardrobe.All)
        {
            var holder = garments[garment] = regions.GetValueOrDefault(garment.Region, root).Child(garment.Name);
            holder.SetActive(false);
            figure.Show(holder, MeshOf(garment), MaterialOf(garment.Dye));
        }

        return new PlacedSurvivor(figure, regions, garments);
    }

    /// <summary>A garment as it sits on this body at rest, which also serves for drawing its icon. Hair is white.</summary>
    public Mesh MeshOf(Garment garment) => MeshOf(garment.Name, m => garment.Build(m, garment.Color));

    private static Material MaterialOf(Dye dye) => dye switch
    {
        Dye.Skin => SkinMaterial,
        Dye.Hair => HairMaterial,
        Dye.FacialHair => FacialHairMaterial,
        _ => Finishes.Matte,
    };

    private Mesh MeshOf(BodyRegion region) => MeshOf($"Body{region}", m => BareBody.Build(m, region, Physique.IsFemale, Face.Of(Physique)));

    private Mesh MeshOf(string name, Action<MeshBuilder> build) =>
        meshes.GetOrAdd(name, _ => Rig.Skin(Name + name, m => Physique.Reshape(m.Group(() => build(m)).Mottle(0.025f))));
}
