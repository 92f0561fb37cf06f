/*
 * Builds the fireside clips from key postures, ending most of them on a posture the next one
 * starts from: SitDown leads to Seated, StartBaking to Baking, and EndBaking back to Seat. Event
 * times are fractions of a clip's length, not seconds, so moving a last key moves its events too.
 * Static fields are set from top to bottom, so the postures must stay above the clips that use
 * them.
 */
using static Verdane.Content.Clips.Posture;

namespace Verdane.Content.Clips;

/// <summary>Whole-body clips for sitting on the ground by a fire, with a stick (along +Z) in the right hand and food in the left.</summary>
public static class CampfireClips
{
    private static readonly Choreography Moves = new("Campfire");

    internal static readonly Posture Squat = Stand.Hips(0, -0.5f, -0.16f, 20).Torso(24).Gaze(15).Knees(16).Hands(0.26f, 1.1f, 0.36f);

    /// <summary>
    /// In Foot and Touch, -1 is the left side and 1 the right. LobbyClips builds its idle on this
    /// posture too, so a change here also moves the survivor in the menu.
    /// </summary>
    internal static readonly Posture Seat = Stand.Mood(0.7f, 1).Eyes(0.1f).Hips(0, -0.82f, -0.3f, -14).Torso(24).Gaze(0).Knees(24)
        .Foot(-1, 0.15f, 0, 0.24f, -8, 20).Foot(1, 0.15f, 0, 0.2f, -8, 20)
        .Touch(-1, -0.27f, 0.47f, 0.13f).Touch(1, 0.27f, 0.47f, 0.1f).Elbows(35);

    private static readonly Posture Fetching =
        Seat.Torso(28, -24).Gaze(30, -30).Offhand(-0.42f, 0.16f, -0.12f, 60).Wield(0.3f, 0.42f, 0.02f, -30);

    private static readonly Posture Skewering =
        Seat.Gaze(12, -14).Wield(0.34f, 0.4f, -0.04f, -24, -62).Offhand(-0.22f, 0.66f, 0.24f, -20, 40);

    private static readonly Posture Roasting = Seat.Torso(34, -10).Gaze(12).Wield(0.14f, 0.56f, 0.36f, -4, -5).Elbows(50, 25);

    public static readonly MotionClip SitDown = Moves.Once("SitDown", (0, Stand), (0.45f, Squat), (0.8f, Seat.Torso(36)), (1.05f, Seat))
        .Raises(ClipEvents.SitDown, 0.85f)
        .Raises(ClipEvents.CampfireRest, 0.85f);

    public static readonly MotionClip Seated = Moves.Hold("Seated", Seat);

    public static readonly MotionClip StandUp = Moves.Once("StandUp", (0, Seat), (0.2f, Seat.Torso(42)), (0.5f, Squat), (0.9f, Stand))
        .Raises(ClipEvents.StandUp, 0.8f);

    /// <summary>
    /// Skewering is given twice to keep the hands still from 0.85 to 1 s while the food goes on:
    /// AttachBakeable comes at 0.62 * 1.5 = 0.93 s.
    /// </summary>
    public static readonly MotionClip StartBaking = Moves.Once("StartBaking",
            (0, Seat),
            (0.4f, Fetching),
            (0.85f, Skewering),
            (1, Skewering),
            (1.5f, Roasting))
        .Raises(ClipEvents.StartBaking, 0.25f)
        .Raises(ClipEvents.AttachBakeable, 0.62f);

    /// <summary>
    /// The 50 degrees of roll turn the stick about its own length, and the second half of the loop
    /// turns it back.
    /// </summary>
    public static readonly MotionClip Baking = Moves.Loop("Baking", 3,
        (0, Roasting),
        (1.5f, Roasting.Nudge(PostureChannel.RightGripAngles, -2, 3, 50)));

    /// <summary>Takes the food off the stick and settles back, which counts as sitting down again.</summary>
    public static readonly MotionClip EndBaking = Moves.Once("EndBaking",
            (0, Roasting),
            (0.45f, Skewering),
            (0.6f, Skewering),
            (1, Fetching),
            (1.4f, Seat))
        .Raises(ClipEvents.DetachBakeable, 0.38f)
        .Raises(ClipEvents.EndBaking, 0.7f)
        .Raises(ClipEvents.SitDown, 0.85f);

    /// <summary>
    /// Extra roastSeconds lengthen just the roasting and push the later keys back. Events need
    /// fractions, so key times are divided by the total: with 5 s of roasting the clip lasts 9.8 s,
    /// the first item events come at 0.7 / 9.8 = 0.07 and the second pair at 9 / 9.8 = 0.92, both
    /// on Fetching.
    /// </summary>
    internal static MotionClip Lobby(string name, int action, float roastSeconds) => new Choreography("Lobby").Once(name,
            (0, Seat),
            (0.7f, Fetching),
            (1.5f, Skewering),
            (2.2f, Skewering.Nudge(PostureChannel.LeftHand, 0.08f, -0.04f)),
            (3, Roasting),
            (3 + roastSeconds, Roasting.Nudge(PostureChannel.RightGripAngles, -2, 3, 60)),
            (4 + roastSeconds, Fetching),
            (4.8f + roastSeconds, Seat))
        .Raises(ClipEvents.StartAction, 0.01f, action)
        .Raises(ClipEvents.LeftHandItem, 0.7f / (4.8f + roastSeconds))
        .Raises(ClipEvents.RightHandItem, 0.7f / (4.8f + roastSeconds))
        .Raises(ClipEvents.LeftHandItem, (4 + roastSeconds) / (4.8f + roastSeconds), 1)
        .Raises(ClipEvents.RightHandItem, (4 + roastSeconds) / (4.8f + roastSeconds), 1);
}
