/*
 * Checks the pictures made from item models and the course of a barrel explosion over simulated
 * frames.
 */
namespace Verdane.Content.Tests;

public sealed class ItemArtTests : EngineTest
{
    [Fact]
    public void EveryIconShowsItsItemWholeOnAClearGround() => Assert.All(ItemModels.All, model =>
    {
        var icon = ItemIcons.Of(model).Texture!;
        var last = icon.Width - 1;
        // Every fourth byte is a pixel's alpha.
        var covered = icon.Pixels.Where((value, index) => index % 4 == 3 && value > 0).Count();
        Assert.InRange((float)covered / (icon.Width * icon.Height), 0.03f, 0.9f);
        // Alphas cannot be negative, so their sum is zero only if all four are. The icon must be
        // square, as last comes from the width but indexes both axes.
        Assert.All(Enumerable.Range(0, last), i => Assert.Equal(0, icon[i, 0].A + icon[i, last].A + icon[0, i].A + icon[last, i].A));
    });

    [Fact]
    public void ABlastWaitsToBePlayedAndLeavesOnlyBurntGroundForAWhile()
    {
        var owner = new SceneObject("Barrel");
        var fire = FireEffects.Burning(owner);
        var blast = FireEffects.BarrelExplosion(owner);
        // The light may be inactive before the blast, so the search has to include inactive
        // objects.
        var light = blast.Object.GetAllInChildren<PointLight>(includeInactive: true).Single();
        var stain = blast.Object.GetAllInChildren<SurfaceMark>(includeInactive: true).Single();
        Step();
        Assert.True(fire.IsPlaying);
        Assert.False(blast.IsPlaying || light.Enabled || stain.Enabled);

        blast.Play();
        fire.Stop();
        Step();
        Assert.True(blast.IsPlaying && light.Enabled);

        // The stain must outlast the flash: still there 301 steps after Play, gone after 601.
        Step(300);
        Assert.False(blast.IsPlaying || light.Enabled || fire.IsPlaying);
        Assert.True(stain.Enabled && stain.Require<BurntPatch>().Radius > 1);
        Step(300);
        Assert.False(stain.Enabled);
    }
}
