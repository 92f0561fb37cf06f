/*
 * Builds the yard's pistol, rifle, shotgun and loose magazines onto scene objects the caller
 * supplies. Each gun method goes through Dress first, which adds the body, grab points, muzzle,
 * recoil, sounds and the gun component itself. The later steps rely on that, since they reach the
 * scene through gun.Object and look up the grabbable there. Pistol and rifle then get a magazine
 * well and a full magazine from Load, while the shotgun carries its rounds on itself. The owner of
 * a pistol or rifle must already have a parent, because the magazine is made beside the gun.
 */
using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;
using Verdane.Game.VrWeapons;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>Guns to learn on. They have nothing to do with the player's own, and whoever tidies the yard up finds them full again.</summary>
internal static class YardGuns
{
    /// <summary>
    /// How far the hand moves the rifle's charging handle and the shotgun's pump. The bolt seen in
    /// the port has its own, shorter way of 0.036 in AddBolt.
    /// </summary>
    private const float BoltTravel = 0.07f;

    /// <summary>
    /// Shared by pistol and rifle, so a change here is felt in both.
    /// </summary>
    private static readonly PLMRecoilSettings LightKick = HeldGuns.Kick("LightYardKick", 0.12f, 0.35f);
    private static readonly PLMRecoilSettings HeavyKick = HeldGuns.Kick("HeavyYardKick", 0.25f, 1.1f);

    private static readonly Model BoltInPort = new("Yard rifle bolt", m => m.Box(0.006f, 0.013f, 0.048f, Palette.Chrome, 0.001f));

    private static readonly Template Trail = new("YardTrail", root => ShotEffects.BulletTrail(root));

    /// <summary>
    /// The handle needs the grabbable that Dress adds, and Load needs the sounds that Dress
    /// creates, so Dress stays first.
    /// </summary>
    public static PLMRayCastPistol Pistol(SceneObject owner)
    {
        var gun = Dress(owner, WeaponModels.Pistol, 0.9f, FirearmSounds.Pistol, LightKick, new PLMRayCastPistol { Cooldown = 0.12f });
        gun.CockingHandle = Handle(gun, WeaponModels.Pistol, WeaponTypes.Pistol, new PLMSlide(), 0.045f);
        gun.BulletEjectSystem = Throw(gun, WeaponModels.Pistol, Cartridges.Pistol);
        Load(gun, WeaponModels.Pistol, rounds: 12);
        return gun;
    }

    /// <summary>
    /// The same path as the pistol, with a sling and a visible bolt added. AddBolt writes to
    /// gun.CockingHandle, so the handle has to be assigned before it runs.
    /// </summary>
    public static PLMAssaultRifle Rifle(SceneObject owner)
    {
        var gun = Dress(owner, WeaponModels.AssaultRifle, 3, FirearmSounds.Rifle, LightKick, new PLMAssaultRifle
        {
            Cooldown = 0.1f, FireType = FireType.Automatic,
        });
        Slings.MakeFit(owner);
        gun.CockingHandle = Handle(gun, WeaponModels.AssaultRifle, WeaponTypes.Rifle, new PLMChargingHandle(), BoltTravel);
        AddBolt(gun, WeaponModels.AssaultRifle);
        gun.BulletEjectSystem = Throw(gun, WeaponModels.AssaultRifle, Cartridges.Rifle);
        Load(gun, WeaponModels.AssaultRifle, rounds: 30);
        return gun;
    }

    /// <summary>
    /// Has no magazine well: Load is left out, and the rounds sit on the gun's own object.
    /// </summary>
    public static PLMRayCastShotgun Shotgun(SceneObject owner)
    {
        var gun = Dress(owner, WeaponModels.PumpShotgun, 3, FirearmSounds.Shotgun, HeavyKick, new PLMRayCastShotgun
        {
            Cooldown = 0.3f, Damage = 12, ChambersAfterFiring = false,
        });
        Slings.MakeFit(owner);
        // Puts 40 rounds on the gun itself, with the same pair of components that a loose magazine
        // gets.
        Fill(owner, rounds: 40);
        // Empty shells are thrown as spawned objects, with the direction and speeds set below,
        // where pistol and rifle use the particle emitter from Throw.
        gun.ShellPrefab = ThrownRounds.LitterOf(Cartridges.Shell);
        gun.EjectDirection = owner.Child("Shells", WeaponModels.PumpShotgun.Body.Mark(ItemMarks.EjectionPort)).Transform;
        (gun.EjectVelocity, gun.EjectAngularVelocity) = (2.2f, new Vector3(4, 12, 0));
        // Passes a hold of its own, at the body's off-hand mark, so that the pump is gripped by
        // the fore-end. The other guns leave the hold null.
        gun.CockingHandle = Handle(
            gun, WeaponModels.PumpShotgun, WeaponTypes.Shotgun, new PLMPump { AccelerationThreshold = 0.3f, ResetOnRelease = true }, BoltTravel,
            Holds.ForeEnd(WeaponModels.PumpShotgun.Body.Mark(ItemMarks.OffHand).Position));
        return gun;
    }

