/*
 * Turns a set of clips into a motion graph with two layers: a body layer for whole-body movement
 * and a flinch layer on top. Of builds a graph on first request and caches it, and AtNight derives
 * and caches a variant of a finished graph. Within the body layer, everything but the deaths sits
 * in one group, and most actions lead back to its movement subgroup, which is why that is built
 * first. Transitions are steered by the parameters in EnemyMotion, so game code that sets those
 * parameters has to keep to the numbering used here.
 */
using System.Collections.Concurrent;
using static Verdane.Game.Enemies.EnemyMotion;

namespace Verdane.Content.Templates;

/// <summary>Builds the motion graph of any kind of enemy from its moves.</summary>
internal static class EnemyGraphs
{
    /// <summary>
    /// Keyed by the instance of the moves, so kinds that share one also share a graph, named and
    /// masked after whichever asked first. Such kinds must therefore agree on skeleton and nature.
    /// Two threads may both run Build for the same key, but one result is kept and handed to both.
    /// </summary>
    private static readonly ConcurrentDictionary<EnemyMoves, MotionGraph> Built = new(ReferenceEqualityComparer.Instance);
    private static readonly ConcurrentDictionary<MotionGraph, MotionGraph> NightVariants = [];

    public static MotionGraph Of(EnemyKind kind, EnemyMoves moves) => Built.GetOrAdd(moves, _ => Build(kind, moves));

    /// <summary>
    /// Swaps the calm idle clip for the alert one, so both ends of the idle blend look alert
    /// whatever AggressiveIdle says. The moves must be those the day graph was built from. The
    /// cache key is the graph alone, so later calls get the first variant.
    /// </summary>
    public static MotionGraph AtNight(MotionGraph byDay, EnemyMoves moves) =>
        NightVariants.GetOrAdd(byDay, _ => byDay.Variant(byDay.Name + "AtNight", (moves.Idle, moves.AlertIdle)));

    /// <summary>
    /// Pairs each hit direction with an ordinary and a hard fall. The numbers are the same
    /// DeathFall values that Build matches against DeathType, so the clips in moves.Deaths must
    /// stand in the order of that enum.
    /// </summary>
    public static List<DeathAnimationsData> Deaths() =>
    [
        new(HitImpactDirection.Back, [(int)DeathFall.Back], [(int)DeathFall.BackHard]),
        new(HitImpactDirection.Right, [(int)DeathFall.Right], [(int)DeathFall.RightHard]),
        new(HitImpactDirection.Forward, [(int)DeathFall.Forward], [(int)DeathFall.ForwardHard]),
        new(HitImpactDirection.Left, [(int)DeathFall.Left], [(int)DeathFall.LeftHard]),
    ];

    private static MotionGraph Build(EnemyKind kind, EnemyMoves moves)
    {
        var body = new MotionLayer("Body");

        // Everything but dying starts from this group, so no late trigger can raise a corpse.
        var alive = body.Group("Alive");
        var (movement, idle) = AddMovement(alive, moves);
        AddIdleActions(alive, idle, movement, moves);
        AddAttacks(alive, movement, moves);
        if (kind.Nature == EnemyNature.Human)
            AddPastimes(alive, idle, movement);

        // Can break in on anything the living do. It gives way as soon as the enemy moves, or near
        // the end of the clip if it stays put.
        var alarm = alive.State("Alarm", moves.Alarm).Speed(1.3f).Watch<EnemyAlertedStateManager>();
        alive.To(alarm).When(Alarm).Fade(0.2f);
        alarm.To(movement).When(IsMoving).Fade(0.2f);
        alarm.To(movement).After(0.92f);

        var rise = alive.State(EnemyMotion.RiseState, moves.Rise).Speed(RespawnSpeed);
        // No fade, so the rising clip starts from its own first pose and does not blend out of the
        // previous one.
        alive.To(rise).When(Respawn, HasRespawn).Fade(0);
        rise.To(movement).After(0.95f);

        // These states belong to the layer and not to the group, and no transition leads out of
        // them, so a death that has begun is final for this graph.
        foreach (var (type, clip) in moves.Deaths.Index())
            body.FromAnyTo(body.State($"Death{(DeathFall)type}", clip)).When(Death, DeathType.Is(type)).Fade(0.1f);

        return new MotionGraph(kind.Name, body, Flinch(kind, moves));
    }

