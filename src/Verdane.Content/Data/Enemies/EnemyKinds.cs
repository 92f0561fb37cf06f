namespace Verdane.Content.Data;

/// <summary>The island's bestiary.</summary>
internal static class EnemyKinds
{
    /// <summary>Slower than a walking player until it is badly hurt: finish what you start.</summary>
    public static readonly EnemyKind Basic = new("Zombie", Zombies.Basic[0], () => EnemyClips.Basic, ZombieSounds.Basic, EnemyBalance.Basic)
    {
        Variety = BasicEnemyType.BasicEnemy,
        Looks = Zombies.Basic,
    };

    /// <summary>Cannot be outrun, and has to be shot first.</summary>
    public static readonly EnemyKind Sprinter =
        new("Sprinter", Zombies.Sprinter, () => EnemyClips.Sprinter, ZombieSounds.Sprinter, EnemyBalance.Sprinter)
        {
            Variety = BasicEnemyType.Sprinter,
            ChasePace = 1,
            AttackPace = 1.15f,
            SecondsBetweenAttacks = 0.5f,
        };

    /// <summary>Lies low and quiet until the player is close, then bites hard: watch the ground.</summary>
    public static readonly EnemyKind Crawler =
        new("Crawler", Zombies.Crawler, () => EnemyClips.Crawler, ZombieSounds.Crawler, EnemyBalance.Crawler)
        {
            Variety = BasicEnemyType.Crawler,
            Length = 1.5f,
            Sight = 8,
            ChasePace = 1.4f,
        };

    /// <summary>Shrugs off what comes from the front: get round it, or use fire and explosives.</summary>
    public static readonly EnemyKind Armored =
        new("ArmoredZombie", Zombies.Armored, () => EnemyClips.Basic, ZombieSounds.Armored, EnemyBalance.Armored)
        {
            Variety = BasicEnemyType.ArmoredZombie,
            Radius = 0.4f,
            Reach = 1.65f,
            ChasePace = 1,
            EnragesAt = 0.2f,
        };

    /// <summary>Keeps away and lobs acid at where the player stands: keep moving, and close in.</summary>
    public static readonly EnemyKind Spitter =
        new("Spitter", Zombies.Spitter, () => EnemyClips.Spitter, ZombieSounds.Spitter, EnemyBalance.Spitter)
        {
            Variety = BasicEnemyType.Spitter,
            SecondsBetweenAttacks = 2.5f,
            EnragesAt = null,
        };

    /// <summary>Slow, with a long wind-up and a crushing blow: step away and keep shooting.</summary>
    public static readonly EnemyKind Colossus =
        new("Colossus", Zombies.Colossus, () => EnemyClips.Colossus, ZombieSounds.Colossus, EnemyBalance.Colossus)
        {
            Variety = BasicEnemyType.Colossus,
            IsHeavy = true,
            Radius = 0.62f,
            Reach = 2.4f,
            SecondsBetweenAttacks = 1,
            RunPace = 0.85f,
            EnragesAt = 0.25f,
        };

    public static readonly EnemyKind Boss = new("Boss", Zombies.Boss, () => EnemyClips.Boss, ZombieSounds.Boss, EnemyBalance.Boss)
    {
        Unit = UnitType.Boss,
        Loot = LootDrops.Boss,
        IsHeavy = true,
        Radius = 0.58f,
        Reach = 2.3f,
        ChasePace = 1.4f,
        RunPace = 1.25f,
        EnragesAt = 0.5f,
    };

    /// <summary>Roars and charges. Its blows cannot be dodged, so the charge has to be outrun.</summary>
    public static readonly EnemyKind Prisoner =
        new("Prisoner", Zombies.Prisoner, () => EnemyClips.Prisoner, ZombieSounds.Prisoner, EnemyBalance.Prisoner)
        {
            Unit = UnitType.Boss,
            Loot = LootDrops.Boss,
            Radius = 0.55f,
            Reach = 2.2f,
            SecondsBetweenAttacks = 1,
            RunPace = 1.8f,
            EnragesAt = null,
        };

