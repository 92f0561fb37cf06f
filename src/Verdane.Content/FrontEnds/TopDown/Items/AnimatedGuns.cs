/*
 * Equips a gun with what accompanies its shots and reloads: a moving slide, muzzle blast, ejected
 * casings, a dropped magazine, sounds and camera shake. Add is the way in and chooses by the
 * design, so a gun without a slide gets no animator and one without a magazine gets an empty
 * release. Sounds and shake hang on the gun's events, while the slide follows the animator
 * controller's triggers. The motion graph and the loose magazine templates are static and shared
 * between guns.
 */
namespace Verdane.Content.FrontEnds.TopDown;

/// <summary>What moves and sounds on a gun that its holder fires and reloads as a whole.</summary>
internal static class AnimatedGuns
{
    /// <summary>
    /// Both the child that AddSlide makes and the clips use this name. If they differed, the clips
    /// would not find the slide.
    /// </summary>
    private const string SlideName = "Slide";

    /// <summary>
    /// One template for each magazine model, made when first needed, so guns with the same magazine
    /// share it.
    /// </summary>
    private static readonly Dictionary<Model, Template> LooseMagazines = [];

    private static readonly MotionGraph Mechanism = DefineMechanism();

    public static void Add(GunParts parts)
    {
        var (root, gun, design, model) = (parts.Root, parts.Gun, parts.Design, parts.Model);
        gun.reloadSequence = root.Add(new ArcadeReloadSequence { timeToReload = design.ReloadSeconds });
        if (design.Model.Slide is { } slide)
            AddSlide(parts, slide);
        foreach (var (mark, part) in design.Model.Hinged)
            model.Child(mark, design.Model.Body.Mark(mark)).Add(part);

        AddEffects(parts);
        AddSounds(root, gun, design);
        // The limit itself is excluded: a kick of 2 gives no shake, 2.5 does.
        if (design.Kick > 2)
            AddShake(root, gun);
    }

    private static void AddSlide(GunParts parts, Model slide)
    {
        var (root, model) = (parts.Root, parts.Model);
        var part = model.Child(SlideName);
        part.Add(slide);

        // The hand on a pump goes with it.
        if (parts.Design.Model.Magazine is null && parts.OffHand is { } hand)
        {
            root.Add(new MovingOffHandPositionAdjuster
            {
                objectToFollow = part.Transform, parent = model.Transform, transformsToAdjust = [hand],
            });
        }

        // The graph is shared, but each gun gets its own player, placed on the model because the
        // slide is its child.
        root.Add(new FirearmAnimatorController { firearmBehavior = parts.Gun, animator = model.Add(new MotionPlayer(Mechanism)) });
    }

    private static void AddEffects(GunParts parts)
    {
        var (root, design, model) = (parts.Root, parts.Design, parts.Model);
        // Only the first ejection port counts, and a model without one ejects from its own origin.
        var port = design.Model.Body.MarksNamed(ItemMarks.EjectionPort).Select(mark => model.Child("Port", mark)).FirstOrDefault() ?? model;
        // A gun with a cycle sound ejects partway through the cycle: an interval of 0.9 s gives a
        // delay of 0.405 s. Without one the casing leaves almost at once.
        root.Add(new FirearmAdditionalEffectController
        {
            firearm = parts.Gun,
            onUseEffect = parts.Muzzle.Child("Blast").Add(new OnItemUseRotated { shootEffect = GunTemplates.Blast }),
            releasable = MagazineRelease(root, design, model),
            releaseController = root.Add(new CardridgeReleaseController
            {
                cardridgeSystem = design.Pellets > 1 ? ShotEffects.ShellCasing(port) : ShotEffects.Casing(port),
                releaseDelay = design.Cycle is null ? 0.02f : design.Interval * 0.45f,
            }),
        });
    }

    private static void AddShake(SceneObject root, FirearmBehavior gun) => gun.onUse.Wire(root.Add(new CameraShake
    {
        intensivity = 60,
        duration = 0.15f,
        posInfluence = new Vector3(0.08f),
        rotInfluence = new Vector3(0.3f),
    }).Shake);

