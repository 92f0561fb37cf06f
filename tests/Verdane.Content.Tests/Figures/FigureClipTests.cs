/*
 * Plays the motion clips of people, zombies and beasts on their figures and measures what the
 * bones do. Everything gathers the pairs of figure and clip, and Film samples one pair into a path
 * per bone, which the tests for gaits and for joints then examine. The test for attacks reads only
 * the events and lengths of clips. The one for aiming runs a live motion graph instead, since it
 * is about two layers working together.
 */
using System.Reflection;

namespace Verdane.Content.Tests;

public sealed class FigureClipTests : EngineTest
{
    private const int Samples = 120;

    /// <summary>
    /// Pairs each set of enemy moves with one figure to play it on. A set that isn't listed here
    /// goes untested.
    /// </summary>
    private static readonly (Figure Figure, EnemyMoves Moves)[] Kinds =
    [
        (Zombies.Basic[0], EnemyClips.Basic), (Zombies.Sprinter, EnemyClips.Sprinter), (Zombies.Crawler, EnemyClips.Crawler),
        (Zombies.Armored, EnemyClips.Shielded), (Zombies.Spitter, EnemyClips.Spitter), (Zombies.Prisoner, EnemyClips.Prisoner),
        (Zombies.Colossus, EnemyClips.Colossus), (Zombies.Boss, EnemyClips.Boss), (People.Raiders[0], EnemyClips.Raider),
        (Beasts.Bear, BeastClips.Bear), (Beasts.Stag, BeastClips.Stag), (Beasts.Deer, BeastClips.Deer), (Beasts.Boar, BeastClips.Boar),
        (Beasts.Fox, BeastClips.Fox), (Beasts.Rabbit, BeastClips.Rabbit), (Beasts.Rat, BeastClips.Rat),
    ];

    private static readonly Type[] HumanCatalogues =
    [
        typeof(MovementClips), typeof(GunClips), typeof(MeleeClips), typeof(BowClips), typeof(ItemClips), typeof(FishingClips),
        typeof(CampfireClips), typeof(LobbyClips), typeof(ChoreClips), typeof(SocialClips),
    ];

    /// <summary>
    /// Reads the public static fields of the catalogues, so a human clip has to be reachable from
    /// one of them to be tested. Distinct drops pairs that are reached by more than one way.
    /// </summary>
    private static IEnumerable<(Figure Figure, MotionClip Clip)> Everything => HumanCatalogues
        .SelectMany(type => type.GetFields(BindingFlags.Public | BindingFlags.Static).SelectMany(member => ClipsIn(member.GetValue(null))))
        .Select(clip => (People.Nathan, clip))
        .Concat(Kinds.SelectMany(kind => ClipsIn(kind.Moves).Select(clip => (kind.Figure, clip))))
        .Distinct();