    private static (MotionGroup Movement, MotionState Idle) AddMovement(MotionGroup alive, EnemyMoves moves)
    {
        var movement = alive.Group("Movement").Watch<EnemyMovementStateManager>();
        var idle = movement.State("Idle", new LineBlend(AggressiveIdle, (0, moves.Idle), (1, moves.AlertIdle)));
        var run = movement.State("Run", Gait(moves.Runs)).Speed(RunSpeed);
        // Sideways speed runs along the first axis and forward speed along the second: (0, -1) is
        // a pure step back, (1, 0) a pure step right, and values between them mix the clips.
        var strafing = new PlaneBlend(
            VelocityX, VelocityZ, (0, 0, moves.AlertIdle), (0, 1, moves.Chases[0]), (0, -1, moves.StepBack),
            (-1, 0, moves.StrafeLeft), (1, 0, moves.StrafeRight));
        (MotionState State, MotionCondition[] When)[] states =
        [
            (idle, [!IsMoving]),
            (movement.State("Reposition", strafing), [IsMoving, IsRepositioning, IsSteppingBack]),
            (run, [IsMoving, !IsRepositioning, IsRunning]),
            (movement.State("Chase", Gait(moves.Chases)).Speed(ChaseSpeed), [IsMoving, !IsRepositioning, !IsRunning, IsChasing]),
            (movement.State("Walk", Gait(moves.Walks)).Speed(WalkSpeed), [IsMoving, !IsRepositioning, !IsRunning, !IsChasing]),
        ];
        // Each row's conditions serve both for entering the group and for crossing over from every
        // other state. No two rows can hold at once, and a new row must keep it so, or two states
        // would compete. Moving and chasing, but neither repositioning nor running, gives Chase
        // alone.
        foreach (var (state, when) in states)
        {
            movement.Entry(state, when);
            foreach (var other in states.Where(other => other.State != state))
                other.State.To(state).When(when).Fade(0.2f);
        }

        var jump = alive.State("RunJump", moves.RunJump);
        // Run is the only state with a way into the leap, so the trigger has no effect on a
        // walking or idle enemy.
        run.To(jump).When(RunJump).Fade(0.1f);
        jump.To(movement).After(0.9f).Fade(0.1f);
        return (movement, idle);
    }

    /// <summary>
    /// Spreads the variants evenly from 0 to 1: three clips sit at 0, 0.5 and 1. The list must hold
    /// at least two, because the divisor is Count - 1.
    /// </summary>
    private static LineBlend Gait(IReadOnlyList<MotionClip> variants) =>
        new(MovementAnimationType, [.. variants.Select((clip, index) => (index / (variants.Count - 1f), (Motion)clip))]);

    private static void AddIdleActions(MotionGroup alive, MotionState idle, MotionGroup movement, EnemyMoves moves)
    {
        var actions =
            new LineBlend(PreviousIdleAction, [.. moves.IdleActions.Select((clip, index) => (index * IdleActionStep, (Motion)clip))]);
        var busy = alive.State("IdleAction", actions);
        // Above -1 starts an action and below -1 ends it, while exactly -1 does neither. So 0
        // starts one, -1 lets it play on and -2 sends it back to movement.
        idle.To(busy).When(CustomIdleAction > -1, !IsMoving).Fade(0.5f);
        busy.To(movement).When(CustomIdleAction < -1).Fade(0.4f);
        busy.To(movement).When(IsMoving).Fade(0.25f);
    }

    private static void AddAttacks(MotionGroup alive, MotionGroup movement, EnemyMoves moves)
    {
        // The shot comes after the melee clips and so takes the next free number: with two
        // attacks, types 0 and 1, it is type 2.
        foreach (var (type, clip) in (moves.Shoot is null ? moves.Attacks : moves.Attacks.Append(moves.Shoot)).Index())
        {
            var attack = alive.State($"Attack{type}", clip).Speed(AttackSpeed);
            alive.To(attack).When(Attack, AttackType.Is(type)).Fade(0.12f);
            attack.To(movement).When(StopAttacking);
            // A moving enemy may cut the follow-through short, but not before this point, so the
            // blow is still seen. StopAttacking has no such wait.
            attack.To(movement).When(IsMoving).After(0.62f);
            attack.To(movement).After(0.9f);
        }
    }

    private static void AddPastimes(MotionGroup alive, MotionState idle, MotionGroup movement)
    {
        var talking = alive.Group("Talking").Watch<RandomTalkingStateManager>();
        foreach (var (index, clip) in SocialClips.Talking.Take(2).Index())
            talking.Entry(talking.State($"Talk{index}", clip), TalkingId.Is(index));

        Add(POIActions.Standing, talking);
        Play(POIActions.Sitting, ChoreClips.Sitting);
        Play(POIActions.Dancing, SocialClips.Dancing);
        Play(POIActions.Yawning, SocialClips.Yawning);
        Play(POIActions.Drinking, SocialClips.Drinking);
        Play(POIActions.Arguing, SocialClips.Arguing);
        Play(POIActions.Texting, SocialClips.Texting);
        Play(POIActions.WallLeaning, SocialClips.WallLeaning);
        Play(POIActions.LeaningHand, SocialClips.LeaningHand);

        void Play(POIActions action, MotionClip clip) => Add(action, alive.State(action.ToString(), clip));

        // A pastime starts only from a motionless idle and has no timed exit. It lasts until the
        // enemy moves or something open to the whole living group, such as an alarm or an attack,
        // takes over.
        void Add(POIActions action, MotionNode node)
        {
            idle.To(node).When(TriggerOf(action), !IsMoving).Fade(0.4f);
            node.To(movement).When(IsMoving).Fade(0.25f);
        }
    }

    /// <summary>On a layer of its own, so that the legs keep walking and an attack under way still comes to its end.</summary>
    private static MotionLayer Flinch(EnemyKind kind, EnemyMoves moves)
    {
        var layer = new MotionLayer("Flinch") { Mask = BoneMask.Branch(kind.Figure.Rig.Skeleton, kind.IsAnimal ? "Neck" : BodyBone.Spine) };
        var calm = layer.State("Calm");
        var hit = layer.State("Hit", moves.Hit).Watch<EnemyGetHitAnimatorManager>();
        // Only hit type 1 flinches. As Calm is the only way into Hit, further hits do not restart
        // the clip while it plays.
        calm.To(hit).When(Hit, HitType.Is(1)).Fade(0.05f);
        hit.To(calm).After(0.8f);
        return layer;
    }
}
