namespace Verdane.Content.Data;

/// <summary>What sets one kind of enemy apart: its body, its voice and how it fights. Distances are metres, paces clip speeds.</summary>
internal sealed record EnemyKind(string Name, Figure Figure, Func<EnemyMoves> MakeMoves, CreatureVoice Voice, ScalableZombieStats Balance)
{
    public EnemyMoves Moves => MakeMoves();

    /// <summary>How it attacks, and whatever else its kind alone has.</summary>
    public Action<EnemyAssembly> Finish { get; init; } = static enemy => enemy.WithSwipe();

    public Func<Enemy> MakeEnemy { get; init; } = static () => new Enemy();

    /// <summary>Other figures on the same bones, of which each life gets one.</summary>
    public IReadOnlyList<Figure> Looks { get; init; } = [];

    public EnemyNature Nature { get; init; }

    public UnitType Unit { get; init; }

    /// <summary>What those without a title are called.</summary>
    public string NameKey { get => field ?? $"UnitName_{Unit}"; init; }

    public BasicEnemyType Variety { get; init; }

    public LootDropBase Loot { get; init; } = LootDrops.Zombie;

    public float Radius { get; init; } = 0.36f;

    /// <summary>The length of a body that goes on all fours; null for one that stands upright.</summary>
    public float? Length { get; init; }

    public float Reach { get; init; } = 1.5f;

    /// <summary>How far beyond its reach a blow still lands: the step back that dodges it has to be longer.</summary>
    public float Lunge { get; init; } = 0.5f;

    public float Sight { get; init; } = 20;

    public float SecondsBetweenAttacks { get; init; } = 0.8f;

    public float AttackPace { get; init; } = 1;

    public float ChasePace { get; init; } = 1.15f;

    public float RunPace { get; init; } = 1;

    /// <summary>The share of its health at which it starts to run; null if it never does.</summary>
    public float? EnragesAt { get; init; } = 0.4f;

    /// <summary>Whether its clips carry it. A heavy creature turns slowly, and no hit makes it reel.</summary>
    public bool IsHeavy { get; init; }

    /// <summary>Bears a name over its head, so that it is told from its kind. Every boss does.</summary>
    public bool IsNamed { get => field || Unit == UnitType.Boss; init; }

    public bool IsAnimal => Nature is EnemyNature.Predator or EnemyNature.Prey;

    /// <summary>The time until the first of its blows lands, at an attack pace of 1.</summary>
    public float SecondsToBlow => Moves.Attacks.SelectMany(static blow =>
        blow.Events.Where(static raised => raised.Name == ClipEvents.AttackHit).Select(hit => hit.Progress * blow.Seconds)).Min();

    public float WalkSpeed => Moves.WalkSpeed * Figure.Scale;

    public float ChaseSpeed => Moves.ChaseSpeed * Figure.Scale * ChasePace;

    public float RunSpeed => Moves.RunSpeed * Figure.Scale * RunPace;

    public GameTags Tag => IsAnimal ? GameTags.Animal : Unit == UnitType.Boss ? GameTags.ZombieBoss : GameTags.Zombie;
}