    /// <summary>Quick, and never alone: pick them off before the camp notices.</summary>
    public static readonly EnemyKind Raider =
        new("Raider", People.Raiders[0], () => EnemyClips.Raider, SurvivorSounds.Raider, EnemyBalance.Raider)
        {
            Nature = EnemyNature.Human,
            Looks = People.Raiders,
            Loot = LootDrops.Raider,
            Reach = 1.7f,
            Sight = 11,
            ChasePace = 1.1f,
        };

    /// <summary>Frail and many: work for a blade or a shotgun.</summary>
    public static readonly EnemyKind Rat = new("Rat", Beasts.Rat, () => BeastClips.Rat, ZombieSounds.Rat, EnemyBalance.Rat)
    {
        Nature = EnemyNature.Predator,
        Loot = LootDrops.Small,
        Radius = 0.26f,
        Length = 0.9f,
        Reach = 1.3f,
        Sight = 12,
        EnragesAt = null,
    };

    public static readonly EnemyKind Bear = new("Bear", Beasts.Bear, () => BeastClips.Bear, AnimalSounds.Bear, EnemyBalance.Bear)
    {
        Nature = EnemyNature.Predator,
        Unit = UnitType.Bear,
        Loot = LootDrops.Bear,
        IsHeavy = true,
        Radius = 0.6f,
        Length = 2.1f,
        Reach = 2.4f,
        Sight = 12,
        ChasePace = 1,
        EnragesAt = 0.7f,
    };

    /// <summary>Leaves alone whoever leaves it alone.</summary>
    public static readonly EnemyKind Boar = new("Boar", Beasts.Boar, () => BeastClips.Boar, AnimalSounds.Boar, EnemyBalance.Boar)
    {
        Nature = EnemyNature.Predator,
        Unit = UnitType.Boar,
        Loot = LootDrops.Boar,
        Length = 1.4f,
        Reach = 1.7f,
        Sight = 5,
        EnragesAt = 0.95f,
    };

    public static readonly EnemyKind Deer = Prey(UnitType.Deer, Beasts.Deer, () => BeastClips.Deer, AnimalSounds.Deer, EnemyBalance.Deer);
    public static readonly EnemyKind Stag = Prey(UnitType.Stag, Beasts.Stag, () => BeastClips.Stag, AnimalSounds.Stag, EnemyBalance.Stag);
    public static readonly EnemyKind Fox = SmallPrey(UnitType.Fox, Beasts.Fox, () => BeastClips.Fox, AnimalSounds.Fox);
    public static readonly EnemyKind Rabbit = SmallPrey(UnitType.Rabbit, Beasts.Rabbit, () => BeastClips.Rabbit, AnimalSounds.Rabbit);

    public static readonly IReadOnlyList<EnemyKind> All =
        [Basic, Sprinter, Crawler, Armored, Spitter, Colossus, Boss, Prisoner, Raider, Rat, Bear, Boar, Deer, Stag, Fox, Rabbit];

    /// <summary>Generates the clips and meshes, which take seconds. It needs no host, so the map does it in the background.</summary>
    public static void Prepare()
    {
        foreach (var kind in All)
        {
            _ = kind.Moves;
            foreach (var figure in kind.Looks.Append(kind.Figure))
                _ = (figure.Mesh.Medium, figure.Mesh.Coarse);
        }

        _ = EnemyClips.Shielded;
    }

    private static EnemyKind Prey(UnitType unit, Figure figure, Func<EnemyMoves> moves, CreatureVoice voice, ScalableZombieStats balance) =>
        new(unit.ToString(), figure, moves, voice, balance)
        {
            Nature = EnemyNature.Prey,
            Unit = unit,
            Loot = LootDrops.Deer,
            Length = 1.5f,
            Sight = 9,
            RunPace = 0.8f,
        };

    private static EnemyKind SmallPrey(UnitType unit, Figure figure, Func<EnemyMoves> moves, CreatureVoice voice) =>
        Prey(unit, figure, moves, voice, EnemyBalance.SmallGame) with { Loot = LootDrops.Small, Radius = 0.25f, Length = 0.7f, Sight = 7 };
}
