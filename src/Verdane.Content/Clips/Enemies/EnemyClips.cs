/*
 * Supplies the move sets of the two-legged enemies, each built on the first read of its property
 * and kept from then on. Apart from Crawler, which comes from Crawling, a set starts as a Brawler
 * given a Choreography, a calm posture (Slouch), a threatening one (Menace) and a Vary callback
 * that reshapes its gaits. Build turns that into an EnemyMoves, and some builders then swap clips
 * in it through a with expression. The posture fields derive from Slouch, directly or not, so it
 * has to stay declared first.
 */
using static Verdane.Content.Clips.Posture;
using static Verdane.Content.Clips.PostureChannel;

namespace Verdane.Content.Clips;

/// <summary>The moves of each kind of two-legged enemy, baked when first asked for.</summary>
public static class EnemyClips
{
    /// <summary>
    /// The base of the other postures here. Calls such as Hips and Torso set a value outright while
    /// Nudge adds to it, so a derived posture keeps whatever it does not name: Reaching has no Feet
    /// call and stands on these.
    /// </summary>
    private static readonly Posture Slouch = Stand.Hips(0, -0.05f, -0.02f, 4).Feet(0.15f, 0.1f, -0.1f).Torso(17, 4, 5).Head(2, 0, 12)
        .Left(0.28f, 0.93f, 0.22f).Right(0.27f, 0.92f, 0.18f).Jaw(0.5f);

    private static readonly Posture Reaching = Slouch.Hips(0, -0.07f, 0, 4).Torso(18, 0, 3).Gaze(0, 0, 8)
        .Left(0.25f, 1.5f, 0.51f).Right(0.27f, 1.4f, 0.5f).Elbows(60).Jaw(1);

    private static readonly Posture Prowling = Slouch.Hips(0, -0.2f, -0.06f, 18).Feet(0.19f, 0.16f, -0.16f).Torso(30).Gaze(-4, 0, 10)
        .Hands(0.46f, 1.2f, 0.3f).Elbows(55).Jaw(1.1f);

    private static readonly Posture Hulking = Slouch.Hips(0, -0.1f, -0.03f, 6).Feet(0.22f, 0.08f, -0.08f).Knees(10).Torso(20).Gaze(4)
        .Hands(0.42f, 0.99f, 0.24f).Elbows(45);

    private static readonly Posture Bloated = Slouch.Hips(0, -0.07f, 0.03f).Feet(0.2f, 0.04f, -0.04f).Knees(14)
        .Torso(-8, 0, 4).Gaze(-8, 0, 14).Hands(0.47f, 1.02f, 0.04f).Elbows(50).Jaw(0.9f);

    /// <summary>
    /// Later reads return the same object, so everything that uses a kind shares its clips, and a
    /// change to one clip reaches all of them.
    /// </summary>
    public static EnemyMoves Basic => field ??= Shambler(Choreography.Undead("Zombie")).Build();

    /// <summary>Runs bent double with its arms trailing.</summary>
    public static EnemyMoves Sprinter => field ??= BuildSprinter();

    public static EnemyMoves Colossus => field ??= Giant("Colossus", 1.45f).Build();

    public static EnemyMoves Boss => field ??= Giant("Boss", 1.2f).Build();

    public static EnemyMoves Crawler => field ??= Crawling.Build();

    /// <summary>
    /// With its shield raised on the left hand. Once that is lost it moves as <see cref="Basic"/> does, at the same speeds.
    /// </summary>
    public static EnemyMoves Shielded => field ??= BuildShielded();

    public static EnemyMoves Spitter => field ??= BuildSpitter();

    /// <summary>Attacks: large swing, double swipe, forward combination, headbutt, and a slam. The log is in the right hand.</summary>
    public static EnemyMoves Prisoner => field ??= BuildPrisoner();

    /// <summary>A living enemy with a club or blade in the right hand.</summary>
    public static EnemyMoves Raider => field ??= BuildRaider();

