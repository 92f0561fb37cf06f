using Verdane.Game.TopDown;

namespace Verdane.Content.FrontEnds.TopDown;

/// <summary>The arrow that flies from a top-down bow.</summary>
public static class TopDownArrows
{
    public static readonly Template Arrow = new("FlyingArrow", root =>
    {
        var model = AmmoModels.Arrow;
        var tipReach = model.Bounds.Max.Z;
        root.OnLayer(LayerType.Arrow).Add(model);
        var tip = root.Add(new SphereCollider { Radius = 0.04f, Center = Vector3.Forward * tipReach });
        var body = root.Add(new Body { Mass = 0.05f, IsContinuous = true, IsInterpolated = true, AngularDrag = 4, Drag = 0.02f });
        root.Add(new PrefabPoolElementController());
        root.Add(new TopDownArrow
        {
            rigidbody = body,
            trailRenderer = root.Add(new TrailVisual
            {
                Lifetime = 0.22f,
                StartWidth = 0.07f,
                EndWidth = 0,
                StartColor = Palette.Cream.WithAlpha(0.7f),
                EndColor = Palette.Cream.WithAlpha(0),
            }),
            stabber = root.Add(new ArrowStabber
            {
                arrowRigidbody = body,
                stabCollider = tip,
                arrowColliders = [tip],
                layerMask = CollisionLayers.Shootable,
                stabDepth = (0.08f, 0.25f),
                stabberOffset = tipReach,
            }),
            hitController = root.Add(new ArrowEnemyHitController
            {
                lifeTimeController = root.Add(new PoolItemLifeTimeController { lifeTime = 30 }),
                buffOnHit = PlayerBuffs.Bleed,
            }),
            sounds = root.Add(new ArrowSoundsController
            {
                audioSource = root.Add(new SoundSource { Positional = 1, NearDistance = 8, FarDistance = 40 }),
                flyClip = MeleeSounds.LightSwing[0],
                hitClips = BowSounds.ArrowHit,
                minMaxArrowFlySoundVolume = (0.6f, 0.8f),
            }),
        });
    });
}
