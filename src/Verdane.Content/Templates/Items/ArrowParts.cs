/*
 * Assembles the parts an arrow needs to fly and hit, and returns those that callers may want to
 * adjust further. Add measures the model once, and both the tip collider and the stabber are
 * placed by that length. The pool controller and the 30 second lifetime go on the same root.
 */
namespace Verdane.Content.Templates;

/// <summary>What has an arrow fly, whistle, strike and stick, on any front-end.</summary>
internal sealed record ArrowParts(
    Body Body, TrailVisual Trail, ArrowStabber Stabber, ArrowEnemyHitController Hits, ArrowSoundsController Sounds)
{
    public static ArrowParts Add(SceneObject root, Model model, float tipRadius, float trailWidth)
    {
        // The model must point along Z with its tip at the far end. If it ends at 0.7, the sphere
        // is centred there and reaches tipRadius beyond it, and the stabber gets the same 0.7 as
        // its offset.
        var tipReach = model.Bounds.Max.Z;
        root.OnLayer(LayerType.Arrow).Add(model);
        var tip = root.Add(new SphereCollider { Radius = tipRadius, Center = Vector3.Forward * tipReach });
        // Continuous collision keeps a thin, fast arrow from skipping through a wall between two
        // physics steps.
        var body = root.Add(new Body { Mass = 0.05f, IsContinuous = true, IsInterpolated = true, AngularDrag = 4, Drag = 0.02f });
        root.Add(new PrefabPoolElementController());
        return new ArrowParts(
            body,
            root.Add(new TrailVisual
            {
                Lifetime = 0.22f,
                StartWidth = trailWidth,
                EndWidth = 0,
                StartColor = Palette.Cream.WithAlpha(0.7f),
                EndColor = Palette.Cream.WithAlpha(0),
            }),
            root.Add(new ArrowStabber
            {
                arrowRigidbody = body,
                stabCollider = tip,
                arrowColliders = [tip],
                layerMask = CollisionLayers.Shootable,
                stabDepth = (0.08f, 0.25f),
                stabberOffset = tipReach,
            }),
            root.Add(new ArrowEnemyHitController
            {
                lifeTimeController = root.Add(new PoolItemLifeTimeController { lifeTime = 30 }),
                buffOnHit = PlayerBuffs.Bleed,
            }),
            root.Add(new ArrowSoundsController
            {
                audioSource = root.Add(new SoundSource { Positional = 1, NearDistance = 8, FarDistance = 40 }),
                flyClip = MeleeSounds.LightSwing,
                hitClips = BowSounds.ArrowHit,
                minMaxArrowFlySoundVolume = (0.6f, 0.8f),
            }));
    }
}
