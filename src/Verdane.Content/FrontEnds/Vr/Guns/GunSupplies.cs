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
        GunDraft gun, SceneObject port, PLMSocket socket, Vector3 start, PLMAmmo? internalMagazine = null)
    {
        var slider = gun.Root.Add(new PLMMagazineSliderController
        {
            movementSequence = [port.Child("Path end").Add(new TransformMovement())],
            ammoSocket = socket, gunPhysicsController = gun.Parts.Gun.ItemPhysics,
        });
        return port.Child("Supply").At(start).Add(new ArcadeMagazineSocketController
        {
            weaponReloadController = gun.Reload, sliderController = slider, slotController = gun.Slot, internalMagazine = internalMagazine,
            spawnConditions = internalMagazine is null
                ? MagazineSpawnConditions.None
                : MagazineSpawnConditions.SpawnOnEmptyMag | MagazineSpawnConditions.SpawnOnButtonPress,
        });
    }
}
