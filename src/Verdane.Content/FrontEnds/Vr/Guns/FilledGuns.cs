/*
 * Builds the mechanism of guns that are filled round by round, working on a GunDraft that HeldGuns
 * makes and later finishes. AddPump and AddBolt follow one path: turn off self-loading, make the
 * handle, add a store with its socket at a loading port, then register one reload sequence for
 * arcade and one for realistic mode. The handle has to come before the store, because AddStore
 * reads gun.Gun.CockingHandle for the casing extractor. The socket is also left in gun.Rounds,
 * which GunDraft.Finish passes to the sounds and haptics.
 */
using Verdane.Game.Pellam;
using Verdane.Game.VrWeapons;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>Guns whose rounds go in one by one and stay there: shotguns with a tube below the barrel, and rifles with a bolt.</summary>
internal static class FilledGuns
{
    /// <summary>
    /// GunHandles.Add derives the other stops from the travel: 0.07 puts ejecting at 0.056 and
    /// chambering at 0.049, so a changed travel moves all three.
    /// </summary>
    private const float PumpTravel = 0.07f;
    private const float BoltTravel = 0.075f;
    private const float SideLoading = -75;

    public static void AddPump(GunDraft gun)
    {
        LoadByHand(gun);
        // AddHandle also sets gun.Gun.CockingHandle, which AddStore needs below, and
        // handle.Grabbable, so pump.Object can serve as the grip of the second hand.
        var pump = gun.AddHandle(
            new LoadedPump { gun = gun.Gun, AccelerationThreshold = 0.3f }, PumpTravel,
            Holds.ForeEnd(gun.Shape.Body.Mark(ItemMarks.OffHand).Position));
        pump.Object.Add(new WeaponOffHandInteractable { itemBehavior = gun.Parts.Gun });
        ReachingFingers.AddTo(gun.Parts.Gun, pump.Object);
        gun.Reloader.gunReloader = gun.Root.Add(new PumpActionReloader { plmGun = gun.Gun });
        var port = gun.Model.Child("Loading port", gun.Shape.Body.Mark(ItemMarks.Magazine));
        var (socket, tube) = AddStore(gun, port, new PLMShotgunMagazine { gunBase = gun.Gun }, Cartridges.Shell);

        var remover = Remover(gun, tube);
        var chamber = Chamberer(gun, pump);
        // Passing the tube makes GunSupplies spawn on an empty store or a button press; without it
        // the spawn conditions would be None.
        var supply = GunSupplies.Add(gun, port, socket, Vector3.Down * 0.07f, tube);
        // Both modes end in the same chamber step. Arcade removes and supplies rounds first, while
        // realistic has a hand bring them to the loader.
        gun.AddSequence(WeaponReloadMode.Arcade, remover, supply, chamber);
        gun.AddSequence(WeaponReloadMode.Realistic, Loader(gun, port, socket), chamber);
    }

    public static void AddBolt(GunDraft gun)
    {
        LoadByHand(gun);
        ForeGrips.Add(gun);
        // Unlike the pump, the bolt is not what the second hand holds, so ForeGrips has added a
        // separate grip.
        var bolt = AddTurningBolt(gun);
        gun.Reloader.gunReloader = gun.Root.Add(new PumpActionReloader { plmGun = gun.Gun });

        gun.Model.Child("Magazine", gun.Shape.Body.Mark(ItemMarks.Magazine)).Add(gun.Shape.Magazine!);

        // From the left, below the scope, where the bolt leaves the receiver open.
        var port = gun.Model.Child("Loading port").At(-0.015f, GunShapes.Bore, 0.02f).Turned(0, roll: SideLoading);
        var (socket, store) = AddStore(gun, port, new PLMInternalMagazine { gunBase = gun.Gun }, Cartridges.Rifle);

        // One condition serves both sequences: it stands before the supply in arcade mode and
        // before the loader in realistic mode, so the bolt is opened before rounds go in.
        var open = gun.Root.Add(new OpenBoltCondition { gun = gun.Gun, gateElement = bolt });
        var chamber = Chamberer(gun, bolt);
        var supply = GunSupplies.Add(gun, port, socket, Vector3.Down * 0.06f, store);
        gun.AddSequence(WeaponReloadMode.Arcade, Remover(gun, store), open, supply, chamber);
        var loader = Loader(gun, port, socket);
        // Set only for the bolt, since AddPump uses the same Loader without an open condition.
        loader.requireOpenBolt = true;
        gun.AddSequence(WeaponReloadMode.Realistic, open, loader, chamber);
    }

