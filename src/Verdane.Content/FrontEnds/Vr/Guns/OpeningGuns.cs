/*
 * Fits a gun with a part that swings aside, the chambers on it and the steps of its reload.
 * AddRevolver and AddBreakAction take the same path: moving part, latch, chambers, the component
 * that opens them, the one that closes them, and last AddSequences, which ties these into an
 * arcade and a realistic order. All of it is written into the GunDraft passed in, and the order
 * counts: the opener needs the latch, and AddSequences needs the opener and the socket from
 * AddChambers.
 */
using Verdane.Game.Pellam;
using Verdane.Game.VrWeapons;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>Guns that swing open to be loaded: a revolver by its cylinder, a shotgun by its barrels.</summary>
internal static class OpeningGuns
{
    /// <summary>
    /// One instance for every revolver, so the grip cache, which goes by model, gets the same model
    /// each time.
    /// </summary>
    private static readonly Model Cylinder = new("Revolver cylinder", Firearms.RevolverCylinder);
    private static readonly Model Extractor = new("Extractor", m => m.Box(0.05f, 0.006f, 0.0015f, Palette.Iron).At(0, 0, -0.0035f));

    public static void AddRevolver(GunDraft gun)
    {
        var shape = gun.Shape.Body;
        var hammer = gun.Model.Child(ItemMarks.Hammer, shape.Mark(ItemMarks.Hammer));
        hammer.Add(gun.Shape.Hinged[ItemMarks.Hammer]);

        // The crane's own up axis is its hinge.
        var shut = Quaternion.FromEuler(-90, 0, 0);
        var crane = gun.Model.Child(ItemMarks.Crane, shape.Mark(ItemMarks.Crane));
        crane.Transform.LocalRotation = shut;
        // The drum hangs on the crane, so swinging the crane takes the chambers and their rounds
        // along.
        var drum = gun.Model.Child("Cylinder", shape.Mark(ItemMarks.Magazine));
        drum.SetParent(crane);
        drum.Add(Cylinder);
        drum.AddBox(Cylinder);
        drum.AddGrabPoints(Cylinder, holds: Holds.Cylinder(new Vector3(0, 0, Firearms.CylinderLength / 2)));
        var grabbable = AddPartGrip(gun, drum);
        gun.AddHold(WeaponPart.Gate, grabbable);
        var blink = GunDraft.Blinking(drum);

        var latch = AddLatch(gun);
        // Six chambers, 60 degrees apart: number 0 is at (ChamberRadius, 0, 0), number 3 at 180
        // degrees and so opposite it. Their count also becomes the size of the ammunition set.
        var places = Enumerable.Range(0, 6)
            .Select(static chamber => Quaternion.AroundAxis(Vector3.Forward, chamber * 60) * new Vector3(Firearms.ChamberRadius, 0, 0)).ToList();
        var socket = AddChambers(gun, drum, new Vector3(0, 0, -0.002f), Cartridges.SpeedLoader, Cartridges.Revolver, places);
        // The turn of -95 degrees stands on the right of the product, so it is about the crane's
        // own up axis. The crane also starts at shut, so the gun begins closed; both uses must
        // change together.
        var opener = gun.Root.Add(new PLMRevolverChamberController
        {
            chamberCrane = crane.Transform, gun = gun.Gun, chamberGrabbable = grabbable, cockingHandle = latch, itemBehavior = gun.Parts.Gun,
            closedRotation = shut, releasedRotation = shut * Quaternion.AroundAxis(Vector3.Up, -95),
        });
        gun.Root.Add(new RevolverChamberClosedCondition { revolverChamberController = opener });
        gun.Root.Add(new RevolverAnimationController
        {
            chamber = drum.Transform, hammer = hammer.Transform, gun = gun.Gun, firearm = gun.Parts.Gun, revolverChamberController = opener,
            hammerPushedDownRotation = Quaternion.FromEuler(-40, 0, 0),
        });
        gun.Reloader.gunReloader = gun.Root.Add(new ChamberReloader { chamberController = opener });
        var close = gun.Root.Add(new RevolverChamberCloser { chamberController = opener, chamberHighlight = blink });
        AddSequences(gun, opener, blink, socket, close);
    }

