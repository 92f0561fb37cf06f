using static Verdane.Content.Data.EnemyBalance;

namespace Verdane.Content.Templates;

/// <summary>The island's bestiary: every enemy and animal that can be spawned.</summary>
public static class EnemyTemplates
{
    private static readonly OrderedDictionary<Template, EnemyKind> Kinds = [];

    /// <summary>Slower than a walking player until it is badly hurt: finish what you start.</summary>
    public static readonly Template Basic = Add(
        new("Zombie", Zombies.Basic[0], () => EnemyClips.Basic, ZombieSounds.Basic, EnemyBalance.Basic)
        {
            Variety = BasicEnemyType.BasicEnemy,
            Looks = Zombies.Basic,
            Finish = enemy => EnemyExtras.AddPumpkinHead(enemy.WithSwipe().WithHeadshots()),
        });

    /// <summary>Those of the shore, who let a newcomer look around and only turn on whoever comes up to them.</summary>
    public static readonly Template Passenger = Add(KindOf(Basic) with { Name = "Passenger", Sight = 4.5f });

    /// <summary>Cannot be outrun, and has to be shot first.</summary>
    public static readonly Template Sprinter = Add(
        new("Sprinter", Zombies.Sprinter, () => EnemyClips.Sprinter, ZombieSounds.Sprinter, Stats(34, damage: 7, worth: 1.2f, pace: 1.6f))
        {
            Variety = BasicEnemyType.Sprinter,
            ChasePace = 1,
            AttackPace = 1.15f,
            SecondsBetweenAttacks = 0.5f,
            Finish = enemy => EnemyExtras.AddLeapsAndTumble(enemy.WithSwipe().WithHeadshots()),
        });

    /// <summary>Lies low and quiet until the player is close, then bites hard: watch the ground.</summary>
    public static readonly Template Crawler = Add(
        new("Crawler", Zombies.Crawler, () => EnemyClips.Crawler, ZombieSounds.Crawler, Stats(health: 40, damage: 17, worth: 0.9f))
        {
            Variety = BasicEnemyType.Crawler,
            Length = 1.5f,
            Sight = 8,
            ChasePace = 1.4f,
        });

    /// <summary>Shrugs off what comes from the front: get round it, or use fire and explosives.</summary>
    public static readonly Template Armored = Add(
        new("ArmoredZombie", Zombies.Armored, () => EnemyClips.Basic, ZombieSounds.Armored, Stats(health: 80, damage: 13, worth: 2.2f))
        {
            Variety = BasicEnemyType.ArmoredZombie,
            Radius = 0.4f,
            Reach = 1.65f,
            ChasePace = 1,
            EnragesAt = 0.2f,
            Finish = enemy => RiotGear.Add(enemy.WithSwipe().WithHeadshots()),
        });

    /// <summary>Keeps away and lobs acid at where the player stands: keep moving, and close in.</summary>
    public static readonly Template Spitter = Add(
        new("Spitter", Zombies.Spitter, () => EnemyClips.Spitter, ZombieSounds.Spitter, Stats(health: 44, damage: 17, worth: 1.8f))
        {
            Variety = BasicEnemyType.Spitter,
            SecondsBetweenAttacks = 2.5f,
            EnragesAt = null,
            Finish = enemy => AcidSpit.Arm(enemy.WithHeadshots()),
        });

    /// <summary>Slow, with a long wind-up and a crushing blow: step away and keep shooting.</summary>
    public static readonly Template Colossus = Add(
        new("Colossus", Zombies.Colossus, () => EnemyClips.Colossus, ZombieSounds.Colossus, Stats(280, damage: 30, worth: 5, pace: 0.8f))
        {
            Variety = BasicEnemyType.Colossus,
            IsHeavy = true,
            Radius = 0.62f,
            Reach = 2.4f,
            SecondsBetweenAttacks = 1,
            RunPace = 0.85f,
            EnragesAt = 0.25f,
            Finish = enemy => EnemyExtras.AddSlam(enemy.WithSwipe()),
        });

    /// <summary>The one of the quarry. He soon runs, and a blow takes a third of a life, but he swings it slowly and stops for breath.</summary>
    public static readonly Template Foreman = Add(KindOf(Colossus) with
    {
        Name = "Foreman",
        Figure = Zombies.Foreman,
        Balance = Stats(900, damage: 36, worth: 10, pace: 0.8f),
        AttackPace = 0.75f,
        SecondsBetweenAttacks = 1.6f,
        RunPace = 1.3f,
        EnragesAt = 0.8f,
        IsNamed = true,
    });

    public static readonly Template Boss = Add(
        new("Boss", Zombies.Boss, () => EnemyClips.Boss, ZombieSounds.Boss, Stats(health: 600, damage: 21, worth: 20, pace: 0.85f))
        {
            Unit = UnitType.Boss,
            Loot = LootDrops.Boss,
            IsHeavy = true,
            Radius = 0.58f,
            Reach = 2.3f,
            ChasePace = 1.4f,
            RunPace = 1.3f,
            EnragesAt = 0.6f,
            Finish = enemy => EnemyExtras.AddSlam(enemy.WithSwipe().WithStare()),
        });