    /// <summary>
    /// Serves both Basic and Shielded, which is why those two move at the same speeds. Vary leaves
    /// Stride alone, so the six variants of a gait keep one speed.
    /// </summary>
    private static Brawler Shambler(Choreography moves) => new(moves, Slouch, Reaching)
    {
        Vary = (gait, variant, _) =>
        {
            // Limps are cut to 0.4 of their size in gaits where a foot is down for half the cycle
            // or less. Variant 2 limps by -0.8 in a walk with Planted at 0.6, but by -0.32 in a
            // run at 0.4.
            var lameness = gait.Stride.Planted > 0.5f ? 1 : 0.4f;
            // Variants run from 0 to 5, since GaitVariants is 6, and the last arm takes 5. Raising
            // that constant would give the extra variants this same arm.
            return variant switch
            {
                0 => gait with { Limp = 0.3f * lameness },
                1 => gait with { Limp = lameness, Carriage = gait.Carriage.Nudge(TorsoAngles, 0, 0, -14).Right(0.34f, 0.9f, 0.16f) },
                2 => gait with { Limp = -0.8f * lameness, Carriage = gait.Carriage.Nudge(HeadAngles, 0, 0, 22).Left(0.3f, 0.92f, 0.2f) },
                3 => gait with { Rock = 9, Loll = 14, Carriage = gait.Carriage.Nudge(TorsoAngles, -16).Nudge(LeftHand, -0.1f, -0.14f) },
                4 => gait with { Twist = 13, Carriage = gait.Carriage.Nudge(TorsoAngles, 16).Gaze(8).Nudge(RightHand, 0, 0.14f, 0.05f) },
                _ => gait with { Limp = -0.5f * lameness, Carriage = gait.Carriage.Nudge(TorsoAngles, 0, -16, 8).Gaze(0, 0, -20) },
            };
        },
    };

    /// <summary>
    /// Colossus and Boss differ in name and weight alone, and Prisoner takes its strides from here
    /// too. Vary ignores the variant number, so it makes no difference between the six.
    /// </summary>
    private static Brawler Giant(string name, float weight) =>
        new(Choreography.Undead(name, weight), Hulking, Hulking.Torso(24).Gaze().Hands(0.5f, 1.08f, 0.28f).Jaw(1))
        {
            Walk = new(0.5f, 1.8f, 0.64f, 0.08f),
            Chase = new(1.15f, 1.2f, 0.58f, 0.13f),
            Run = new(2.5f, 0.86f, 0.42f, 0.17f),
            Vary = (gait, _, _) =>
                gait with { StanceWidth = 0.18f, Rock = 7, Twist = 10, Loll = 2, Bounce = 0.035f, ArmSwing = (0.18f, 0.18f) },
        };

    private static EnemyMoves BuildSprinter()
    {
        // Replaces the arms and hips of the carriage while hunting. Prowling has its hands 0.3
        // ahead and its hips 0.06 behind the root; this puts the hands 0.1 behind and the hips
        // 0.06 ahead. The unhunted walk keeps its carriage as it came.
        static Posture Streamlined(Posture carriage) => carriage.Hips(0, -0.13f, 0.06f, 20).Gaze(-4).Hands(0.5f, 1, -0.1f);

        return new Brawler(Choreography.Undead("Sprinter", 0.72f), Prowling.Hands(0.3f, 1.12f, 0.42f), Prowling)
        {
            Walk = new(0.9f, 1.1f, 0.6f, 0.08f),
            Chase = new(3.9f, 0.56f, 0.33f, 0.2f),
            Run = new(5.6f, 0.48f, 0.27f, 0.28f),
            Vary = (gait, _, isHunting) =>
                isHunting ? gait with { Carriage = Streamlined(gait.Carriage), ArmSwing = (0.2f, 0.2f), Twist = 10 } : gait,
        }.Build();
    }

    private static EnemyMoves BuildShielded()
    {
        // The shield follows the hips forwards and backwards so that it keeps its distance from
        // the body. With Slouch, whose hips are at -0.02, it sits at 0.44; with Reaching, whose
        // hips are at 0, at 0.46.
        static Posture ShieldUp(Posture posture) => posture.Offhand(-0.14f, 1.12f, 0.46f + posture[HipsOffset].Z, 0, -6);

        var built = Shambler(Choreography.Undead("Shielded") with { Finish = ShieldUp }).Build();
        // The place in the list is the attack type, so it must stay five long. Attack 1 is
        // dropped, 2 moves into its place and 0 is used again for the third; 3 and 4 stay where
        // they were.
        return built with { Attacks = [built.Attacks[0], built.Attacks[2], built.Attacks[0], built.Attacks[3], built.Attacks[4]] };
    }

    private static EnemyMoves BuildSpitter()
    {
        // Kept as a Brawler before Build because the spit needs its Moves and Menace as well. Walk
        // is not set, so the Brawler's own stride applies.
        var spitter = new Brawler(Choreography.Undead("Spitter"), Bloated, Bloated.Torso(2).Gaze(-6).Hands(0.5f, 1.14f, 0.16f))
        {
            Chase = new(1.5f, 0.76f, 0.56f, 0.08f),
            Run = new(3, 0.58f, 0.4f, 0.13f),
            Vary = (gait, _, _) => gait with { StanceWidth = 0.17f, Rock = 10, Loll = 12, Twist = 11 },
        };
        // Shoot stays null unless it is set here. The heavier Weight goes to a copy of the
        // choreography, so the spit alone is affected and the other clips keep theirs.
        return spitter.Build() with { Shoot = new Blows(spitter.Moves with { Weight = 1.3f }, spitter.Menace).Spit() };
    }

