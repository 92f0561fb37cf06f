namespace Verdane.Game.Enemies;

/// <summary>
/// Gives each life of an enemy one of the skins of an atlas, and one of its materials and bodies if it has several. Every peer draws the same.
/// </summary>
public sealed class EnemyTexturesChanger : NetComponent
{
    internal int numberOfTextures = 4;
    internal int numberOfTexturesInRow = 2;
    internal List<Material> materials = [];
    internal List<Mesh> bodies = [];

    private List<SkinnedVisual> visuals = [];

    protected override void OnCreate() => visuals = Object.GetAllInChildren<SkinnedVisual>(includeInactive: true);

    protected override void OnSpawned()
    {
        var draw = new RandomStream((int)NetObject.Id.Value);
        if (materials.Count > 0)
            visuals[0].Material = draw.Pick(materials);

        if (bodies.Count > 0)
            visuals[0].Mesh = draw.Pick(bodies);

        var (row, column) = Math.DivRem(draw.Range(0, numberOfTextures), numberOfTexturesInRow);
        foreach (var visual in visuals)
        {
            if (visual.Material.Texture is not null)
                visual.Material = visual.Material.Shifted(new Vector2(column, row) / numberOfTexturesInRow);
        }
    }
}
