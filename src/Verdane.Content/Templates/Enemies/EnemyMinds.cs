/*
 * Chooses which behaviour states an enemy gets by its nature, attack and rage threshold, and hands
 * them to a state machine in order of priority. Add gathers the list, with Flight for prey and
 * Fight for the rest, puts each state on the root and then starts the machine in idle. One
 * regeneration controller is shared by the idle, patrol and chase states. The voice, aggro, attack
 * and animated body must be set up beforehand, since the states are built from them.
 */
namespace Verdane.Content.Templates;

/// <summary>Gives an enemy its states, from the most pressing to the least.</summary>
internal static class EnemyMinds
{
    private const float NightEnrageBonus = 0.25f;

    public static void Add(EnemyAssembly enemy)
    {
        var (root, kind) = (enemy.Root, enemy.Kind);
        var regeneration = root.Add(new HealthRegenController { health = enemy.Stats, healthFractionToRegenPerSecond = 0.05f });
        var idle = new IdleState { soundPlayer = enemy.Voice, regenController = regeneration };
        // Kept on the enemy as well as in the list below, so both refer to the same instance.
        enemy.Enemy.goToSpawnPointState = new GoToSpawnPointState
        {
            movementSpeed = kind.RunSpeed,
            returnsWhenCalm = kind.Nature == EnemyNature.Human,
        };
        // The order of this list is the order of priority. Prey gets death, return to spawn,
        // flight, patrol, idle action, idle. An undead chaser gets death, rise, return, alarm,
        // attack, rage if it has a threshold, chase, patrol, idle action, idle.
        List<EnemyState> states = [new DeathState()];
        if (kind.Nature == EnemyNature.Undead)
            states.Add(new RiseState());

        states.Add(enemy.Enemy.goToSpawnPointState);
        states.AddRange(kind.Nature == EnemyNature.Prey ? [Flight(enemy)] : Fight(enemy, regeneration));
        if (kind.Nature != EnemyNature.Human)
            states.AddRange([Patrol(enemy, regeneration), new RandomIdleAction { actionsTime = 6 }]);

        states.Add(idle);
        states.ForEach(state => root.Add(state));
        root.Add(new StateMachine { initialState = idle, anyTransitions = [.. states] });
    }

    private static PatrolState Patrol(EnemyAssembly enemy, HealthRegenController regeneration) => new()
    {
        soundPlayer = enemy.Voice,
        regenController = regeneration,
        movementSpeed = enemy.Kind.WalkSpeed,
        runningSpeed = enemy.Kind.RunSpeed,
    };

    private static FleeState Flight(EnemyAssembly enemy) =>
        new() { soundPlayer = enemy.Voice, audioReciever = enemy.Aggro.audioReciever!, movementSpeed = enemy.Kind.RunSpeed };

    /// <summary>
    /// An iterator, so its body runs only as AddRange walks it. It wires the scream and, through
    /// Rage, adds components to the root, so it must be walked exactly once for each enemy.
    /// </summary>
    private static IEnumerable<EnemyState> Fight(EnemyAssembly enemy, HealthRegenController regeneration)
    {
        var alarm = new AlarmedState { audioReciever = enemy.Aggro.audioReciever, maxAnimationWait = 0.7f };
        alarm.OnAlarm.Wire(enemy.Voice.PlayScreamClip);
        yield return alarm;
        yield return new AttackState();
        if (enemy.Enemy.enemyAttack is EnemyRangeAttack ranged)
        {
            // Retreat speed comes from the clip itself, so that the feet match the ground: 1.2 of
            // travel in 0.8 seconds gives 1.5.
            var backwards = enemy.Kind.Moves.StepBack;
            yield return new RangeEnemyRepositionState
            {
                enemyRangeAttack = ranged,
                movementSpeed = backwards.Travel.Length() / backwards.Seconds,
            };
        }

        // Comes before the plain chase so that rage wins when both could apply. A null EnragesAt
        // leaves the state out altogether.
        if (enemy.Kind.EnragesAt is { } threshold)
            yield return Rage(enemy, regeneration, threshold);

        yield return new ChaseState { soundPlayer = enemy.Voice, regenController = regeneration, movementSpeed = enemy.Kind.ChaseSpeed };
    }

    private static ChaseEnragedState Rage(EnemyAssembly enemy, HealthRegenController regeneration, float threshold)
    {
        var rage = new ChaseEnragedState
        {
            soundPlayer = enemy.Voice,
            regenController = regeneration,
            movementSpeed = enemy.Kind.RunSpeed,
            healthAmountToEnrage = threshold,
        };
        enemy.Root.Add(new EnrageStateSetter { chaseEnragedState = rage });
        // Only these varieties get night values. Kinds copied from one of them keep its Variety
        // and are covered too.
        if (enemy.Kind.Variety is BasicEnemyType.BasicEnemy or BasicEnemyType.Sprinter or BasicEnemyType.Crawler)
            AddNightTemper(enemy, rage);

        return rage;
    }

    /// <summary>Has an enemy that rises at night never stand at ease, and break into a run sooner.</summary>
    private static void AddNightTemper(EnemyAssembly enemy, ChaseEnragedState rage)
    {
        var (graph, moves) = (enemy.Body.Player.Graph!, enemy.Kind.Moves);
        // The day entry repeats what the enemy was built with, so dawn can undo the night. A
        // threshold of 0.3 by day becomes 0.55 at night, which falling health meets earlier. The
        // graph must already be on the player, and the instantiation data on the root.
        enemy.Root.Add(new EnemyRuntimeValuesSetter
        {
            instantationData = enemy.Root.Require<EnemyInstantationData>(),
            chaseEnragedState = rage,
            animator = enemy.Body.Player,
            defaultValues = new(DayNightType.Day, graph, rage.healthAmountToEnrage),
            cycleValues = [new(DayNightType.Night, EnemyGraphs.AtNight(graph, moves), rage.healthAmountToEnrage + NightEnrageBonus)],
        });
    }
}