    private static void AddSounds(SceneObject root, FirearmBehavior gun, GunDesign design)
    {
        var speaker = root.Add(new AudioEmiter());
        gun.onUse.Wire(() => speaker.Play(design.Shots));
        gun.onReload.Wire(() => speaker.Play(FirearmSounds.Reload));
        gun.onTriggerPressedWithoutAmmo.Wire(() => speaker.Play(FirearmSounds.DryFire));
        // With a cycle sound and an interval of 0.9 s this waits 0.315 s, so the sound starts
        // before the casing leaves at 0.405 s. Otherwise it is the casing that is heard, 0.45 s
        // after the shot.
        var afterShot = root.Add(new AfterItemUseDelayController
        {
            itemBehavior = gun,
            delay = design.Cycle is null ? 0.45f : design.Interval * 0.35f,
        });
        afterShot.OnUseDelay.Wire(
            () => speaker.Play(design.Cycle ?? Rng.Pick(design.Pellets > 1 ? FirearmSounds.ShellCasing : FirearmSounds.Casing)));
    }

    /// <summary>
    /// Returns a release in every case, so the effect controller's field is filled even for a gun
    /// without a magazine.
    /// </summary>
    private static IReleseable MagazineRelease(SceneObject root, GunDesign design, SceneObject model)
    {
        if (design.Model.Magazine is not { } magazine)
            return root.Add(new EmptyRelease());
        var seated = model.Child("Magazine", design.Model.Body.Mark(ItemMarks.Magazine));
        seated.Add(magazine);

        // A revolver's drum is tipped out at once; a box is pulled and flung.
        return design.Model.Slide is null
            ? root.Add(new MagReleaseController
            {
                magPrefab = LooseMagazine(magazine),
                dummyMagObject = seated,
                magReleasePoint = seated.Transform,
            })
            : root.Add(new AnimatedMagRelease { magPrefab = LooseMagazine(magazine), dummyMagObject = seated });
    }

    private static Template LooseMagazine(Model magazine) => LooseMagazines.GetOrMake(magazine, () => new(
        $"Loose {magazine.Name}",
        root =>
        {
            root.OnLayer(LayerType.Item).Scaled(WeaponTemplates.HeldScale).Add(magazine);
            // The collider is taken from the model's bounds, so it fits any magazine without
            // further numbers.
            root.Add(new BoxCollider { Center = magazine.Bounds.Center, Size = magazine.Bounds.Size });
            root.Add(new Body { Mass = 0.5f, PassesThrough = CollisionLayers.Creatures });
            root.Add(new BulletDropSoundPlayer { dropSounds = FirearmSounds.Casing, minVelocityToPlay = 1.5f });
            root.Add(new PrefabPoolElementController { mostAtOnce = 40 });
            root.Add(new MagazinePoolElementController());
        }));

    private static MotionGraph DefineMechanism()
    {
        var layer = new MotionLayer("Slide");
        var closed = layer.State("Closed", Slide("Closed", 0.1f, _ => 0));
        // Half a sine wave: 0 at the start, 1 halfway and 0 again at the end, so the slide goes
        // back and returns within one clip.
        var cycling = layer.State("Cycling", Slide("Cycling", 0.12f, progress => MathF.Sin(progress * MathF.PI)));
        // Ends fully back, which is where Released begins, so the slide does not jump between the
        // two.
        var locked = layer.State("Locked", Slide("Locked", 0.05f, progress => progress));
        var released = layer.State("Released", Slide("Released", 0.06f, progress => 1 - progress));
        layer.FromAnyTo(cycling).When(FirearmAnimatorController.Shot);
        layer.FromAnyTo(locked).When(FirearmAnimatorController.Empty);
        layer.FromAnyTo(released).When(FirearmAnimatorController.ClipRelease);
        layer.FromAnyTo(closed).When(FirearmAnimatorController.Idle);
        // These two carry no trigger, unlike the transitions above, and bring the slide back to
        // rest.
        cycling.To(closed);
        released.To(closed);
        return new MotionGraph("Gun mechanism", layer);
    }

    /// <summary>
    /// Turns a pull of 0 to 1 into a shift of up to 0.05 backwards. A quarter of the way through
    /// Cycling the pull is about 0.71 and the shift about 0.035.
    /// </summary>
    private static MotionClip Slide(string name, float seconds, Func<float, float> pull) =>
        MotionClip.Once(name, seconds, frame => frame.Shift(SlideName, Vector3.Back * 0.05f * pull(frame.Progress)));
}
