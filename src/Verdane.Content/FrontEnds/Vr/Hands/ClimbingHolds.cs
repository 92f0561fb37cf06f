/*
 * Turns objects into fixed holds for the hands, with AddStep building on AddHold for those that
 * can be climbed.
 */
using Verdane.Game.Pellam;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>What hands climb by.</summary>
internal static class ClimbingHolds
{
    public static readonly Model Rung = new("Climbing rung", m =>
    {
        // The bar stands 0.1 in front of the ends of its two brackets, which leaves room for
        // fingers behind it.
        m.Limb(new(-0.3f, 0, 0.04f), new(0.3f, 0, 0.04f), 0.018f, 0.018f, Palette.Steel);
        m.Limb(new(0.3f, 0, -0.06f), new(0.3f, 0, 0.04f), 0.016f, 0.016f, Palette.Steel).MirrorX();
    });

    /// <summary>Something to climb by.</summary>
    public static PLMGrabbable AddStep(SceneObject step, Model model, SurfaceType surface)
    {
        // AddHold adds no collider of its own, so a caller that skips this step has to bring one.
        step.AddBox(model);
        step.Tagged(GameTags.Climbable).Add(new PLMClimbable());
        return AddHold(step, model, surface);
    }

    /// <summary>Something to hold on to that stays where it is.</summary>
    public static PLMGrabbable AddHold(SceneObject hold, Model model, SurfaceType surface)
    {
        hold.Add(new ObjectSurface { SurfaceType = surface });
        hold.Add(model);
        var thing = hold.Add(new PLMGrabbable { Stationary = true, HoldType = PLMHoldType.ManyHands, ForceGrabbable = false });
        HandSigns.AddGlow(thing, model);
        return thing;
    }
}
