using Verdane.Game.Pellam;

namespace Verdane.Scenarios;

/// <summary>What a player in a headset does with head and hands, through the tracked devices.</summary>
public static class HeadsetActions
{
    private const float PullSeconds = 0.1f;

    private static readonly Vector3 PointingHand = new(0.2f, 1.3f, 0.2f);

    extension(PlayedGame game)
    {
        /// <summary>Turns the head to look at a point in the world.</summary>
        public async Task LookAt(Vector3 point)
        {
            var space = Space();
            var head = XrSession.Head.Position;
            XrSession.Head.Track(head, Quaternion.Look(space.ToLocalPoint(point) - head));
            await game.Frames(3);
        }

        /// <summary>Points the right hand at something and pulls its trigger.</summary>
        public async Task PressWithBeam(Vector3 point)
        {
            XrSession.RightHand.Track(PointingHand, Quaternion.Look(Space().ToLocalPoint(point) - PointingHand));
            await game.Frames(3);
            await game.Hold(XrSession.RightHand.Trigger, 1f, Elapsed(PullSeconds));
            await game.Frames(2);
        }
    }

    private static Transform Space() => Stage.Find<PLMCameraRig>()!.Camera.Parent!;

    private static Func<bool> Elapsed(float seconds)
    {
        var end = Time.UnscaledNow + seconds;
        return () => Time.UnscaledNow >= end;
    }
}