    /// <summary>
    /// Makes a loose magazine holding the given rounds and returns its grabbable, so that the
    /// caller can choose a StartingSocket. The weapon must have a magazine model. That model's name
    /// becomes both the object's name and its socket type, and the filters in Load and in
    /// YardRacks.AddSlot compare against it; change one and the magazine no longer fits.
    /// </summary>
    public static PLMGrabbable Magazine(SceneObject owner, WeaponModel weapon, int rounds)
    {
        owner.Name = weapon.Magazine!.Name;
        var magazine = owner.AddLoose(weapon.Magazine, 0.15f);
        owner.AddGrabPoints(weapon.Magazine, holds: Holds.Magazine(weapon.Magazine));
        owner.Add(new PLMStringSocketable { SocketType = weapon.Magazine.Name });
        magazine.ShareWithFriends();
        Fill(owner, rounds);
        return magazine;
    }

    /// <summary>
    /// Starting count and maximum are equal, so the holder begins full, and DestroyIfEmpty keeps it
    /// in the yard when it has run out. The inner Add runs before the outer one, so SharedRounds
    /// already has its ammo when it is added.
    /// </summary>
    private static void Fill(SceneObject owner, int rounds) => owner.Add(new SharedRounds
    {
        ammo = owner.Add(new PLMAmmo { StartingCount = rounds, MaxCount = rounds, DestroyIfEmpty = false }),
    });

    /// <summary>
    /// Fits out what the guns have in common. The caller passes a gun with only its own settings;
    /// this fills in the shared ones and adds it to the owner as the very last step, so gun.Object
    /// is of use only after the return.
    /// </summary>
    private static T Dress<T>(SceneObject owner, WeaponModel weapon, float mass, SoundClip[] shots, PLMRecoilSettings kick, T gun)
        where T : PLMRayCastGun
    {
        owner.Name = weapon.Whole.Name;

        // Its own slide and magazine would stand in the way of a hand's sight.
        HeldGuns.Enclose(owner, weapon.Body.Bounds, owner.Add(new BoxCollider()));
        var grabbable = owner.AddLooseWithColliders(weapon.Body, mass);
        (grabbable.HoldType, grabbable.RequireLineOfSight) = (PLMHoldType.TwoHanded, false);
        owner.AddGrabPoints(weapon.Whole);
        GunHandles.AddTrigger(owner, weapon);
        var muzzle = owner.Child("Muzzle", weapon.Body.Mark(ItemMarks.Muzzle));
        var flash = ShotEffects.MuzzleFlash(muzzle);
        gun.BulletOrigin = muzzle.Transform;
        // Shots meet the shootable layers and the Item layer as well, which is where Load puts the
        // magazine.
        gun.HitLayerMask = CollisionLayers.Shootable | LayersConverter.GetLayerMask(LayerType.Item);
        gun.Force = 8;
        gun.BulletTrailSpeed = 160;
        gun.BulletTrailPrefab = Trail;
        // The effect at the port is separate from the rounds that Throw sends out, which get
        // another child at the same mark.
        gun.CasingSystem = ShotEffects.Casing(owner.Child("Port", weapon.Body.Mark(ItemMarks.EjectionPort)));
        gun.RecoilComponent = owner.Add(new PLMRecoil
        {
            Settings = kick, UpRecoilType = UpRecoilType.TorqueGun, TorqueAxisReversed = true,
            BackRecoil = owner.Child("Kick").At(0, 0.06f, 0).Turned(180).Transform,
        });
        // The spread copies the shared clips into a collection of this gun's own. The ammoSocket
        // of these sounds stays unset until Load has made the socket.
        gun.GunSounds = owner.Add(new PLMGunSounds
        {
            FiredVariations = [.. shots], OutOfAmmo = FirearmSounds.DryFire, SlideBack = FirearmSounds.Pump, SlideForward = FirearmSounds.Pump,
            AmmoInserted = ItemSounds.Ammunition, AmmoReleased = ItemSounds.Ammunition, minPitch = 0.95f,
        });
        gun.Fired.Wire(flash.Play);
        owner.Add(new PLMAmmoReleaseAction());
        grabbable.ShareWithFriends();
        owner.Add(new SharedShots { gun = gun });
        return owner.Add(gun);
    }

    /// <summary>
    /// The emitter is kept from starting by itself, so it throws nothing until the gun tells it to.
    /// </summary>
    private static ParticleEmitter Throw(PLMRayCastGun gun, WeaponModel weapon, Model round) =>
        ShotEffects.Ejected(gun.Object.Child("Rounds", weapon.Body.Mark(ItemMarks.EjectionPort)), round).StartingByItself(false);

