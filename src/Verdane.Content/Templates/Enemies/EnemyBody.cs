/*
 * Builds the parts that creatures share. The agent and the obstacle sit on the root, and below it
 * a ground follower carries the model with its figure, motion player and clip events.
 * AgentController ties the agent, obstacle and follower together. The constructor sets what the
 * Add methods read, and the caller chooses which of those to use. A null Kind.Length stands for an
 * upright body, any other for one that lies along the ground.
 */
namespace Verdane.Content.Templates;

/// <summary>What every creature that walks the island has: a figure that follows the ground, its clips, a voice and an agent.</summary>
internal sealed class EnemyBody
{
    public EnemyBody(SceneObject root, EnemyKind kind, MotionGraph? graph = null)
    {
        Root = root;
        Kind = kind;
        // A graph from the caller wins over the one made from the kind's moves.
        graph ??= EnemyGraphs.Of(kind, kind.Moves);
        // Starts disabled, as does the obstacle below, so a new creature does not walk until
        // something enables its agent.
        Agent = root.Add(new WalkAgent { Radius = kind.Radius, StopDistance = 0.2f, Acceleration = 14, TurnRate = 200, Enabled = false });
        // Stands between root and model, so that following the ground moves the figure and leaves
        // the root's colliders alone. Only bodies with a length adjust to it.
        var footing = root.Child("Footing").Add(new GroundFollower
        {
            agent = Agent,
            adjustToGround = kind.Length is not null,
            groundLayers = CollisionLayers.Scenery,
            maxDelta = 0.6f,
        });
        Model = footing.Object.Child("Model");
        Figure = kind.Figure.AddTo(Model);
        Player = Model.Add(new MotionPlayer(graph));
        Events = Model.Add(new EnemyClipEvents());
        Controller = root.Add(new AgentController
        {
            agent = Agent,
            obstacle = root.Add(new WalkObstacle { Radius = kind.Radius, Enabled = false }),
            agentModel = footing,
            patrolDistance = kind.IsAnimal ? 5 : 3,

            // Those who come in crowds keep at arm's length, or they would hide the player.
            stoppingDistanceBuffer = kind.Radius < 0.5f ? 0.2f : 0.45f,
        });
        EnemyVoices.AddFootfalls(root, Model, kind);
        FrontEnd.Current.Fittings.AddToCreature(this);
    }

    public SceneObject Root { get; }

    public EnemyKind Kind { get; }

    public SceneObject Model { get; }

    public PlacedFigure Figure { get; }

    public MotionPlayer Player { get; }

    public EnemyClipEvents Events { get; }

    public WalkAgent Agent { get; }

    public AgentController Controller { get; }

    public Transform Head => Figure.Bones["Head"];

    public Transform Chest => Figure.Bones["Chest"];

    /// <summary>
    /// A long body that is no animal counts as 0.7 high, whatever its figure says. The trunk, the
    /// panel and the wound are all placed by this.
    /// </summary>
    public float Height => Kind.Length is null || Kind.IsAnimal ? Kind.Figure.Height : 0.7f;

    /// <summary>
    /// The attack pace is capped so that a blow gives enough warning. If it lands after 0.6 seconds
    /// and the least warning is 0.8, the pace is at most 0.75, which stretches 0.6 to 0.8.
    /// </summary>
    public NPCAnimator AddAnimator() => Root.Add(new NPCAnimator
    {
        animator = Player,
        walkAnimationSpeedMultiplier = 1,
        chaseAnimationSpeedMultiplier = Kind.ChasePace,
        runAnimationSpeedMultiplier = Kind.RunPace,
        attackAnimationSpeedMultiplier = MathF.Min(Kind.AttackPace, Kind.SecondsToBlow / FrontEnd.Current.Fittings.LeastWarning(Kind.Reach)),
        respawnSpeedMultiplierRange = (1, 1.6f),
        hasRespawnAnimation = Kind.Nature == EnemyNature.Undead,
        numberOfIdleActions = Kind.Moves.IdleActions.Count,
        deathAnimationsData = EnemyGraphs.Deaths(),
    });

    /// <summary>The shape that takes the shots. An upright one ends at the shoulders. Only heavy ones bar the player's way.</summary>
    public CapsuleCollider AddTrunk()
    {
        var radius = Kind.Radius;
        var height = 0.86f * Height;
        // Keeps a lying trunk out of the ground: with a height of 0.7 and a radius of 0.5 the
        // centre is at 0.5 and not 0.35.
        var belly = MathF.Max(radius, Height / 2);
        var trunk = Kind.Length is { } length
            ? new CapsuleCollider { Radius = radius, Height = length, Axis = Vector3.UnitZ, Center = Vector3.Up * belly }
            : new CapsuleCollider { Radius = radius, Height = height, Center = Vector3.Up * height / 2 };
        trunk.IsSoft = !Kind.IsHeavy;
        return Root.OnLayer(LayerType.Enemy).Tagged(Kind.Tag).Add(trunk);
    }

    /// <summary>
    /// Shown from 27 and hidden beyond 30, so a player at the edge does not make the panel flicker.
    /// </summary>
    public ShowEnemyInfo AddPanel() => Root.Child("Panel").At(0, Height + 0.25f, 0).Add(new ShowEnemyInfo
    {
        tag = Kind.Tag,
        showHealthBarOnFull = Kind.IsNamed,
        titleLocalizationKey = Kind.IsNamed ? $"EnemyTitle_{Kind.Name}" : "",
        minDistanceToAutoShow = 27,
        maxDistanceToHide = 30,
        shouldDisplayDamageInfo = true,
    });
}