    public static void AddBreakAction(GunDraft gun)
    {
        var hinge = gun.Shape.Body.Mark(ItemMarks.Barrels);
        var shape = gun.Shape.Hinged[ItemMarks.Barrels];
        var barrels = gun.Model.Child(ItemMarks.Barrels, hinge);
        barrels.Add(shape);
        var blink = GunDraft.Blinking(barrels);
        // Seen from the hinge, the gun model's origin is at the negated hinge position.
        var foreGrip = ForeGrips.Add(gun, barrels, -hinge.Position, gun.Shape.Whole);

        // Lifting it must close the barrels, and not tilt the gun.
        (foreGrip.TrackingType, gun.Grabbable.TwoHandJointSettings) = (PLMGrabTracking.None, null);

        var latch = AddLatch(gun);
        Vector3[] places = [new(-0.0175f, 0, 0), new(0.0175f, 0, 0)];
        // From the gun's space into that of the barrels. Subtracting is enough only while the mark
        // is not rotated: a hinge at z 0.1 would put the breech at z -0.031.
        var breech = new Vector3(0, GunShapes.Bore, 0.069f) - hinge.Position;
        var socket = AddChambers(gun, barrels, breech, Extractor, Cartridges.Shell, places);
        var opener = gun.Root.Add(new SnapActionReloadController
        {
            barrels = barrels.Transform, gun = gun.Gun, cockingHandle = latch, stabilizerGrabbable = foreGrip, itemBehavior = gun.Parts.Gun,
            openedRotation = Quaternion.FromEuler(32, 0, 0),
        });
        gun.Reloader.gunReloader = gun.Root.Add(new SnapActionReloader { snapActionReloadController = opener });
        var close = gun.Root.Add(new BreakActionBarrelCloser { snapActionReloadController = opener, barrelHighlightElement = blink });
        AddSequences(gun, opener, blink, socket, close);
        // The fore-end is what opens and closes these barrels, so a reload must not block it. This
        // reaches only handlers already in the list and has to stay behind AddSequences.
        gun.Reload.reloadHandlers.ForEach(static handler => handler.BlockStabilizersDuringReload = false);
    }

    private static void AddSequences(
        GunDraft gun, IWeaponChamberOpener opener, HighlightElement blink, PLMMagazineSocket socket, ReloadSequenceStep close)
    {
        var open = gun.Root.Add(new WeaponChamberOpener
        {
            chamberOpenerComponent = opener, magazineButtonChanger = gun.Button, chamberHighlightElement = blink,
            autoBarrelOpen = [new(WeaponReloadMode.Arcade, true), new(WeaponReloadMode.Realistic, false)],
        });
        // Unlike the magazine of a pistol or rifle, the cases are thrown out by themselves in the
        // realistic mode too, once the step before has opened the gun.
        var empty = gun.Root.Add(new MagazineEjector
        {
            magazineSlotController = gun.Slot, magazineButtonChanger = gun.Button,
            automaticMagazineEject = [new(WeaponReloadMode.Arcade, true), new(WeaponReloadMode.Realistic, true)],
        });
        var supply = GunSupplies.Add(gun, socket.Object, socket, Vector3.Back * 0.09f);
        gun.AddSequence(WeaponReloadMode.Arcade, open, empty, supply, close);

        var mouth = socket.Object.Child("Loader").At(0, 0, -0.02f).OnLayer(LayerType.Item);
        // Turned just as LooseRounds.Set turns the snap point of its ammunition, so that both
        // agree on the way in. Change them together.
        mouth.Transform.LocalRotation = Quaternion.FromEuler(90, 0, 0);
        mouth.Add(new SphereCollider { Radius = 0.07f, IsTrigger = true });
        // This loader is given the socket itself, so no seating step follows it as with magazine
        // guns. It takes rounds only while the opener has the chambers open.
        var loader = mouth.Add(new ProximityAmmoLoader
        {
            gun = gun.Gun, magazineSlotController = gun.Slot, weaponReloadController = gun.Reload, gunSounds = gun.Sounds,
            magazineSocket = socket, magazineLoaderType = MagazineLoaderType.Stackable, disableAnimationOnSocketing = true,
            weaponChamberOpener = opener, requireOpenChamber = true, snapDistance = 0.05f, magazineSpawnPosition = socket.Transform,
        });
        gun.AddSequence(WeaponReloadMode.Realistic, open, empty, loader, close);
    }