    /// <summary>
    /// Adds the moving part and shows the chambered round on it, then hands back the same handle
    /// for the caller to store in CockingHandle. The weapon must have a slide model, and the gun
    /// must already be on its object beside a grabbable.
    /// </summary>
    private static PLMCockingHandle Handle(
        PLMFirearm gun, WeaponModel weapon, WeaponTypes kind, PLMCockingHandle handle, float travel, Hold? hold = null)
    {
        var part = GunHandles.Add(gun.Object, weapon.Slide!, gun.Object.Require<PLMGrabbable>(), handle, travel, hold);
        ChamberedRounds.Add(gun.Object, part, weapon, kind);
        return handle;
    }

    /// <summary>Seen through the ejection port, it goes back with every shot and with the charging handle.</summary>
    private static void AddBolt(PLMRayCastGun gun, WeaponModel weapon)
    {
        // The port's position on the body is where the closed bolt rests; both ends of its travel
        // are measured from here.
        var shut = weapon.Body.Mark(ItemMarks.EjectionPort).Position;
        var bolt = gun.Object.Child("Bolt").At(shut);
        bolt.Add(BoltInPort);
        gun.Bolt = bolt.Add(new PLMBolt { ForwardPosition = shut, BackwardPosition = shut + Vector3.Back * 0.036f, ForwardSpeed = 0.8f });
        // Gun and handle share one bolt, so a shot and a pull on the handle move the same part.
        gun.CockingHandle!.Bolt = gun.Bolt;
    }

    /// <summary>
    /// Makes the well, the wider mouth around it, the grip for pulling the magazine and the first
    /// full magazine. AmmoSocket is set early because the sounds, the mouth, AddPull and the
    /// magazine all refer to it.
    /// </summary>
    private static void Load(PLMRayCastGun gun, WeaponModel weapon, int rounds)
    {
        // Out of reach of hands, which would take the magazine where they mean the gun.
        var well = gun.Object.Child("Magazine well", weapon.Body.Mark(ItemMarks.Magazine)).OnLayer(LayerType.PlayerSensor);
        // Reaches from 0.02 to 0.18 below the magazine mark.
        well.Add(new SphereCollider { Radius = 0.08f, Center = Vector3.Down * 0.1f, IsTrigger = true });
        well.Add(new PLMStringSocketFilter { SocketType = weapon.Magazine!.Name });
        gun.AmmoSocket = well.Add(new PLMMagazineSocket { ScaleGrabbable = false });
        well.Add(new SharedSocket());
        gun.GunSounds!.ammoSocket = gun.AmmoSocket;

        // A fresh magazine that is held to a full gun has the old one drop.
        var mouth = well.Child("Mouth");
        // Reaches from 0.04 to 0.22 below the mark, 0.04 lower than the well, so a magazine
        // brought up from below meets the mouth first.
        mouth.Add(new SphereCollider { Radius = 0.09f, Center = Vector3.Down * 0.13f, IsTrigger = true });
        mouth.Add(new PLMStringSocketFilter { SocketType = weapon.Magazine!.Name });
        mouth.Add(new PLMAutoDropMagazine { MagazineSocket = gun.AmmoSocket });
        AddPull(gun, weapon.Magazine, well);
        // A sibling of the gun, not a child, and placed where the gun is. The parent must exist.
        var magazine = gun.Object.Parent!.Child("Magazine").At(gun.Transform.LocalPosition).OnLayer(LayerType.Item);
        Magazine(magazine, weapon, rounds).StartingSocket = gun.AmmoSocket;
    }

    /// <summary>Where the free hand takes the magazine out of a gun that the other holds.</summary>
    private static void AddPull(PLMRayCastGun gun, Model magazine, SceneObject well)
    {
        // Centred 0.02 above the magazine's lowest point and 0.04 high, the box covers just the
        // bottom of it. With a lowest point of -0.2 it spans -0.2 to -0.16 below the well.
        var foot = gun.Object.Child("Magazine foot").At(well.Transform.LocalPosition + Vector3.Up * (magazine.Bounds.Min.Y + 0.02f));
        foot.Add(new BoxCollider { Size = magazine.Bounds.Size with { Y = 0.04f }, IsTrigger = true });
        // Ties this grip to the gun's own grabbable, so that a hand reaching for an unheld gun
        // doesn't pull out its magazine.
        foot.Add(new PLMRequireOtherGrabbable { Grabbable = gun.Get<PLMGrabbable>()! });
        foot.Add(new PLMGrabbable { ShowGrabIndicator = false, RequireLineOfSight = false });
        foot.Add(new PLMGrabMagazine { MagSocket = gun.AmmoSocket! });
    }
}
