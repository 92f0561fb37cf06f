/*
 * Builds the templates for bullets, smoke, hit marks, stains and wounds as static fields, where a
 * template is a name and a function that fills a root object. Marks and stains go through
 * AddDecal, which puts the projected picture on a child and fits it anew on OnDisplay. Mark then
 * wires a burst and a sound to that same event, while Stain adds neither. Wound projects no
 * picture: its decal turns a child that holds the spray.
 */
namespace Verdane.Content.Templates;

/// <summary>The effects that are kept in pools, and the marks that hits leave.</summary>
internal static class CombatEffects
{
    /// <summary>The pool that firearms take their bullets from.</summary>
    public const EffectTag BulletTag = EffectTag.Dunno;

    public static readonly Template Bullet = new("Bullet", root => root.Add(new PoolRendererWithComponents
    {
        renderers = [ShotEffects.BulletTrail(root)],
        additionalComponents = [root.Add(new BulletController())],
    }));

    public static readonly Template Baking = new("BakingSmoke", root => FireEffects.Frying(root));
    public static readonly Template Burning = new("BurningSmoke", root => FireEffects.Smoke(root, 0.3f));

    public static readonly Template HoleInGround =
        Mark("HoleInGround", DecalMaterials.BulletHole, 0.22f, ShotEffects.DustImpact, ImpactSounds.Earth);
    public static readonly Template HoleInWall =
        Mark("HoleInWall", DecalMaterials.BulletHole, 0.16f, ShotEffects.SparkImpact, ImpactSounds.Stone);
    public static readonly Template Cut = Mark("Cut", DecalMaterials.Slash, 0.5f, ShotEffects.Splinters, ImpactSounds.Wood);
    public static readonly Template TomatoStain = Stain("TomatoStain", DecalMaterials.BloodSplat, Color.White);
    public static readonly Template CarrotStain = Stain("CarrotStain", DecalMaterials.AcidSplat, new Color(1, 0.55f, 0.1f));
    public static readonly Template PetrolStain = Stain("PetrolStain", DecalMaterials.Scorch, Color.White);

    public static readonly Template Wound = new("Wound", root =>
    {
        var spray = root.Child("Spray");
        var (blood, dust) = (ShotEffects.BloodHit(spray), ShotEffects.DustImpact(spray));
        // Both emitters start by themselves when their object becomes active, so the regional
        // handler can trade blood for dust by switching objects alone.
        blood.PlaysOnEnable = dust.PlaysOnEnable = true;
        root.AddRegional(new ChinaReleaseObjectHandler { objectsToDisable = [blood.Object], objectsToEnable = [dust.Object] });
        root.Add(new BloodDecal { decalObject = spray, shouldBeScaled = false, shouldFaceOriginDirection = true });
    });

    /// <summary>Sized to be seen from above, whatever the calibre.</summary>
    private static Template Mark(
        string name, Material picture, float size, Func<SceneObject, ParticleEmitter> addBurst, SoundClip[] sounds) =>
        new(name, root =>
        {
            // Width and height follow the front end's scale, so a ground hole of 0.22 at a scale
            // of 2 is shown at 0.44. The depth of 0.3 stays as it is.
            var shown = size * FrontEnd.Current.Fittings.MarkScale;
            var decal = AddDecal(root, new TarsilProjectedDecal { Material = picture, Size = new(shown, shown, 0.3f) }, scaled: false);
            var emitter = root.Add(new AudioEmiter());
            decal.OnDisplay.Wire(addBurst(root).Play);
            decal.OnDisplay.Wire(() => emitter.Play(sounds, volume: 0.5f));
        });

    /// <summary>
    /// Size is left unset here, since the decal scales a stain, whereas a mark keeps the size it
    /// was given.
    /// </summary>
    private static Template Stain(string name, Material picture, Color tint) =>
        new(name, root => AddDecal(root, new TarsilProjectedDecal { Material = picture, Tint = tint }, scaled: true));

    private static Decal AddDecal(SceneObject root, TarsilProjectedDecal mark, bool scaled)
    {
        var decal = root.Add(new Decal { decalObject = root.Child("Mark").Add(mark).Object, shouldBeScaled = scaled });
        // The material has to be set on the mark before this method is called, since it alone
        // decides which way the picture is thrown. It is read once, while the way and the struck
        // object are read at each display.
        var isCut = mark.Material == DecalMaterials.Slash;

        // The blade is still in the cut, and the gun may all but touch the wall. Neither is to be marked itself.
        mark.Layers = ~LayersConverter.GetLayerMask(LayerType.Item);

        // A blade comes from the side, and cuts what is before it.
        decal.OnDisplay.Wire(() => mark.Fit(isCut ? -decal.Transform.Forward : decal.Way, decal.Struck));
        return decal;
    }
}
