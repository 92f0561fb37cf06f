/*
 * Builds two creatures on EnemyBody: a rabbit that flees from players, and a weak zombie to
 * practise on. The rabbit is put together in Bystander, which takes its three-state motion graph
 * from Graph and leaves its behaviour to a controller with two player detectors. The zombie's
 * parts are made first and then joined by events: the clip drives the hit, and a zone around it
 * drives aggro.
 */
namespace Verdane.Content.Templates;

/// <summary>The creatures that each peer has for itself.</summary>
internal static class LocalCreatures
{
    /// <summary>
    /// Made once and shared by the rabbits, so a change to one of these materials shows on each
    /// rabbit that wears it.
    /// </summary>
    private static readonly List<Material> Coats =
        [.. new[] { 0xFFFFFFu, 0xB8B4B8u, 0xD9AE8Cu }.Select(tone => new Material { Name = "Coat", Color = Color.Hex(tone) })];

    public static readonly Template Rabbit = new("Wild rabbit", root => Bystander(root, EnemyTemplates.KindOf(EnemyTemplates.Rabbit)));

    /// <summary>A feeble zombie that cannot leave its spot, to try the first pistol on.</summary>
    public static readonly Template PracticeZombie = new("Practice zombie", stand =>
    {
        // The zombie is a child of the practice stand. Its NetObject goes on the stand and not on
        // this child, and the rewards below are given that identity.
        var root = PracticeTargets.OfferToAim(stand).Child("Zombie");
        var body = new EnemyBody(root, EnemyTemplates.KindOf(EnemyTemplates.Basic));
        var animator = body.AddAnimator();
        var voice = EnemyVoices.Add(root, ZombieSounds.Basic);
        var stats = root.Add(new TutorialEnemyStats
        {
            health = 50,
            maxHealth = 50,
            attackDamage = 3,
            attackRange = 1.6f,
            soundPlayer = voice,
        });
        root.Add(new TutorialEnemyRewards { stats = stats, balance = EnemyBalance.Basic, identity = stand.Add(new NetObject()) });
        var attack = root.Add(new FodderEnemySwipeAttack { animator = animator, soundPlayer = voice, attackInterval = 1.2f });
        var enemy = root.Add(new TutorialEnemy
        {
            agent = body.Controller,
            animator = animator,
            zombieAttack = attack,
            collider = body.AddTrunk(),
        });
        // The voice starts with the swipe, but the hit waits for the AttackHit event of the clip.
        // A clip without that event would swing and never call OnHitEvent.
        attack.OnAttackStart.Wire(voice.PlayAttackClip);
        body.Events.On(ClipEvents.AttackHit, attack.OnHitEvent);
        body.AddPanel();
        root.Add(new EnemyHitFlash { strength = FrontEnd.Current.Fittings.HitFlash, health = stats, visual = body.Figure.Visual! });
        FrontEnd.Current.Fittings.AddAimPoint(root, body.Chest);

        // The zone is wider than the attack range: a player 4 away is inside the 6 and draws
        // aggro, but stands beyond the 1.6 of the swipe. The local player is looked up on
        // entering, so none has to exist while the template is built.
        var zone = root.AddPlayerZone(radius: 6);
        zone.OnTriggerEnterEvent.Wire(() => enemy.Aggro(PlayerIdentity.LocalPlayerInstance!.AggroTarget));
        zone.OnTriggerExitEvent.Wire(enemy.Deaggro);
    });

    private static void Bystander(SceneObject root, EnemyKind kind)
    {
        var body = new EnemyBody(root, kind, Graph(kind));
        root.Add(new ComponentLifecycleEvents());
        // A coat is picked again each time the object is enabled, so a reused rabbit can change
        // its colour.
        root.Add(new MaterialRandomizer { render = body.Figure.Visual!, materials = Coats, everytimeOnEnable = true });

        // Gunshots look for those who can hear them on the enemies' layer.
        root.OnLayer(LayerType.Enemy).Add(new SphereCollider { Radius = 0.05f, IsTrigger = true });
        // Both detectors sit on children of the rabbit. The distances for fleeing, 5 and 7, lie
        // well inside those for despawning, 44 and 45.
        root.Add(new BackgroundFleeingAnimalController
        {
            agentController = body.Controller,
            animator = body.Player,
            fleePlayersDetector = SpawnZones.Detector(root.Child("Shy"), 5, 7),
            despawnPlayersDetector = SpawnZones.Detector(root.Child("Company"), 44, 45),
            loiterSpeed = kind.WalkSpeed,
            fleeSpeed = kind.RunSpeed,
            animatorRunSpeedMultiplier = kind.RunPace,
            disappearingSpeed = 0.5f,
            disappearingLimit = 0.6f,
        });
    }

    /// <summary>
    /// Takes the first clip of each list, so a kind needs at least one idle, one walk and one run.
    /// Run has no direct way to Walk: when running ends while walking holds, the graph passes
    /// through Idle and goes on to Walk from there.
    /// </summary>
    private static MotionGraph Graph(EnemyKind kind)
    {
        var (isWalking, isRunning) = (BackgroundFleeingAnimalController.IsWalking, BackgroundFleeingAnimalController.IsRunning);
        var layer = new MotionLayer("Body");
        var idle = layer.State("Idle", kind.Moves.IdleActions[0]);
        var walk = layer.State("Walk", kind.Moves.Walks[0]);
        var run = layer.State("Run", kind.Moves.Runs[0]).Speed(EnemyMotion.RunSpeed);
        idle.To(walk).When(isWalking);
        idle.To(run).When(isRunning);
        walk.To(run).When(isRunning);
        walk.To(idle).When(!isWalking);
        run.To(idle).When(!isRunning);
        return new MotionGraph(kind.Name, layer);
    }
}
