/*
 * Tests the rules by which garments switch regions of the body on and off, both in the wardrobe's
 * data and on a dressed survivor, and limits the triangles of the common zombies.
 */
namespace Verdane.Content.Tests;

public sealed class FigureTests : EngineTest
{
    [Fact]
    public void OnlyOneSlotSwitchesEachRegionSoTakingAGarmentOffNeverUndoesAnother()
    {
        // Takes only regions of a single bit. Combined ones would repeat their parts, and HasFlag
        // is true of zero for every garment.
        foreach (var region in Enum.GetValues<BodyRegion>().Where(region => int.IsPow2((int)region)))
        {
            var switchers = Wardrobe.All.Where(garment => (garment.Hides | garment.Shows).HasFlag(region));
            Assert.True(switchers.DistinctBy(garment => garment.Slot).Count() <= 1, $"Several slots switch {region}.");
        }
    }

    [Fact]
    public void AHatHidesTheHairstyleAndShowsTheHairBeneathIt()
    {
        var survivor = Survivor.Female.AddTo(new SceneObject("Survivor"));

        survivor.Wear([Hairstyles.Afro, FacialHair.Goatee, Headwear.Cap]);

        // The cap hides the hairstyle but not the beard, though both are worn.
        Assert.False(survivor.Garments[Hairstyles.Afro].IsActiveInHierarchy);
        Assert.True(survivor.Garments[FacialHair.Goatee].IsActiveInHierarchy);
        Assert.Same(Survivor.HairMaterial, survivor.Regions[BodyRegion.HairUnderCap].Get<SkinnedVisual>()!.Material);
        Assert.True(survivor.Regions[BodyRegion.HairUnderCap].IsActiveInHierarchy);
    }

    /// <summary>
    /// Three indices make a triangle, so the limit of 2000 triangles is 6000 indices.
    /// </summary>
    [Fact]
    public void TheCommonZombiesStayLightEnoughForAHorde() =>
        Assert.All(Zombies.Basic, zombie => Assert.InRange(zombie.Mesh.IndexCount / 3, 1, 2000));
}
