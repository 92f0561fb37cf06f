using Verdane.Game.Pellam;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>What shows through the ejection port: brass, if there is a round in the chamber, and the case that a shot leaves there.</summary>
internal static class ChamberedRounds
{
    /// <summary>How far they stand out of the port.</summary>
    private const float Rise = 0.0012f;

    /// <param name="body">The gun.</param>
    /// <param name="handle">What a hand draws back. If the port is in it, the round goes along.</param>
    /// <param name="weapon">What the gun looks like.</param>
    /// <param name="kind">The kind of gun, which says what it is loaded with.</param>
    public static void Add(SceneObject body, SceneObject handle, WeaponModel weapon, WeaponTypes kind)
    {
        var (live, spent) = Cartridges.Of(kind);
        var inHandle = weapon.Slide!.MarksNamed(ItemMarks.EjectionPort).Any();
        var (carrier, shape) = inHandle ? (handle, weapon.Slide) : (body, weapon.Body);
        var outwards = inHandle ? Vector3.Up : Vector3.Right;
        var port = shape.Mark(ItemMarks.EjectionPort).Position;
        Show(live).Add(new PLMChamberedRoundFinder());
        Show(spent).Add(new PLMChamberedCasingFinder());

        SceneObject Show(Model round)
        {
            var size = (inHandle ? GunShapes.SlidePort : GunShapes.Port) / live.Bounds.Size.Z;
            var radius = round.Bounds.HalfSize.X * size;
            var shown = carrier.Child(round.Name).At(
                port + outwards * (GunShapes.PortRise + Rise - radius) + Vector3.Back * (round.Bounds.Center.Z * size));
            shown.Transform.LocalScale = new Vector3(size);
            shown.Add(round);
            return shown.Inactive();
        }
    }
}