    private static void LoadByHand(GunDraft gun)
    {
        // The handle has to chamber the next round, so the gun neither does so after firing nor
        // animates itself.
        gun.Gun.ChambersAfterFiring = gun.Gun.AnimateGun = false;
        gun.Reload.ReloadAfterEveryShot = true;
    }

    private static (PLMShotgunAmmoSocket Socket, PLMAmmo Store) AddStore(GunDraft gun, SceneObject port, PLMAmmo store, Model round)
    {
        var weapon = gun.Parts.Gun.AdditionalType;
        (store.StartingCount, store.MaxCount, store.DestroyIfEmpty) = (0, gun.Design.Magazine, false);
        gun.Root.Add(store);
        gun.Slot.EnablePouchAmmoTypeVisuals = true;
        gun.Slot.magazinePrefab = LooseRounds.Strip(round, weapon, gun.Design.Magazine, gun.Design.IsBoltAction);
        gun.Slot.ammoPrefab = LooseRounds.Single(round, weapon, gun.Design.IsBoltAction);
        port.Add(new SLAmmoSocketFilter { SocketType = weapon });
        var socket = port.Add(new PLMShotgunAmmoSocket { ShotgunMagazine = store, PerformUpdate = false, ScaleGrabbable = false });
        // Reloader and gun.Rounds get the same socket, so what refills the gun and what sounds and
        // pulses with it refer to one store.
        gun.Reloader.shotgunAmmoSocket = socket;
        gun.Rounds = socket;
        gun.Root.Add(new CasingExtractor { cockingHandle = gun.Gun.CockingHandle!, gun = gun.Gun });
        return (socket, store);
    }

    private static InternalMagazineAmmoRemover Remover(GunDraft gun, PLMAmmo store) => gun.Root.Add(new InternalMagazineAmmoRemover
    {
        internalMagazine = store, magazineSlotController = gun.Slot, removeOnlyOnButtonPress = true,
    });

    private static PumpActionBulletChamberer Chamberer(GunDraft gun, HighlightElement handle) => gun.Root.Add(new PumpActionBulletChamberer
    {
        boltElement = handle, gunBase = gun.Gun, reloadHighlightController = gun.Highlight,
    });

    private static ProximityAmmoLoader Loader(GunDraft gun, SceneObject port, PLMShotgunAmmoSocket socket)
    {
        var mouth = port.Child("Loader").OnLayer(LayerType.Item);
        mouth.Add(new SphereCollider { Radius = 0.09f, IsTrigger = true });

        // The gun keeps the hand itself from coming any closer.
        return mouth.Add(new ProximityAmmoLoader
        {
            gun = gun.Gun, magazineSlotController = gun.Slot, weaponReloadController = gun.Reload, gunSounds = gun.Sounds,
            magazineLoaderType = MagazineLoaderType.InternalMagazine, activationType = ActivationType.AlwaysActive,
            internalAmmoSocket = socket, snapDistance = 0.075f,
        });
    }

    /// <summary>A rifle's bolt, whose handle goes up before it comes back.</summary>
    private static HighlightElement AddTurningBolt(GunDraft gun)
    {
        var bolt = gun.Shape.Slide!;
        var handle = new PLMCockingHandle { Type = PLMCockingHandleType.Pump };
        var part = GunHandles.Add(gun.Model, bolt, gun.Grabbable, handle, BoltTravel, Holds.SideKnob(GunShapes.TurnedBoltKnob));
        // The part keeps the collider, grab points and handle, but its own mesh is hidden, as the
        // bolt is drawn again below under a child that can turn.
        part.Get<MeshVisual>()!.Enabled = false;
        // Moving out by the axis and back by its opposite cancels at rest, so the bolt stays in
        // place there and turns about the axis rather than about the gun's origin.
        var axis = new Vector3(0, GunShapes.Bore + 0.006f, 0);
        var turning = part.Child("Turning").At(axis);
        // The curve is at 1 from 0.25 onwards, so the full 60 degrees are reached in the first
        // quarter and the rest is a straight pull.
        turning.Add(new CockingHandleRotator
        {
            cockingHandle = handle, backwardRotation = Quaternion.FromEuler(0, 0, -60),
            rotationChangeCurve = new Curve(new(0, 0), new(0.25f, 1), new(1, 1)),
        });
        turning.Child("Bolt").At(-axis).Add(bolt);
        gun.Gun.CockingHandle = handle;
        ChamberedRounds.Add(gun.Model, part, gun.Shape, gun.Parts.Gun.AdditionalType);
        gun.AddHold(WeaponPart.Gate, handle.Grabbable!);
        // Comes last because it collects the renderers present at this moment, and the visible
        // bolt is among them only once it has been added.
        return GunDraft.Blinking(part);
    }
}
