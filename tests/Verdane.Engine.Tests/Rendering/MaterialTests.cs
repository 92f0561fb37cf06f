/*
 * Checks that changing a visual's own material for one slot leaves the shared material as it was.
 */
namespace Verdane.Engine.Tests.Rendering;

public sealed class MaterialTests : EngineTest
{
    [Fact]
    public void AnOwnMaterialIsCopiedOnceAndLeavesTheSharedOneAlone()
    {
        var shared = new Material();
        var visual = new SceneObject("Meat").Add(new MeshVisual { Material = shared });

        visual.OwnMaterial(1).OverlayAmount = 0.5f;
        // This must reach the copy made by the call before; a fresh copy would lose the overlay
        // amount.
        visual.OwnMaterial(1).Color = Color.Red;

        var own = visual.MaterialOf(1);
        Assert.Equal((0.5f, Color.Red), (own.OverlayAmount, own.Color));
        Assert.Same(shared, visual.Material);
        Assert.Equal((0f, Color.White), (shared.OverlayAmount, shared.Color));
    }
}
