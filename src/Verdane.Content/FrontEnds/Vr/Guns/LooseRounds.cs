using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;
using Verdane.Game.VrWeapons;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>Ammunition that is not a box: single rounds, a row of them on a strip, and what fills a cylinder or a pair of barrels.</summary>
internal static class LooseRounds
{
    private static readonly Dictionary<(Model, WeaponTypes, bool FromSide), Template> Singles = [];
    private static readonly Dictionary<(Model, WeaponTypes, int Rounds, bool FromSide), Template> Strips = [];
    private static readonly Dictionary<(Model, WeaponTypes), Template> Sets = [];

    /// <summary>One round, for a gun that is filled one by one.</summary>
    public static Template Single(Model round, WeaponTypes weapon, bool fromSide) =>
        Singles.GetOrMake((round, weapon, fromSide), () => new(round.Name, root =>
        {
            var ammo = HeldMagazines.Add(root, round, weapon, Holds.Rounds(round.Bounds.Center, fromSide));
            (ammo.magazine.StartingCount, ammo.magazine.MaxCount, ammo.isSingleRound) = (1, 1, true);
            ammo.MagazineSnapPoint.LocalPosition = round.Bounds.Center;
            StandInPouch(root, round.Bounds.Center with { Z = round.Bounds.Min.Z }, Vector3.Forward);
        }));

    /// <summary>Rounds in a row, the first on top. They go into the gun one after another.</summary>
    public static Template Strip(Model round, WeaponTypes weapon, int rounds, bool fromSide) =>
        Strips.GetOrMake((round, weapon, rounds, fromSide), () => BuildStrip(round, weapon, rounds, fromSide));

    /// <summary>Rounds that go in all at once, each at its place, and lie there until they are thrown out.</summary>
    public static Template Set(Model carrier, Model round, WeaponTypes weapon, IReadOnlyList<Vector3> places) =>
        Sets.GetOrMake((carrier, weapon), () => new(carrier.Name, root =>
        {
            var ammo = HeldMagazines.Add(root, carrier, weapon, Holds.Rounds(carrier.Bounds.Center with { Z = carrier.Bounds.Min.Z + 0.004f }));
            (ammo.magazine.StartingCount, ammo.magazine.MaxCount) = (places.Count, places.Count);

            // They go in along the barrel.
            ammo.MagazineSnapPoint.SetLocal(Vector3.Zero, Quaternion.FromEuler(90, 0, 0));
            StandInPouch(root, Vector3.Forward * round.Bounds.Max.Z, Vector3.Back);
            var bullets = places.Select(place => AddRound(root, round, place)).ToList();
            root.Add(new BulletsToShowController { magazineController = ammo, bullets = bullets });
            ammo.HighlightElement!.renderers.AddRange(bullets.Select(static bullet => bullet.Require<MeshVisual>()));
        }));

    /// <summary>Upright, with its broader side along that of the pouch. Lying down, it would stick out through the leather.</summary>
    private static void StandInPouch(SceneObject root, Vector3 foot, Vector3 up) =>
        root.Require<MagazinePouchAttachmentPoint>().attachmentPoint.SetLocal(foot, Quaternion.Look(Vector3.Right, up));

    private static Template BuildStrip(Model round, WeaponTypes weapon, int rounds, bool fromSide)
    {
        var size = round.Bounds.Size.X;
        var step = size + 0.001f;
        var strip = Cartridges.Strip($"Strip of {rounds} {round.Name}", rounds, step, size);
        return new(strip.Name, root =>
        {
            var clip = HeldMagazines.Add(root, strip, weapon, Holds.Rounds(new Vector3(0, strip.Bounds.Min.Y + 0.006f, 0), fromSide));
            var bullets = Enumerable.Range(0, rounds).Select(place => AddRound(root, round, Vector3.Down * (place * step))).ToList();
            clip.HighlightElement!.renderers.AddRange(bullets.Select(static bullet => bullet.Require<MeshVisual>()));
            root.Add(new BulletsToShowController { magazineController = clip, bullets = bullets });
            root.Add(new SequentialBulletsToLoadController
            {
                magazineController = clip,
                bullets = bullets.ConvertAll(bullet =>
                {
                    bullet.Add(new SLAmmoSocketable { SocketType = weapon });
                    return bullet.Add(new PLMGrabbable { CanBeGrabbed = false, TrackingType = PLMGrabTracking.None });
                }),
            });
        });
    }

    public static SceneObject AddRound(SceneObject owner, Model round, Vector3 place)
    {
        var bullet = owner.Child(round.Name).At(place);
        bullet.Add(round);
        return bullet;
    }
}
