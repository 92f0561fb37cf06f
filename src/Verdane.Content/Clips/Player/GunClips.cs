/*
 * Assembles a GunMoves for each kind of firearm. Gun makes one Choreography per weapon, builds the
 * two holds from a low and an aimed posture, and passes the Choreography to two functions that
 * build the shot and the reload. The three long guns share their postures, so a change to one of
 * these shows in each of them. Those functions run while the static fields are being set, so the
 * postures must stay above the weapons.
 */
using static Verdane.Content.Clips.Posture;
using static Verdane.Content.Clips.PostureChannel;

namespace Verdane.Content.Clips;

/// <summary>Holding, aiming, firing and reloading firearms, which sit in the right hand.</summary>
public static class GunClips
{
    private static readonly Posture Braced = Stand.Mood(-0.5f, -0.1f).Hips(0, -0.04f, 0).Feet(0.15f, 0.14f, -0.12f);

    private static readonly Posture PistolLow =
        Braced.Torso(5, 6).Gaze().Wield(0.08f, 1.05f, 0.36f, 38, -8).Support(-0.02f, -0.025f, 0.01f);

    private static readonly Posture PistolAimed =
        Braced.Torso(6, -6).Gaze(3, 0, -4).Wield(0.06f, 1.4f, 0.6f).Support(-0.02f, -0.025f, 0).Elbows(30);

    private static readonly Posture LongGunLow =
        Braced.Torso(5, 20).Gaze().Wield(0.15f, 1.11f, 0.22f, 14, -38).Support(0, 0.02f, 0.25f, 60);

    private static readonly Posture LongGunAimed =
        Braced.Torso(7, 42).Gaze(7, 4, -9).Wield(0.14f, 1.33f, 0.27f).Support(0, 0.02f, 0.25f, 60).Elbows(10, 48);

    /// <summary>
    /// Leaves the left hand unplaced, so each reload key built on it has to add Support, which is
    /// relative to the gun, or Offhand, which is relative to the body.
    /// </summary>
    private static readonly Posture LongGunRaised = Braced.Torso(6, 16).Gaze(22, 5).Wield(0.16f, 1.13f, 0.26f, -24, -30, -20);

    public static readonly GunMoves Pistol = Gun("Pistol", PistolLow, PistolAimed,
        moves => Shot(moves, PistolAimed, 0.05f, 20, 0.24f),
        moves => Magazine(moves, PistolLow, Braced.Torso(6, 4).Gaze(22, 8).Wield(0.12f, 1.22f, 0.33f, -32, -25, -20),
            new(0, -0.1f, -0.01f), 1.4f));

    public static readonly GunMoves Rifle = Gun("Rifle", LongGunLow, LongGunAimed,
        moves => Shot(moves, LongGunAimed, 0.03f, 3, 0.13f),
        moves => Magazine(moves, LongGunLow, LongGunRaised, new(0, -0.09f, 0.13f), 2));

    /// <summary>
    /// Pump and Shells need nothing but the Choreography, so they are passed directly; the other
    /// weapons wrap Shot and Magazine in lambdas to supply their numbers.
    /// </summary>
    public static readonly GunMoves Shotgun = Gun("Shotgun", LongGunLow, LongGunAimed, Pump, Shells);

    public static readonly GunMoves SniperRifle = Gun("SniperRifle", LongGunLow, LongGunAimed,
        moves => Shot(moves, LongGunAimed, 0.08f, 9, 0.45f),
        moves => Magazine(moves, LongGunLow, LongGunRaised, new(0, -0.05f, 0.12f), 2.4f));

    /// <summary>A shot from a rifle whose bolt has to be worked afterwards.</summary>
    public static readonly MotionClip BoltActionFire = new Choreography("").Once("BoltActionFire",
        (0, LongGunAimed),
        (0.05f, Kicked(LongGunAimed, 0.08f, 9)),
        (0.3f, LongGunAimed),
        (0.48f, LongGunAimed.Nudge(RightGripAngles, -5, 0, 25).Support(0, 0.09f, 0.1f)),
        (0.64f, LongGunAimed.Nudge(RightGripAngles, -8, 0, 25).Support(0, 0.09f, -0.02f)),
        (0.78f, LongGunAimed.Nudge(RightGripAngles, -2, 0, 20).Support(0, 0.09f, 0.1f)),
        (1, LongGunAimed));

