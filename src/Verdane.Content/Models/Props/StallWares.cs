/*
 * Builds three sets of goods for trader counters, and All exposes the set-building methods as
 * delegates, to be run on a builder. Food and ammo go through Lay, which brings models of
 * differing sizes to a common length; guns and clothes are sized by hand.
 */
namespace Verdane.Content.Models;

/// <summary>What lies on each trader's counter, larger than life so that it reads from above.</summary>
internal static class StallWares
{
    public static readonly Action<MeshBuilder>[] All = [Provisions, Guns, Clothes];

    private static void Provisions(MeshBuilder m)
    {
        Model[] wares =
        [
            RemedyModels.MedicineKit, RemedyModels.HealthPotion, RemedyModels.Antidote, FoodModels.CannedBeans, FoodModels.Bread,
        ];
        // Five wares 0.6 apart, starting at -1.2, end at 1.2, so the row is centred.
        foreach (var (index, ware) in wares.Index())
            Lay(m, ware, size: 0.42f).Turn(y: m.Range(-25, 25)).At(index * 0.6f - 1.2f, 0, m.Range(-0.1f, 0.1f));
    }

    private static void Guns(MeshBuilder m)
    {
        m.Add(WeaponModels.PumpShotgun).Scale(1.5f).Turn(z: 90).Turn(y: 90).At(-1.1f, 0.05f, -0.2f);
        m.Add(WeaponModels.AssaultRifle).Scale(1.5f).Turn(z: 90).Turn(y: 90).At(-0.9f, 0.05f, 0.2f);
        m.Add(WeaponModels.Revolver).Scale(2).Turn(z: 90).Turn(y: 60).At(0.55f, 0.05f, 0);
        Lay(m, AmmoModels.ShotgunAmmo, size: 0.35f).At(1.25f, 0, 0);
    }

    private static void Clothes(MeshBuilder m)
    {
        foreach (var (index, dye) in new[] { Palette.Red, Palette.Denim, Palette.Olive, Palette.Khaki }.Index())
        {
            // Stacks alternate between three and two folds, and the 0.08 step equals a fold's
            // thickness.
            for (var fold = 0; fold < 3 - index % 2; fold++)
            {
                m.Block(0.55f, 0.08f, 0.5f, dye.Tone(1 + fold * 0.12f), 0.03f).Turn(y: m.Range(-9, 9))
                    .At(index * 0.75f - 1.12f, fold * 0.08f, 0);
            }
        }
    }

    private static Piece Lay(MeshBuilder m, Model ware, float size)
    {
        // Lifting by -Min.Y before scaling puts the underside at height 0, where scaling leaves
        // it. A longest side of 0.84 with size 0.42 gives a scale of 0.5.
        var extent = ware.Bounds.Size;
        return m.Add(ware).At(0, -ware.Bounds.Min.Y, 0).Scale(size / MathF.Max(extent.X, MathF.Max(extent.Y, extent.Z)));
    }
}
