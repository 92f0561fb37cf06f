namespace Verdane.Game.Enemies;

/// <summary>Gives each life of an enemy one of the skins of an atlas, and one of its materials and bodies if it has several.</summary>
public sealed class EnemyTexturesChanger : Component
{
    internal int numberOfTextures = 4;
    internal int numberOfTexturesInRow = 2;
    internal List<Material> materials = [];
    internal List<Mesh> bodies = [];

    private List<SkinnedVisual> visuals = [];

    protected override void OnCreate() => visuals = Object.GetAllInChildren<SkinnedVisual>(includeInactive: true);

    protected override void OnEnable()
    {
        if (materials.Count > 0)
            visuals[0].Material = Rng.Pick(materials);

        if (bodies.Count > 0)
            visuals[0].Mesh = Rng.Pick(bodies);

        var (row, column) = Math.DivRem(Rng.Range(0, numberOfTextures), numberOfTexturesInRow);
        foreach (var visual in visuals)
        {
            if (visual.Material.Texture is not null)
                visual.Material = visual.Material.Shifted(new Vector2(column, row) / numberOfTexturesInRow);
        }
    }
}
