/*
 * Builds a scoring board and a dummy that takes damage without dying. Both pass their root through
 * OfferToAim, share it over the network and give it a health component, while the solid shapes sit
 * on children in the Enemy layer. The board hangs its scoring triggers on a tilted face, and the
 * dummy answers damage with a sway, a knock and splinters.
 */
namespace Verdane.Content.Templates;

/// <summary>What the player can practise on.</summary>
internal static class PracticeTargets
{
    /// <summary>
    /// The rings become nested spheres, not bands. A point 0.2 from the centre lies within those
    /// for 2, 5 and 8 but outside the one for 10, so a hit can touch several.
    /// </summary>
    private static readonly (float Radius, int Points)[] Rings = [(0.5f, 2), (0.37f, 5), (0.24f, 8), (0.11f, 10)];

    public static readonly Template Bullseye = new("ShootingTarget", root =>
    {
        OfferToAim(root).Add(new NetObject());
        root.Add(Targets.Bullseye);
        root.Add(new ShootingTargetHealth
        {
            canBeShooted = true,
            damageLayerMask = LayersConverter.GetLayerMask(LayerType.Ignore_Raycast),
        });

        var face = root.Child("Face").At(0, 1.185f, 0.14f).Turned(0, pitch: -14);
        // Half the depth is taken off the centre, so one side of the box lies in the plane where
        // the rings are centred.
        face.OnLayer(LayerType.Enemy).Add(new BoxCollider { Size = new(1.1f, 1.1f, 0.14f), Center = new(0, 0, -0.07f) });
        FrontEnd.Current.Fittings.AddAimPoint(root, face.Transform);
        foreach (var (radius, points) in Rings)
        {
            // This layer must match the health's damageLayerMask above.
            var ring = face.Child($"Ring{points}").OnLayer(LayerType.Ignore_Raycast);
            ring.AddTrigger(radius);
            ring.Add(new ShootingTargetPointHolder { point = points });
        }
    });

    public static readonly Template Dummy = new("TargetDummy", root =>
    {
        OfferToAim(root).Add(new NetObject());

        // As close as a skin, since blades stop at it.
        var hull = root.Child("Hull").OnLayer(LayerType.Enemy);
        hull.Add(new CapsuleCollider { Radius = 0.07f, Height = 0.9f, Center = new(0, 0.45f, 0) });
        hull.Add(new SphereCollider { Radius = 0.18f, Center = new(0, 1.62f, 0) });

        // Nobody is to be held up by an arm.
        var arms = root.Child("Arms").OnLayer(LayerType.HitBox);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            // The two capsules overlap and make a trunk 0.6 wide, since each reaches 0.09 + 0.21
            // to its side.
            hull.Add(new CapsuleCollider { Radius = 0.21f, Height = 0.86f, Center = new(side * 0.09f, 1.03f, 0) });
            arms.Add(new CapsuleCollider
            {
                Radius = 0.08f, Height = 0.8f, Center = new(side * 0.38f, 1.26f, 0.07f), Axis = new(side * 0.75f, -0.08f, 0.13f),
            });
        }

        var body = root.Child("Body");
        body.Add(Targets.Dummy);
        var swaying = body.Add(new MotionPlayer());
        var thud = root.Add(new AudioEmiter());
        var health = root.Add(new TargetDummyHealth { IsImmortal = true, headTransform = root.Child("Head").At(0, 1.7f, 0).Transform });
        health.OnReceiveDamageEvent.Wire(() => swaying.Play(Sway));
        health.OnReceiveDamageEvent.Wire(() => thud.Play(ImpactSounds.Wood));
        health.OnReceiveDamageEvent.Wire(ShotEffects.Splinters(root.Child("Chest").At(0, 1.15f, 0)).Play);
    });

    /// <summary>
    /// Made on first use and then kept. The sine makes two and a half swings while the last factor
    /// fades them: -12.6 degrees at a tenth of the clip, 9.8 at three tenths, and none at the end.
    /// </summary>
    private static MotionClip Sway => field ??= MotionClip.Once("Sway", 0.8f, frame =>
        frame.Turn(BoneName.Self, -14 * MathF.Sin(frame.Progress * 2.5f * MathF.Tau) * (1 - frame.Progress), 0, 0));

    /// <summary>Lets the aim assist find the health at or below this object. By itself it knows only of enemies and players.</summary>
    public static SceneObject OfferToAim(SceneObject stand)
    {
        stand.OnLayer(LayerType.Interactable).AddTrigger(radius: 0.2f);
        return stand;
    }
}
