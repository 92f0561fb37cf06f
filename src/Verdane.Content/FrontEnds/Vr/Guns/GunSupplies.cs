using Verdane.Game.Pellam;
using Verdane.Game.VrWeapons;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>Where fresh magazines appear beside a gun, and the path on which they are pushed into it.</summary>
internal static class GunSupplies
{
    /// <param name="gun">The gun.</param>
    /// <param name="port">Where the path ends. It faces as the magazine will.</param>
    /// <param name="socket">What takes the magazine, or the rounds of a clip.</param>
    /// <param name="start">Where the path begins, in the space of the port.</param>
    /// <param name="internalMagazine">For rounds that stay in the gun.</param>
    public static ArcadeMagazineSocketController Add(
        GunDraft gun, SceneObject port, PLMSocket socket, Vector3 start, PLMAmmo? internalMagazine = null) =>
        Add(gun, port, socket, new Pose(start), [port.Child("Path end").Add(new TransformMovement())], internalMagazine);

    /// <summary>For a magazine that hooks in at its front edge, and is then rocked back into the well.</summary>
    /// <param name="gun">The gun.</param>
    /// <param name="port">The well.</param>
    /// <param name="socket">What takes the magazine.</param>
    /// <param name="pivot">What the magazine turns about, in its own space.</param>
    /// <param name="travel">From where it appears to the hook.</param>
    public static ArcadeMagazineSocketController AddRocking(GunDraft gun, SceneObject port, PLMSocket socket, Vector3 pivot, float travel)
    {
        const float tilt = 30;
        var hinge = port.Child("Hinge").At(pivot);
        var hooked = new Pose(pivot, Quaternion.FromEuler(-tilt, 0, 0)) * new Pose(-pivot);
        var hook = port.Child("Hook").At(hooked.Position).Add(new TransformMovement());
        var home = port.Child("Path end").Add(new RotationMovement { pivotPoint = hinge.Transform });
        var supply = Add(gun, port, socket, hooked * new Pose(Vector3.Down * travel), [hook, home], internalMagazine: null);
        supply.sliderController.distanceFromSocketToSnap = 0.003f;
        return supply;
    }

    private static ArcadeMagazineSocketController Add(
        GunDraft gun, SceneObject port, PLMSocket socket, Pose start, List<ISlideSequenceElement> path, PLMAmmo? internalMagazine)
    {
        var slider = gun.Root.Add(new PLMMagazineSliderController
        {
            movementSequence = path, ammoSocket = socket, gunPhysicsController = gun.Parts.Gun.ItemPhysics,
        });
        var place = port.Child("Supply");
        place.Transform.SetLocal(start.Position, start.Rotation);
        return place.Add(new ArcadeMagazineSocketController
        {
            weaponReloadController = gun.Reload, sliderController = slider, slotController = gun.Slot, internalMagazine = internalMagazine,
            spawnConditions = internalMagazine is null
                ? MagazineSpawnConditions.None
                : MagazineSpawnConditions.SpawnOnEmptyMag | MagazineSpawnConditions.SpawnOnButtonPress,
        });
    }
}
