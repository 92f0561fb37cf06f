using Verdane.Game.Pellam;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>What tells a player what the hands can do: rings, a glow, and pale hands.</summary>
internal static class HandSigns
{
    private const float FurthestRing = 8;

    /// <summary>What a thing is shown in while a hand could take it.</summary>
    public static readonly Material Glow = new()
    {
        Name = "GrabbableHighlight", Overlay = Palette.Lamplight, OverlayAmount = 0.25f, Emission = Palette.Lamplight * 0.2f,
    };

    private static readonly Material Light = new()
    {
        Name = "Grab ring", Blend = BlendMode.Alpha, IsLit = false, IsFogged = false, IgnoresDepth = true, Color = Color.White.WithAlpha(0.8f),
    };

    private static readonly Material Pale = new() { Name = "Ghost hand", Blend = BlendMode.Alpha, Color = Palette.Blue.WithAlpha(0.35f) };

    private static readonly Material Inviting = new()
    {
        Name = "Hand on a grip", Blend = BlendMode.Alpha, Color = Palette.Lamplight.WithAlpha(0.7f), Emission = Palette.Lamplight * 0.8f,
    };

    private static readonly Model Ring = new("Grab ring", m => m.Torus(0.026f, 0.002f, Palette.Lamplight, 20, 4).Turn(x: 90));

    /// <summary>Rings the place where a hand would take hold.</summary>
    public static PLMRingHighlight AddRing(SceneObject owner, float size = 1)
    {
        var ring = owner.Child("Grab ring").Scaled(0);
        ring.Add(new MeshVisual(Ring.Mesh, Light) { CastsShadows = false, Enabled = false });
        return ring.Add(new PLMRingHighlight
        {
            HoverScale = new(size), UnhoverScale = new(size * 0.4f), ScaleSpeed = 0.2f, Distance = FurthestRing, RequireLineOfSight = false,
        });
    }

    /// <summary>Has a thing of one piece light up under a hand. What is made of several is ringed, since they come and go.</summary>
    public static void AddGlow(PLMGrabbable thing)
    {
        if (thing.Object.GetAllInChildren<MeshVisual>(includeInactive: true).Count == 1)
        {
            thing.GrabIndicator = thing.Object.Add(
                new PLMMeshGlowHighlight { Glow = Glow, HoverPosition = PLMHoverPosition.Self, LookAtCamera = false });
        }
    }

    /// <summary>Has something light up under a hand that stays where it is, and that only this model is drawn of.</summary>
    public static void AddGlow(PLMGrabbable thing, Model model)
    {
        var lit = thing.Object.Child("Lit").Scaled(1.01f);
        lit.Add(new MeshVisual(model.Mesh, Glow) { CastsShadows = false, Enabled = false });
        thing.GrabIndicator = lit.Add(new PLMMeshRendererHighlight { HoverPosition = PLMHoverPosition.Self, LookAtCamera = false });
    }

    /// <summary>A hand of light for where a real one could be.</summary>
    public static HandFingersIKHolder AddPreview(SceneObject owner, bool isLeft)
    {
        var hand = HandTemplates.AddBones(owner.Inactive(), isLeft, out var bones);
        owner.Add(new SkinnedVisual { Mesh = HandModels.For(isLeft).Bare, Bones = bones, Material = Inviting, CastsShadows = false });
        return ReachingFingers.AddTo(hand);
    }

    /// <summary>Shows where a controller is while a wall holds up the hand that should be there.</summary>
    public static void AddGhost(PLMHandGrabber hand)
    {
        var ghost = hand.TrackedController.Object.Child("Ghost hand").Inactive();
        var model = HandModels.For(hand.HandSide == PLMHandSide.Left);
        var bones = ghost.Add(new BoneTree(model.Skeleton)).Transforms;
        ghost.Add(new SkinnedVisual { Mesh = model.Bare, Bones = bones, Material = Pale, CastsShadows = false });
        hand.Object.Add(new PLMGhostHand { GhostHand = ghost.Transform, ActualHand = hand.Transform, DisplayGhostHand = true });
    }
}
