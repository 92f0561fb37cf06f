/*
 * Builds the motion graphs for menu characters and cameras. The two clip arrays drive the
 * character graphs: a clip's place in its array decides the parameter value that starts it.
 * AddPastimes adds the same seated states to a whole layer for Seated and to a group inside
 * SeatedOrAfoot, which adds standing up, walking and sitting down. The arrays must stay above the
 * graphs, which read them while the static fields are being set.
 */
namespace Verdane.Content.Clips;

/// <summary>How the menus' characters and cameras move.</summary>
internal static class MenuMotions
{
    /// <summary>
    /// Order matters: the first clip answers to 1, the second to 2 and the third to 3.
    /// </summary>
    public static readonly MotionClip[] StandingVariants = [SocialClips.LookingOut, SocialClips.Yawning, SocialClips.Greeting];

    /// <summary>
    /// Order matters: a clip's index is its action id. Cooking and SkeweringFood also pass 1 and 2
    /// to their StartAction event, so reordering means changing those numbers too.
    /// </summary>
    public static readonly MotionClip[] SeatedActions = [LobbyClips.Idle, LobbyClips.Cooking, LobbyClips.SkeweringFood];

    public static readonly MotionGraph Standing = BuildStanding();

    public static readonly MotionGraph Seated = new("LobbyCharacter", AddPastimes(new MotionLayer("Body")));

    /// <summary>The pastimes of somebody who sits in a menu, and can also get up and walk.</summary>
    public static readonly MotionGraph SeatedOrAfoot = BuildSeatedOrAfoot();

    /// <summary>Glides a camera between framings, given in the order of the modes as shifts and turns from where it rests.</summary>
    public static MotionGraph Framings(float glideSeconds, params (Vector3 Shift, Vector3 Turn)[] framings)
    {
        var layer = new MotionLayer("Framing");
        // ToList is needed because State adds to the layer: a lazy query would add the states
        // again at each pass.
        var states = framings
            .Select((framing, mode) => layer.State($"{(MenuModelCamMode)mode}", Drift(framing.Shift, framing.Turn))).ToList();
        // A reset cuts to the first framing without a glide. At least one framing is required, as
        // an empty list throws here.
        layer.FromAnyTo(states[0]).When(MenuModelCameraAnimator.Reset).Fade(0);
        foreach (var (mode, target) in states.Index())
        {
            // Leaves out the target itself, so a framing does not glide to itself. Three framings
            // give six transitions.
            foreach (var state in states.Where(state => state != target))
                state.To(target).When(MenuModelCameraAnimator.Mode.Is(mode)).Fade(glideSeconds);
        }

        return new MotionGraph("MenuCamera", layer);
    }

    /// <summary>Holds a framing as a hand would, not quite still.</summary>
    private static MotionClip Drift(Vector3 shift, Vector3 turn) => MotionClip.Loop("Framing", seconds: 16, frame =>
    {
        // One full circle per loop, so the end meets the start. A quarter of the way in, at 4 s,
        // the camera is 0.025 to the side and turned by -0.25.
        var (sine, cosine) = MathF.SinCos(frame.Progress * MathF.Tau);
        frame.Shift(BoneName.Self, shift + new Vector3(0.025f * sine, 0.01f * cosine, 0));
        frame.Turn(BoneName.Self, turn.X, turn.Y - 0.25f * sine, turn.Z);
    });

    private static MotionGraph BuildStanding()
    {
        var layer = new MotionLayer("Body");
        var idle = layer.State(MenuPlayerModelAnimator.IdleAnimationClipName, MovementClips.Idle);
        layer.FromAnyTo(idle).When(MenuPlayerModelAnimator.ForceDefaultIdleHash);
        foreach (var (index, clip) in StandingVariants.Index())
        {
            var variant = layer.State(clip.Name, clip);
            // Counts from 1, so that 0 picks no variant and leaves the idle playing.
            idle.To(variant).When(MenuPlayerModelAnimator.IdeTypeHash.Is(index + 1)).Fade(0.5f);
            variant.To(idle).After(0.92f).Fade(0.5f);
        }

        return new MotionGraph("MenuCharacter", layer);
    }

    /// <summary>
    /// Generic so that the caller gets back the layer or group it passed in, with its own type.
    /// </summary>
    private static T AddPastimes<T>(T seated) where T : MotionGroup
    {
        var still = seated.State("Still", CampfireClips.Seated);
        foreach (var (id, clip) in SeatedActions.Index())
        {
            var action = seated.State(clip.Name, clip).Watch<NextLobbyAction>();
            // Asks for the idle flag to be off as well, since that same flag sends an action back
            // to Still.
            still.To(action)
                .When(!LobbyCharacterAnimationController.IdleStateHash, LobbyCharacterAnimationController.ActionIdHash.Is(id)).Fade(0.4f);
            action.To(still).When(LobbyCharacterAnimationController.IdleStateHash).Fade(0.5f);
            action.To(still).After(0.98f).Fade(0.3f);
        }

        return seated;
    }

    private static MotionGraph BuildSeatedOrAfoot()
    {
        var body = new MotionLayer("Body");
        var seated = AddPastimes(body.Group("Seated"));
        var standUp = body.State("StandUp", CampfireClips.StandUp);
        var afoot = body.Group("Afoot");
        var sitDown = body.State("SitDown", CampfireClips.SitDown);
        // StandUp and SitDown do not test CampfireRest themselves, so a change of mind midway
        // takes effect after the movement, once Afoot or Seated is reached.
        seated.To(standUp).When(!BodyParameters.CampfireRest).Fade(0.3f);
        standUp.To(afoot).After(0.9f);
        afoot.To(sitDown).When(BodyParameters.CampfireRest).Fade(0.25f);
        sitDown.To(seated);

        var idle = afoot.State("Idle", MovementClips.Idle);
        // Blends by speed first, then by direction. AllRound covers -180 to 180 in steps of 45 and
        // wraps negative steps, so -90 uses clip 6, and both ends use clip 4, which hides the seam
        // straight behind.
        var paces = new LineBlend(
            BodyParameters.MoveMagnitude,
            (0.5f, AllRound(MovementClips.Walk, MovementClips.Steps)),
            (1, AllRound(MovementClips.Run, MovementClips.Strafes)));
        var walk = afoot.State("Walk", paces).Speed(BodyParameters.SpeedPercentage);
        // Starts above 0.1 but stops below 0.08, so a value hovering around one threshold does not
        // flicker between the states.
        idle.To(walk).When(BodyParameters.MoveMagnitude > 0.1f).Fade(0.2f);
        walk.To(idle).When(BodyParameters.MoveMagnitude < 0.08f).Fade(0.25f);
        return new MotionGraph("CampSurvivor", body);
    }

    /// <summary>A gait in every direction.</summary>
    private static LineBlend AllRound(MotionClip ahead, IReadOnlyList<MotionClip> others) => new(
        BodyParameters.MoveAngle,
        [.. Enumerable.Range(-4, 9).Select(step => (step * 45f, (Motion)(step == 0 ? ahead : others[(step + 8) % 8])))]);

    private sealed class NextLobbyAction : RandomAnimationState
    {
        /// <summary>
        /// The last index of the array, so the limit follows when actions are added.
        /// </summary>
        protected override float MaxRange => SeatedActions.Length - 1;

        protected override string ParameterName => LobbyCharacterAnimationController.ActionIdHash.Name;
    }
}