    private static PLMTarsilMagazineSocket AddChambers(
        GunDraft gun, SceneObject part, Vector3 place, Model carrier, Model round, IReadOnlyList<Vector3> places)
    {
        // Spent cases stay in it until it is opened.
        gun.Gun.AnimateGun = gun.Proxy.losesRoundWhenOpened = false;
        // ThrownRounds.Add sets an emitter for live rounds, so calling it after this would bring
        // that back.
        gun.Gun.BulletEmitter = null;
        var weapon = gun.Parts.Gun.AdditionalType;
        // Set caches by carrier and weapon alone. Another round or other places with the same pair
        // would get the template made first.
        gun.Slot.magazinePrefab = gun.Slot.ammoPrefab = LooseRounds.Set(carrier, round, weapon, places);
        var chambers = part.Child("Chambers").At(place);
        chambers.Add(new SLAmmoSocketFilter { SocketType = weapon });
        var shown = chambers.Child("Friend's rounds").Inactive();
        shown.Add(carrier);
        shown.Add(new PLMMagazineFinder());
        gun.FriendsRounds.AddRange(places.Select(at => LooseRounds.AddRound(shown, round, at)));
        // The axis is turned by 180 degrees, so rounds leave towards the rear and not through the
        // barrels. The gun's eject direction below shares it.
        var socket = chambers.Add(new PLMTarsilMagazineSocket
        {
            gun = gun.Gun, PerformUpdate = false, ScaleGrabbable = false, Animate = false,
            MagazineAxis = chambers.Child("Out").Turned(180).Transform,
        });
        gun.Gun.AmmoSocket = socket;
        gun.Gun.AmmoEjectDirection = socket.MagazineAxis;
        gun.Reloader.magazineSocket = socket;
        return socket;
    }

    private static PLMGrabbable AddPartGrip(GunDraft gun, SceneObject part)
    {
        // Letting go of the gun drops the part as well. The grip starts out switched off, so
        // CanBeGrabbed must be set before a hand can take it.
        part.Add(new PLMRequireOtherGrabbable { Grabbable = gun.Grabbable, DropIfReleased = true });
        return part.Add(new PLMGrabbable
        {
            TrackingType = PLMGrabTracking.None, PoseImmediately = true, ForceGrabbable = false, RequireLineOfSight = false,
            CanBeGrabbed = false,
        });
    }

    /// <summary>Tells the gun when it is opened and closed. Nobody draws it back.</summary>
    private static PLMCockingHandle AddLatch(GunDraft gun)
    {
        // It gets no model or collider. The gun and the opener share this one handle, which is how
        // the opener's state reaches the gun.
        var latch = gun.Model.Child("Latch");
        var handle = latch.Add(new PLMCockingHandle
        {
            Type = PLMCockingHandleType.Pump, BackwardPosition = Vector3.Back,
            Grabbable = latch.Add(new PLMGrabbable { TrackingType = PLMGrabTracking.None }),
        });
        gun.Gun.CockingHandle = handle;
        return handle;
    }
}
