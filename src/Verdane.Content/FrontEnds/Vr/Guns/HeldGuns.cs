/*
 * Turns a gun's parts into one that hands can hold, work and fire. Add encloses the body in
 * colliders, creates the firing component with its recoil and sounds, and wraps them in a
 * GunDraft. MechanismOf then picks the builder for the design, and GunDraft.Finish wires up what
 * that builder left in the draft, so this order must hold. The root needs its BoxCollider and
 * PLMGrabbable beforehand. Bullets come from a pool that AddBullets puts in the scene, apart from
 * the guns.
 */
using Verdane.Game.Pellam;
using Verdane.Game.VrWeapons;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>What makes the game's guns ones that hands load, work and fire: parts that move, rounds that fly, and a kick.</summary>
internal static class HeldGuns
{
    // Ranges are made for the view from above, which ends much sooner than the eyes do.
    private const float StoryReach = 3;
    /// <summary>
    /// Multiplies the design's range just as StoryReach does: a range of 10 becomes 30 in the story
    /// and 20 in a duel.
    /// </summary>
    private const float DuelReach = 2;

    private const float PulledTrigger = 18;

    /// <summary>
    /// Guns of one design share one settings object, so changing it through one gun changes the
    /// kick of the others.
    /// </summary>
    private static readonly Dictionary<GunDesign, PLMRecoilSettings> Kicks = [];

    private static readonly Template Bullet = new("Bullet", root =>
    {
        ShotEffects.BulletTrail(root);
        root.Add(new PLMBullet());
        root.Add(new PLMBulletTracker());
    });

    public static void AddBullets(SceneDraft scene) => scene.Child("Bullets").Add(new BulletTrackerPoolController { bulletPrefab = Bullet });

    public static void Add(GunParts parts)
    {
        var (root, design) = (parts.Root, parts.Design);
        // The root's existing box is resized to become the barrel's, and the item physics gets it
        // together with the new grip box.
        parts.Gun.ItemPhysics.colliders = Enclose(root, design.Model.Body.Bounds, root.Require<BoxCollider>());
        root.AddGrabPoints(design.Model.Whole, holds: Holds.PistolGrip);
        var grabbable = root.Require<PLMGrabbable>();
        grabbable.RequireLineOfSight = false;

        // The hand that loads it wants to see which part it will get.
        grabbable.HandGrabbed.Wire(() => grabbable.ShowGrabIndicator = false);
        // Undoes the line above once no hand is left on the grip, so that a gun lying about shows
        // its indicator again.
        grabbable.HandFullReleased.Wire(() => grabbable.ShowGrabIndicator = true);

        var gun = AddMechanism(parts);
        var sounds = AddSounds(parts);
        gun.GunSounds = sounds;
        var proxy = root.Add(new WeaponBehaviorToPLMGunProxy { plmGun = gun, firearmBehavior = parts.Gun });
        root.Add(new GunRangeBalancer { gun = gun, gunRange = new(story: design.Range * StoryReach, pvp: design.Range * DuelReach) });
        root.Add(new PLMGunDisablerOnDeath { gun = gun, firearmBehavior = parts.Gun });
        root.Add(new CustomLODToWeaponProxy { weaponBehavior = parts.Gun, components = [gun] });
        var blast = parts.Muzzle.Child("Blast").Add(new OnItemUseRotated { shootEffect = GunTemplates.Blast });
        parts.Gun.OnUseAt += blast.OnUseAt;

        // With several sight marks each gets a child, but the last one becomes gun.Sight. With
        // none, Sight is left alone.
        foreach (var sight in design.Model.Body.MarksNamed(ItemMarks.Sight))
            gun.Sight = parts.Model.Child(ItemMarks.Sight, sight).Transform;

        var draft = new GunDraft(parts, gun, proxy, sounds);
        // Must run before Finish, which requires the cocking handle and reads the rounds' socket,
        // the stabilizer and the list of holds that the mechanism fills in.
        MechanismOf(design)(draft);
        draft.Finish(HeldReadouts.AddToGun(parts));
        parts.Model.OnLayer(LayerType.Item);
    }

    /// <summary>
    /// Has a box enclose the barrel and what is in line with it, and adds another for the grip, which leaves room for a magazine.
    /// </summary>
    public static List<Collider> Enclose(SceneObject gun, Bounds body, BoxCollider barrel)
    {
        const float underside = 0.036f;
        var upper = new Bounds(body.Min with { Y = underside }, body.Max);
        (barrel.Center, barrel.Size) = (upper.Center, upper.Size);
        // Fills the height between the body's lowest point and the underside. A lowest point of
        // -0.1 gives a height of 0.136 centred at -0.032. The body has to reach below 0.036, or
        // the height would not be positive.
        var grip = gun.Add(new BoxCollider
        {
            Size = new(0.04f, underside - body.Min.Y, 0.06f), Center = new(0, (underside + body.Min.Y) / 2, -0.01f),
        });
        return [barrel, grip];
    }

