namespace Verdane.Engine.Tests.Rendering;

public sealed class MaterialTests : EngineTest
{
    [Fact]
    public void AnOwnMaterialIsCopiedOnceAndLeavesTheSharedOneAlone()
    {
        var shared = new Material().Alias("_Burnt", nameof(Material.OverlayAmount));
        var visual = new SceneObject("Meat").Add(new MeshVisual { Material = shared });

        visual.OwnMaterial(1).Set("_Burnt", 0.5f);
        visual.OwnMaterial(1).Set("_Color", Color.Red);
        visual.OwnMaterial(1).Set("Ripeness", 3);

        var own = visual.MaterialOf(1);
        Assert.Equal((0.5f, Color.Red, 3f), (own.OverlayAmount, own.Color, own.GetFloat("Ripeness")));
        Assert.Same(shared, visual.Material);
        Assert.Equal((0f, Color.White, false), (shared.OverlayAmount, shared.Color, shared.Has("Ripeness")));
    }
}