    [Fact]
    public void EveryGaitPlantsEachFootWithoutSliding()
    {
        var faults = new List<string>();
        foreach (var (figure, clip) in Everything.Where(entry => entry.Clip.Loops && entry.Clip.Travel != Vector3.Zero))
        {
            if (!clip.Events.Any())
                faults.Add($"{clip} cannot be heard");

            var film = Film(figure, clip);
            // Picks the ending of the bones that touch the ground: the crawler goes on its hands,
            // a rig with a Tail bone on paws, and the rest on feet.
            var feet = figure == Zombies.Crawler ? "Hand" : figure.Rig.Bones.Any(bone => bone.Name == "Tail") ? "Paw" : "Foot";
            foreach (var (bone, path) in film.Where(entry => entry.Key.EndsWith(feet)))
            {
                // Film leaves out root motion, so a planted foot has to slide back by exactly one
                // step per sample. With a Travel of 1.2 in length a step is 0.01, and a foot
                // counts as still if it strays less than 0.002 from that.
                var step = clip.Travel / Samples;
                var stillSamples = path.Zip(path.Skip(1)).Count(move => (move.Second + step - move.First).Length() < step.Length() * 0.2f);
                // The limit is 7.2 of 120 moves, so a foot has to be still for at least 8.
                if (stillSamples < Samples * 0.06f)
                    faults.Add($"{clip}: {bone} is still for {stillSamples} samples");
            }
        }

        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    [Fact]
    public void NoJointSinksIntoTheGroundOrJumpsWhereALoopRepeats()
    {
        var faults = new List<string>();
        foreach (var (figure, clip) in Everything)
        {
            // Bones whose names end in a digit are left out.
            foreach (var (bone, path) in Film(figure, clip).Where(entry => !char.IsDigit(entry.Key[^1])))
            {
                // Clips are posed on the standard body, so the hands of longer arms may dip.
                var mayDip = bone.EndsWith("Hand") ? 0.25f : 0.05f;
                if (path.Min(point => point.Y) is var lowest && lowest < -mayDip)
                    faults.Add($"{clip}: {bone} sinks to {lowest}");
                // The path has no root motion, so even a gait has to end where it began. Clips
                // that play once may end anywhere.
                if (clip.Loops && Vector3.Distance(path[0], path[^1]) > 0.01f)
                    faults.Add($"{clip}: {bone} jumps at the seam");
            }
        }

        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    [Fact]
    public void EveryEnemyAttackLandsAfterAWindUp()
    {
        string[] landings = [ClipEvents.AttackHit, ClipEvents.DoubleBite, ClipEvents.RangedHit];
        foreach (var (_, moves) in Kinds)
        {
            Assert.Equal((5, Enum.GetValues<DeathFall>().Length), (moves.Attacks.Count, moves.Deaths.Count));
            // Progress is a share of the clip, so a hit at 0.3 of a clip of 2 seconds lands after
            // 0.6. First throws if an attack has no landing event, which fails the test as well.
            // OfType drops a Shoot that is null.
            Assert.All(moves.Attacks.Append(moves.Shoot).OfType<MotionClip>(), attack =>
                Assert.InRange(attack.Events.First(raised => landings.Contains(raised.Name)).Progress * attack.Seconds, 0.25f, 1.1f));
        }
    }

    [Fact]
    public void AnAimedGunPointsAheadWhicheverWayTheLegsStrafe()
    {
        foreach (var gun in (GunMoves[])[GunClips.Pistol, GunClips.Rifle])
        {
            foreach (var strafe in MovementClips.Strafes)
            {
                // The legs strafe while a second layer, masked to the spine and all that branches
                // from it, holds the aim. The hips still turn with the legs, and the aim has to
                // make up for that.
                var legs = new MotionLayer("Legs");
                legs.State("Strafe", strafe);
                var arms = new MotionLayer("Arms") { Mask = BoneMask.Branch(HumanRig.Standard.Skeleton, BodyBone.Spine) };
                arms.State("Aim", gun.Aim);
                var root = new SceneObject("Survivor");
                var sockets = Survivor.Male.Rig.AddTo(root).Sockets;
                root.Add(new MotionPlayer(new MotionGraph("Aiming", legs, arms)));

                Run(0.4f);

                var (right, left) = (sockets[FigureSockets.RightHand], sockets[FigureSockets.LeftHand]);
                Assert.InRange(Vector3.Angle(right.Forward, Vector3.Forward), 0, 2);
                // OnPlane takes away the part along the barrel, so the left hand may hold the gun
                // anywhere along its length but at most 0.04 to the side.
                Assert.InRange((left.Position - right.Position).OnPlane(right.Forward).Length(), 0, 0.04f);
                root.DestroyNow();
            }
        }
    }

    /// <summary>
    /// Searches the properties of a set of moves by calling itself on each value. Null and anything
    /// that is no clip give nothing.
    /// </summary>
    private static IEnumerable<MotionClip> ClipsIn(object? holder) => holder switch
    {
        MotionClip clip => [clip],
        IEnumerable<MotionClip> clips => clips,
        EnemyMoves or GunMoves => holder.GetType().GetProperties().SelectMany(property => ClipsIn(property.GetValue(holder))),
        _ => [],
    };

    /// <summary>The path of each bone through one pass of a clip, without its root motion.</summary>
    private static Dictionary<string, List<Vector3>> Film(Figure figure, MotionClip clip)
    {
        var root = new SceneObject(figure.Name);
        var bones = figure.Rig.AddTo(root).Bones;
        var sampler = new ClipSampler(clip, root);
        var film = figure.Rig.Bones.ToDictionary(bone => bone.Name, _ => new List<Vector3>());
        for (var sample = 0; sample <= Samples; sample++)
        {
            // The last of the 121 samples stops just short of the end, so that a loop shows its
            // final pose there and not its first one again. The test for seams compares these two.
            sampler.Sample(clip.Seconds * MathF.Min((float)sample / Samples, 0.9999f));
            foreach (var (name, path) in film)
                path.Add(bones[name].Position);
        }

        root.DestroyNow();
        return film;
    }
}