    /// <summary>The second hand holds the muzzle down, so a shot must be stronger to be felt in two.</summary>
    public static PLMRecoilSettings Kick(string name, float up, float back) => new()
    {
        AssetName = name, ImpulseForce = true, UpForce = up, BackwardsForce = back, MaxUpForce = up * 5, MaxBackForce = back * 8,
        UseTwoHandRecoilForce = true, TwoHandUpForce = up * 4, TwoHandBackwardsForce = back * 4,
        UseTwoHandMaxUpforce = true, TwoHandMaxUpForce = up * 20,
    };

    /// <summary>
    /// The first match wins, so the order matters. A bolt action is taken out before the test for a
    /// slide without a magazine, which would otherwise claim one that has no magazine model. Hinged
    /// barrels come before a hinged hammer, so a gun with both breaks open. What is left is fed
    /// from a magazine.
    /// </summary>
    private static Action<GunDraft> MechanismOf(GunDesign design) => design switch
    {
        { IsBoltAction: true } => FilledGuns.AddBolt,
        { Model.Magazine: null, Model.Slide: not null } => FilledGuns.AddPump,
        _ when design.Model.Hinged.ContainsKey(ItemMarks.Barrels) => OpeningGuns.AddBreakAction,
        _ when design.Model.Hinged.ContainsKey(ItemMarks.Hammer) => OpeningGuns.AddRevolver,
        _ => MagazineGuns.Add,
    };

    private static PLMGunBase AddMechanism(GunParts parts)
    {
        var (root, design) = (parts.Root, parts.Design);
        // Pellets are tested first, so an automatic gun with several of them is still a
        // PLMShotgun. An automatic gun of the pistol type falls through to PLMPistol.
        var gun = root.Add<PLMGunBase>(design switch
        {
            { Pellets: > 1 } => new PLMShotgun { NumberOfPellets = design.Pellets, ShotRadius = design.Spread },
            { IsAutomatic: true } when parts.Gun.AdditionalType != WeaponTypes.Pistol => new PLMAutomaticGun { FireType = FireType.Automatic },
            _ => new PLMPistol(),
        });
        gun.itemBehavior = parts.Gun;
        gun.BulletOrigin = parts.Muzzle.Transform;
        // The caps only touch slow guns: an interval of 1 gives 0.2 here and 0.09 for cycling,
        // while one of 0.05 is used as it is for both.
        gun.Cooldown = MathF.Min(design.Interval, 0.2f);
        gun.CyclingTime = MathF.Min(design.Interval, 0.09f);
        (gun.BarrelRange, gun.NoAmmoRange) = (design.Range, 0);
        (gun.BulletSpeed, gun.BulletLife) = (GunTemplates.BulletSpeed, StoryReach * design.Range / GunTemplates.BulletSpeed + 0.5f);
        var port = parts.Model.Child("Port", design.Model.Body.Mark(ItemMarks.EjectionPort));
        ThrownRounds.Add(gun, port);
        gun.TriggerAnimator = GunHandles.AddTrigger(parts.Model, design.Model)
            .Add(new PLMTriggerAnimator { EndRotation = Quaternion.FromEuler(PulledTrigger, 0, 0) });
        gun.RecoilComponent = root.Add(new PLMRecoil
        {
            Settings = KickOf(design), UpRecoilType = UpRecoilType.TorqueGun, TorqueAxisReversed = true,
            BackRecoil = root.Child("Kick").At(0, 0.06f, 0).Turned(180).Transform,
        });
        return gun;
    }

    private static GunSounds AddSounds(GunParts parts)
    {
        var speaker = parts.Root.Add(new AudioEmiter());
        // Decided by the design's Cycle alone and not by which mechanism is built, so a bolt
        // action with a Cycle gets the pump sounds too.
        var isPump = parts.Design.Cycle is not null;
        return parts.Root.Add(new GunSounds
        {
            weaponBehavior = parts.Gun, fireEmiter = speaker, outOfAmmoEmiter = speaker, reloadEmiter = speaker,
            FiredVariations = [.. parts.Design.Shots], OutOfAmmo = FirearmSounds.DryFire,
            AmmoInserted = FirearmSounds.MagazineIn, AmmoReleased = FirearmSounds.MagazineOut,
            SlideBack = isPump ? FirearmSounds.PumpBack : FirearmSounds.SlideBack,
            SlideForward = isPump ? FirearmSounds.PumpForward : FirearmSounds.SlideForward,
        });
    }

    /// <summary>
    /// A kick of 1 gives 0.12 up and 0.35 back, with maxima of 0.6 and 2.8. For two hands that
    /// becomes 0.48 and 1.4, with 2.4 as the upward maximum.
    /// </summary>
    private static PLMRecoilSettings KickOf(GunDesign design) => Kicks.GetOrMake(
        design, () => Kick($"{design.Model.Whole.Name} kick", 0.12f * design.Kick, 0.35f * design.Kick));
}