    /// <summary>
    /// Adds FinishReload here, so a reload function must not raise it as well and should have its
    /// hand work done by 0.9 of its length.
    /// </summary>
    private static GunMoves Gun(
        string name, Posture low, Posture aimed, Func<Choreography, MotionClip> fire, Func<Choreography, MotionClip> reload)
    {
        var moves = new Choreography(name);
        return new GunMoves(
            moves.Hold("Hold", low),
            moves.Hold("Aim", aimed, 0.3f),
            fire(moves),
            reload(moves).Raises(ClipEvents.FinishReload, GunMoves.ReloadedAt));
    }

    /// <summary>
    /// Turns one kick into torso, hand and grip offsets. The pistol's back of 0.05 and climb of 20
    /// lean the torso by -3.5 and turn it by 2.5, move the hand up 0.04 and back 0.05, and pitch
    /// the grip by -20. Negative values push the other way, as at the end of Pump.
    /// </summary>
    private static Posture Kicked(Posture aimed, float back, float climb) =>
        aimed.Nudge(TorsoAngles, -back * 70, back * 50).Nudge(RightHand, 0, climb * 0.002f, -back).Nudge(RightGripAngles, -climb);

    /// <summary>
    /// The kick peaks at 0.035 s whatever the weapon, so seconds must be larger than that. The
    /// rifle's 0.13 leaves 0.095 s to recover.
    /// </summary>
    private static MotionClip Shot(Choreography moves, Posture aimed, float back, float climb, float seconds) =>
        moves.Once("Fire", (0, aimed), (0.035f, Kicked(aimed, back, climb)), (seconds, aimed));

    /// <summary>
    /// After the kick, the left hand slides from 0.25 to 0.13 along the gun and returns, working
    /// the pump before the aim is regained.
    /// </summary>
    private static MotionClip Pump(Choreography moves) => moves.Once("Fire",
        (0, LongGunAimed),
        (0.05f, Kicked(LongGunAimed, 0.09f, 14)),
        (0.26f, Kicked(LongGunAimed, 0.01f, 5)),
        (0.38f, Kicked(LongGunAimed, 0.03f, 8).Support(0, 0.02f, 0.13f, 60)),
        (0.5f, Kicked(LongGunAimed, -0.01f, -1)),
        (0.62f, LongGunAimed));

    /// <summary>
    /// Keys run from 0 to 1 as shares of the reload, and Weight carries its length in seconds; the
    /// copy made by "with" leaves the weapon's other clips alone. The left hand goes to the well,
    /// draws down, drops to the hip, comes back up to the well, then pulls back along the top of
    /// the gun. That last pull ends at 0.83, before FinishReload at 0.9.
    /// </summary>
    private static MotionClip Magazine(Choreography moves, Posture low, Posture raised, Vector3 well, float seconds) =>
        (moves with { Weight = seconds }).Once("Reload",
            (0, low),
            (0.14f, raised.Support(well.X, well.Y, well.Z)),
            (0.24f, raised.Support(well.X, well.Y - 0.14f, well.Z)),
            (0.4f, raised.Nudge(TorsoAngles, 3, -8).Offhand(-0.22f, 0.97f, 0.08f, 60)),
            (0.56f, raised.Support(well.X, well.Y - 0.13f, well.Z)),
            (0.63f, raised.Nudge(RightHand, 0, 0.035f).Support(well.X, well.Y, well.Z)),
            (0.75f, raised.Support(0, 0.1f, 0.1f)),
            (0.83f, raised.Nudge(RightHand, 0, 0, 0.03f).Support(0, 0.1f, -0.03f)),
            (1, low));

    private static MotionClip Shells(Choreography moves)
    {
        // Placed relative to the body, so the hand stays at the belt however the gun is held.
        var atBelt = LongGunRaised.Offhand(-0.14f, 1, 0.17f, 40);
        var atPort = LongGunRaised.Support(0, -0.03f, 0.13f, 60);
        // Shows three trips from belt to port, half a second apart, then one stroke of the pump.
        // FinishReload comes at 0.9 * 2.2 = 1.98 s, just after the stroke ends at 1.88.
        return moves.Once("Reload",
            (0, LongGunLow),
            (0.3f, atBelt),
            (0.55f, atPort),
            (0.8f, atBelt),
            (1.05f, atPort),
            (1.3f, atBelt),
            (1.55f, atPort),
            (1.75f, LongGunRaised.Support(0, 0.02f, 0.26f, 60)),
            (1.88f, LongGunRaised.Support(0, 0.02f, 0.14f, 60)),
            (2.2f, LongGunLow));
    }
}