    private static EnemyMoves BuildPrisoner()
    {
        var shouldering = Hulking.Torso(12).Gaze().Wield(0.36f, 1.26f, 0.36f, -58, 0, -8);
        // Keeps Giant's strides and Vary but replaces both postures, so that the log is carried in
        // the gaits too. Blows comes after this because it takes the new Menace.
        var prisoner = Giant("Prisoner", 1.2f) with { Slouch = shouldering, Menace = shouldering.Jaw(1) };
        var blows = new Blows(prisoner.Moves, prisoner.Menace);
        var lunge = Hulking.Hips(0, -0.2f, 0.2f, 8).Foot(-1, 0.2f, 0, 0.48f).Jaw(1.3f);
        // The order is the attack type. A Blow is given wind-up, landing and follow-through: in
        // LargeSwing the right hand goes from 0.46 through 0.2 to -0.42, which sweeps the log from
        // right to left across the body.
        MotionClip[] attacks =
        [
            blows.Blow("LargeSwing", Hulking.Torso(-4, 62).Gaze().Wield(0.46f, 1.4f, -0.25f, -10, 70, -70),
                lunge.Torso(16, -10).Gaze().Wield(0.2f, 1.05f, 0.85f, 8, -75, -88),
                lunge.Torso(22, -62).Wield(-0.42f, 0.95f, 0.6f, 12, -165, -95)),
            blows.OneTwo("DoubleSwipe"),
            blows.Blow("ForwardCombo", Hulking.Torso(-18, 20).Gaze().Wield(0.2f, 1.85f, -0.08f, -105).Support(0, -0.12f, 0),
                lunge.Torso(26).Gaze().Wield(0.05f, 1.1f, 0.9f, 75).Support(0, -0.12f, 0),
                lunge.Torso(44).Gaze(20).Wield(0, 0.62f, 0.85f, 104).Support(0, -0.12f, 0)).Raises(ClipEvents.StopSpecialAttack, 0.85f),
            blows.Bite("Headbutt"),
            blows.Slam(),
        ];
        // The result of Raises is dropped, so this relies on the clips being changed in place.
        // Both events are placed by share of the clip: the first at 0.3 with the value 1, the
        // second at 0.7 with the default value.
        foreach (var attack in attacks)
            attack.Raises(ClipEvents.ActivateHitbox, 0.3f, 1).Raises(ClipEvents.ActivateHitbox, 0.7f);
        return prisoner.Build() with { Attacks = attacks };
    }

    private static EnemyMoves BuildRaider()
    {
        var guard = Stand.Mood(-1, -0.6f).Hips(0, -0.07f, 0).Feet(0.16f, 0.14f, -0.14f).Torso(10, 10).Gaze().Left(0.22f, 1.2f, 0.28f)
            .Right(0.3f, 1.14f, 0.26f).Fists(1);
        // Finish closes the right hand fully in the clips made with these moves, so the weapon
        // stays gripped whatever the posture says about fists.
        var moves = new Choreography("Raider") { Weight = 0.85f, Finish = posture => posture.Fists(0.8f, 1) };
        // Vary swaps the Brawler's gaits for the human ones and reads the old gait for its Planted
        // alone. Hunting is tested first, so a walk is settled before Planted counts. Chase and
        // Run have to lie on either side of 0.5, or both would come out as the same gait.
        var raider = new Brawler(moves, Stand, guard)
        {
            Vary = (gait, _, isHunting) => !isHunting ? MovementClips.Walking
                : gait.Stride.Planted > 0.5f ? MovementClips.Running with { Stride = new(2.8f, 0.7f, 0.38f, 0.14f) }
                : MovementClips.Sprinting with { Stride = new(4.6f, 0.6f, 0.29f, 0.25f) },
        };
        var built = raider.Build();
        // The idle clips are ready-made ones for people and do not pass through the Finish above.
        // The attack list fills its five places from blows 0, 1 and 2.
        return built with
        {
            Idle = MovementClips.Idle,
            IdleActions = [SocialClips.LookingOut, SocialClips.Yawning, SocialClips.HandsOnHips],
            Alarm = moves.Once("Alarm",
                (0, Stand),
                (0.2f, guard.Torso(-10)),
                (0.5f, guard.Torso(8, 25).Gaze().Touch(-1, -0.1f, 1.45f, 0.7f).Jaw(1)),
                (0.9f, guard.Torso(10, 20).Gaze(0, -40).Touch(-1, -0.1f, 1.45f, 0.7f).Jaw(1)),
                (1.2f, guard)),
            Attacks = [built.Attacks[0], built.Attacks[2], built.Attacks[0], built.Attacks[1], built.Attacks[2]],
        };
    }
}
