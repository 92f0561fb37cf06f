/*
 * Builds the "Legs" layer from three parts: the gaits, the campfire and death with getting up.
 * Build makes the Afoot group first, since the other parts lead back into it. Movement parameters
 * choose among idling, going ahead and strafing, while SitDown, IsDead and GetUp take the body out
 * of walking.
 */
using static Verdane.Game.Player.BodyParameters;
using static Verdane.Game.TopDown.TopDownMotion;

namespace Verdane.Content.FrontEnds.TopDown;

/// <summary>The base layer of the player's graph: getting about, sitting at a fire and dying.</summary>
internal static class PlayerLegs
{
    /// <summary>The magnitude at which the gait is a plain walk.</summary>
    public const float WalkingPace = 0.12f;

    /// <summary>
    /// Setting off takes more than stopping: at a magnitude of 0.037 a standing player stays idle
    /// and a moving one keeps moving, so the gait does not flicker.
    /// </summary>
    private const float SetsOffAbove = 0.04f;
    private const float StopsBelow = 0.035f;
    private const float SidewaysDegrees = 15;

    /// <summary>How much faster than life the player moves, since a natural pace feels slow from above.</summary>
    private const float Briskness = 1.15f;

    private const float QuickFade = 0.08f;

    public static MotionLayer Build()
    {
        var legs = new MotionLayer("Legs");
        var afoot = AddGaits(legs.Group("Afoot"));
        AddCampfire(legs, afoot);

        var dead = legs.State("Dead", MovementClips.Death);
        var getUp = legs.State("GetUp", MovementClips.GetUp).Speed(1.5f);
        legs.FromAnyTo(dead).When(IsDead);
        // Dead has no transition of its own, so this is the way out of it. Requiring !IsDead keeps
        // it from competing with the line above.
        legs.FromAnyTo(getUp).When(GetUp, !IsDead).Fade(0);
        getUp.To(afoot);
        // A second way out, so that a player who already moves need not wait for the clip to end.
        getUp.To(afoot).When(MoveMagnitude > SetsOffAbove);
        return legs;
    }

    private static MotionGroup AddGaits(MotionGroup afoot)
    {
        var idle = afoot.State("Idle", MovementClips.Idle);
        // Clips are mixed between neighbouring points: a magnitude of 0.21 lies halfway between
        // walk and run.
        var gaits =
            new LineBlend(MoveMagnitude, (WalkingPace, MovementClips.Walk), (0.3f, MovementClips.Run), (0.6f, MovementClips.Sprint));
        var ahead = afoot.State("Ahead", gaits).Speed(Briskness).Speed(SpeedPercentage);
        var strafe = afoot.State("Strafe", Strafes()).Speed(SpeedPercentage);

        // Someone who sets off while aiming meets this condition and the next, so the strafe is
        // listed first.
        idle.To(strafe).When(MoveMagnitude > SetsOffAbove, IsZoom).Fade(QuickFade);
        idle.To(ahead).When(MoveMagnitude > SetsOffAbove).Fade(QuickFade);
        ahead.To(idle).When(MoveMagnitude < StopsBelow).Fade(0.12f);
        strafe.To(idle).When(MoveMagnitude < StopsBelow).Fade(QuickFade);
        // Aiming causes a strafe unless the player sprints, but an angle beyond 15 degrees does so
        // in any case. The way back needs an angle within 15 degrees and either no aiming or a
        // sprint.
        ahead.To(strafe).When(IsZoom, !IsSprinting).Fade(QuickFade);
        ahead.To(strafe).When(MoveAngle > SidewaysDegrees).Fade(QuickFade);
        ahead.To(strafe).When(MoveAngle < -SidewaysDegrees).Fade(QuickFade);
        strafe.To(ahead).When(!IsZoom, MoveAngle < SidewaysDegrees, MoveAngle > -SidewaysDegrees);
        strafe.To(ahead).When(IsSprinting, MoveAngle < SidewaysDegrees, MoveAngle > -SidewaysDegrees);
        return afoot;
    }

    private static LineBlend Strafes()
    {
        // The clips stand in a circle at equal steps, starting with straight ahead. With eight,
        // the steps run from -4 to 4, or -180 to 180 degrees, and both ends take clip 4, so the
        // blend has no seam behind the player. The ends match in this way only for an even count.
        var count = MovementClips.Strafes.Count;
        var points = Enumerable.Range(-count / 2, count + 1)
            .Select(step => (step * 360f / count, (Motion)MovementClips.Strafes[(step + count) % count]));
        return new LineBlend(MoveAngle, [.. points]);
    }

    private static void AddCampfire(MotionLayer legs, MotionGroup afoot)
    {
        var sitting = legs.Group("Sitting");
        var sitDown = sitting.State("SitDown", CampfireClips.SitDown);
        var seated = sitting.State("Seated", CampfireClips.Seated);
        var startBaking = sitting.State("StartBaking", CampfireClips.StartBaking);
        var baking = sitting.State("Baking", CampfireClips.Baking);
        var endBaking = sitting.State("EndBaking", CampfireClips.EndBaking);
        var standUp = legs.State("StandUp", CampfireClips.StandUp).Speed(1.4f);

        afoot.To(sitting).When(SitDown).Fade(QuickFade);
        // Leaves from the whole group, so the player can stand up in the middle of baking without
        // passing through EndBaking.
        sitting.To(standUp).When(!SitDown);
        standUp.To(afoot).After(0.85f);
        sitDown.To(seated);
        seated.To(startBaking).When(Baking);
        startBaking.To(baking);
        baking.To(endBaking).When(!Baking);
        endBaking.To(seated);
    }
}