    /// <summary>Roars and charges. Its blows cannot be dodged, so the charge has to be outrun.</summary>
    public static readonly Template Prisoner = Add(
        new("Prisoner", Zombies.Prisoner, () => EnemyClips.Prisoner, ZombieSounds.Prisoner, Stats(380, damage: 5.4f, worth: 18, pace: 1))
        {
            Unit = UnitType.Boss,
            Loot = LootDrops.Boss,
            Radius = 0.55f,
            Reach = 2.2f,
            SecondsBetweenAttacks = 1.8f,
            RunPace = 1.8f,
            EnragesAt = null,
            Finish = PrisonerCharge.Arm,
        });

    /// <summary>Quick, and never alone: pick them off before the camp notices.</summary>
    public static readonly Template Raider = Add(
        new("Raider", People.Raiders[0], () => EnemyClips.Raider, SurvivorSounds.Raider, Stats(70, damage: 13, worth: 2, pace: 1.4f))
        {
            Nature = EnemyNature.Human,
            NameKey = "UnitName_Raider",
            Looks = People.Raiders,
            Loot = LootDrops.Raider,
            Reach = 1.7f,
            Sight = 11,
            ChasePace = 1.1f,
            MakeEnemy = () => new HumanoidEnemy(),
            Finish = enemy => EnemyExtras.AddHandWeapons(enemy.WithSwipe().WithHeadshots().WithStare()),
        });

    /// <summary>The first raider that a player meets, who will not follow them far.</summary>
    public static readonly Template Lookout =
        Add(KindOf(Raider) with { Name = "Lookout", MakeEnemy = () => new TutorialEnemyHumanoid() });

    /// <summary>Frail and many: work for a blade or a shotgun.</summary>
    public static readonly Template Rat = Add(
        new("Rat", Beasts.Rat, () => BeastClips.Rat, ZombieSounds.Rat, Stats(health: 16, damage: 6, worth: 0.4f, pace: 3))
        {
            Nature = EnemyNature.Predator,
            NameKey = "UnitName_Rat",
            Loot = LootDrops.Small,
            Radius = 0.26f,
            Length = 0.9f,
            Reach = 1.3f,
            Sight = 12,
            EnragesAt = null,
            Finish = EnemyExtras.ArmRat,
        });

    public static readonly Template Bear = Add(
        new("Bear", Beasts.Bear, () => BeastClips.Bear, AnimalSounds.Bear, Stats(health: 380, damage: 20, worth: 6, pace: 0.9f))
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
        });

    /// <summary>The one that eats the dead.</summary>
    public static readonly Template SickBear = Add(KindOf(Bear) with
    {
        Name = "SickBear",
        Figure = Beasts.SickBear,
        Balance = Stats(760, damage: 18, worth: 7, pace: 0.9f),
        IsNamed = true,
    });

    /// <summary>Leaves alone whoever leaves it alone.</summary>
    public static readonly Template Boar = Add(
        new("Boar", Beasts.Boar, () => BeastClips.Boar, AnimalSounds.Boar, Stats(health: 80, damage: 14, worth: 1.5f))
        {
            Nature = EnemyNature.Predator,
            Unit = UnitType.Boar,
            Loot = LootDrops.Boar,
            Length = 1.4f,
            Reach = 1.7f,
            Sight = 5,
            EnragesAt = 0.95f,
        });

    public static readonly Template Deer =
        Add(Prey(UnitType.Deer, Beasts.Deer, () => BeastClips.Deer, AnimalSounds.Deer, Stats(health: 36, damage: 1, worth: 0.8f)));
    public static readonly Template Stag =
        Add(Prey(UnitType.Stag, Beasts.Stag, () => BeastClips.Stag, AnimalSounds.Stag, Stats(health: 60, damage: 1, worth: 1.3f)));
    public static readonly Template Fox = Add(SmallPrey(UnitType.Fox, Beasts.Fox, () => BeastClips.Fox, AnimalSounds.Fox));
    public static readonly Template Rabbit = Add(SmallPrey(UnitType.Rabbit, Beasts.Rabbit, () => BeastClips.Rabbit, AnimalSounds.Rabbit));

    public static IReadOnlyList<Template> All => Kinds.Keys;

    internal static EnemyKind KindOf(Template enemy) => Kinds[enemy];

    /// <summary>Generates the clips and meshes, which take seconds. It needs no host, so the map does it in the background.</summary>
    internal static void Prepare()
    {
        foreach (var kind in Kinds.Values)
        {
            _ = kind.Moves;
            foreach (var figure in kind.Looks.Append(kind.Figure))
                _ = (figure.Mesh.Medium, figure.Mesh.Coarse);
        }

        _ = EnemyClips.Shielded;
    }

    private static Template Add(EnemyKind kind)
    {
        var template = new Template(kind.Name, root => kind.Finish(new EnemyAssembly(root, kind)));
        Kinds.Add(template, kind);
        return template;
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
        Prey(unit, figure, moves, voice, Stats(health: 12, damage: 1, worth: 0.4f, name: unit.ToString())) with
        {
            Loot = LootDrops.Small,
            Radius = 0.25f,
            Length = 0.7f,
            Sight = 7,
        };
}
