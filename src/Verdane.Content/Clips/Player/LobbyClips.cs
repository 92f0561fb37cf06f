namespace Verdane.Content.Clips;

/// <summary>What the survivor does by the fire behind the main menu. All start and end seated on the ground.</summary>
public static class LobbyClips
{
    /// <summary>Warms both hands and glances round.</summary>
    public static readonly MotionClip Idle = BuildIdle();

    public static readonly MotionClip Cooking = CampfireClips.Lobby("Cooking", action: 1, roastSeconds: 5)
        .Raises(nameof(AnimationEventSound.PlaySound), 0.32f);

    public static readonly MotionClip SkeweringFood = CampfireClips.Lobby("SkeweringFood", action: 2, roastSeconds: 1);

    private static MotionClip BuildIdle()
    {
        var seat = CampfireClips.Seat;
        var warming = seat.Torso(32).Gaze(0).Touch(-1, -0.17f, 0.6f, 0.3f).Touch(1, 0.17f, 0.6f, 0.3f).Fists(0);
        return new Choreography("Lobby")
            .Loop("Idle", 9,
                (0, seat),
                (1.2f, warming),
                (3.4f, warming.Torso(37)),
                (4.6f, seat),
                (5.6f, seat.Torso(22, 10).Gaze(0, 45)),
                (6.8f, seat.Torso(22, 8).Gaze(-4, 40)),
                (7.8f, seat.Gaze(4, -18)))
            .Raises(ClipEvents.StartAction, 0.01f);
    }
}
