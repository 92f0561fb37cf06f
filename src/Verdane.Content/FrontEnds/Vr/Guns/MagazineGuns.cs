using Verdane.Game.Pellam;
using Verdane.Game.VrWeapons;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>Pistols and rifles that are loaded by a magazine from below, and a slide or bolt that is drawn back for the first round.</summary>
internal static class MagazineGuns
{
    private const float SlideTravel = 0.045f;
    private const float BoltTravel = 0.07f;
    private const float Clearance = 0.02f;

    /// <summary>How far the magazine of a long gun goes into it. A pistol's goes in whole.</summary>
    private const float WellDepth = 0.04f;

    public static void Add(GunDraft gun)
    {
        var magazine = gun.Shape.Magazine!;
        gun.Slot.magazinePrefab = HeldMagazines.Box(magazine, gun.Parts.Gun.AdditionalType);

        var well = gun.Model.Child("Magazine well", gun.Shape.Body.Mark(ItemMarks.Magazine));
        well.Add(new SLAmmoSocketFilter { SocketType = gun.Parts.Gun.AdditionalType });
        var shown = well.Child("Friend's magazine").Inactive();
        shown.Add(magazine);
        shown.Add(new PLMMagazineFinder());
        var socket = well.Add(new PLMTarsilMagazineSocket
        {
            gun = gun.Gun, PerformUpdate = false, ScaleGrabbable = false, AnimateEject = true, EjectTime = 0.12f,
            MagazineTravel = magazine.Bounds.Size.Y * 0.7f, AnimationTime = 0.1f,
        });
        gun.Gun.AmmoSocket = socket;
        gun.Reloader.magazineSocket = socket;
        gun.Reloader.gunReloader = gun.Root.Add(new SimpleReloader { plmGun = gun.Gun });

        var isPistol = gun.Parts.Gun.AdditionalType == WeaponTypes.Pistol;
        var gate = isPistol ? gun.AddHandle(new PLMSlide(), SlideTravel)
            : gun.AddHandle(new PLMChargingHandle(), BoltTravel, Holds.SideKnob(GunShapes.BoltKnob));
        if (!isPistol)
            ForeGrips.Add(gun);
        var eject = gun.Root.Add(new MagazineEjector
        {
            magazineSlotController = gun.Slot, magazineButtonChanger = gun.Button, waitAfterEject = true,
            automaticMagazineEject = [new(WeaponReloadMode.Arcade, true), new(WeaponReloadMode.Realistic, false)],
        });
        var rack = gun.Root.Add(new BulletInChamberCondition { gun = gun.Gun, gateElement = gate });

        // It hangs right below the gun, and not before the player's belly.
        var travel = (isPistol ? magazine.Bounds.Size.Y : WellDepth) + Clearance;
        var supply = magazine.MarksNamed(ItemMarks.Hook).ToArray() is [var hook]
            ? GunSupplies.AddRocking(gun, well, socket, hook.Position, travel)
            : GunSupplies.Add(gun, well, socket, Vector3.Down * travel);
        gun.AddSequence(WeaponReloadMode.Arcade, eject, supply, rack);

        var loader = AddLoader(gun, well);
        var seat = gun.Root.Add(new ExternalMagazineGrabber { ammoLoader = loader, ammoSocket = socket, slotController = gun.Slot });
        gun.AddSequence(WeaponReloadMode.Realistic, eject, loader, seat, rack);
    }

    private static ProximityAmmoLoader AddLoader(GunDraft gun, SceneObject well)
    {
        // Just below the mouth of the well, where a magazine is not stopped by the gun yet.
        var mouth = well.Child("Loader").At(0, -0.08f, 0).OnLayer(LayerType.Item);
        mouth.Add(new SphereCollider { Radius = 0.07f, IsTrigger = true });
        return mouth.Add(new ProximityAmmoLoader
        {
            gun = gun.Gun, magazineSlotController = gun.Slot, weaponReloadController = gun.Reload, gunSounds = gun.Sounds,
            magazineLoaderType = MagazineLoaderType.ExternalMagazine, checkInsertDirection = true, snapDistance = 0.05f,
        });
    }
}
