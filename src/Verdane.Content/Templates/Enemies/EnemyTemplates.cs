namespace Verdane.Content.Templates;

/// <summary>Every enemy and animal that can be spawned.</summary>
public static class EnemyTemplates
{
    public static readonly Template Basic = Of(EnemyKinds.Basic, enemy => AddPumpkinHead(enemy.WithSwipe().WithHeadshots()));
    public static readonly Template Sprinter = Of(EnemyKinds.Sprinter, enemy => AddLeapsAndTumble(enemy.WithSwipe().WithHeadshots()));
    public static readonly Template Crawler = Swiping(EnemyKinds.Crawler);
    public static readonly Template Armored = Of(EnemyKinds.Armored, enemy => RiotGear.Add(enemy.WithSwipe().WithHeadshots()));
    public static readonly Template Spitter = Of(EnemyKinds.Spitter, enemy => AcidSpit.Arm(enemy.WithHeadshots()));
    public static readonly Template Colossus = Of(EnemyKinds.Colossus, enemy => AddSlam(enemy.WithSwipe()));
    public static readonly Template Boss = Of(EnemyKinds.Boss, enemy => AddSlam(enemy.WithSwipe().WithStare()));
    public static readonly Template Prisoner = Of(EnemyKinds.Prisoner, ArmPrisoner);
    public static readonly Template Raider = new("Raider", root => BuildRaider(root, new HumanoidEnemy()));

    /// <summary>The first raider that a player meets, who will not follow them far.</summary>
    public static readonly Template Lookout = new("Lookout", root => BuildRaider(root, new TutorialEnemyHumanoid()));
    public static readonly Template Rat = Of(EnemyKinds.Rat, ArmRat);
    public static readonly Template Bear = Swiping(EnemyKinds.Bear);
    public static readonly Template Boar = Swiping(EnemyKinds.Boar);
    public static readonly Template Deer = Swiping(EnemyKinds.Deer);
    public static readonly Template Stag = Swiping(EnemyKinds.Stag);
    public static readonly Template Fox = Swiping(EnemyKinds.Fox);
    public static readonly Template Rabbit = Swiping(EnemyKinds.Rabbit);

    private static readonly BuffData Slow = new()
    {
        AssetName = "PrisonerSlow",
        type = BuffType.SlowPercent,
        affectValue = 0.3f,
        affectTime = 2,
        isCumulative = false,
    };

    public static IReadOnlyList<Template> All =>
        [Basic, Sprinter, Crawler, Armored, Spitter, Colossus, Boss, Prisoner, Raider, Lookout, Rat, Bear, Boar, Deer, Stag, Fox, Rabbit];

    private static Template Of(EnemyKind kind, Action<EnemyAssembly> finish) =>
        new(kind.Name, root => finish(new EnemyAssembly(root, kind)));

    private static Template Swiping(EnemyKind kind) => Of(kind, enemy => enemy.WithSwipe());

    private static void AddPumpkinHead(EnemyAssembly enemy)
    {
        var pumpkin = enemy.Body.Head.Object.Child("Pumpkin").At(0, -0.04f, 0.02f).Inactive();
        pumpkin.Add(HalloweenProps.JackOLantern);
        enemy.Root.Add(new SeasonEventZombieHeads { heads = [new(SeasonEventType.Halloween, 0.35f, [pumpkin])] });
    }

    private static void AddLeapsAndTumble(EnemyAssembly enemy)
    {
        var body = enemy.Body;
        var leaps = enemy.Root.Add(new RunJumpBehaviour { npcAnimator = enemy.Animator });
        body.Events.On(ClipEvents.StepLeft, leaps.Execute);
        var limbs = HumanRagdoll.Add(body.Figure.Bones);
        enemy.Root.Add(new EnemyRagdollController
        {
            enemy = enemy.Enemy,
            animator = body.Player,
            bonesRoot = body.Model.Transform,
            pelvis = body.Figure.Bones[BodyBone.Hips],
            konckBackRigidbody = body.Chest.Object.Require<Body>(),
            ragdollColliders = limbs,
        });
    }

    private static void AddSlam(EnemyAssembly enemy)
    {
        var ground = enemy.Root.Child("Slam").At(0, 0, 0.7f * enemy.Kind.Reach);
        var speaker = ground.AddSpeaker(farDistance: 45);
        enemy.Enemy.enemyAttack.OnAttackEffect.Wire(BodyEffects.RisingDirt(ground).Play);
        enemy.Enemy.enemyAttack.OnAttackEffect.Wire(() => speaker.PlayOnce(Rng.Pick(ZombieSounds.GroundSlam)));
    }

    private static void ArmPrisoner(EnemyAssembly enemy)
    {
        var sockets = enemy.Body.Figure.Sockets;
        var log = sockets[FigureSockets.RightHand].Object.Child("Log");
        log.Add(ZombieGear.Log);
        var attack = enemy.Arm(new PrisonerAttack
        {
            agentController = enemy.Body.Controller,
            leftHand = Striker(sockets[FigureSockets.LeftHand].Object, Vector3.Zero),
            rightHand = Striker(sockets[FigureSockets.RightHand].Object, Vector3.Zero),
            giantLog = Striker(log, Vector3.Up * 0.8f),
            slowDebuff = Slow,
            specialAttackRange = 9,
            specialAttackSpeed = enemy.Kind.RunSpeed,
            normalAttackRange = enemy.Kind.Reach,
            runningAttackCooldown = 8,
            longestCharge = 2.2f,
        });
        enemy.Body.Events.On(ClipEvents.AttackHit, attack.OnHitEvent);
        enemy.Body.Events.On(ClipEvents.StopSpecialAttack, attack.StopSpecialAttack);
        enemy.Body.Events.On(ClipEvents.ActivateHitbox, swing => attack.ActivateHitbox(swing.Argument != 0));
        AddSlam(enemy);

        // While it swings, these knock loose things about.
        static Collider Striker(SceneObject limb, Vector3 centre) =>
            limb.Child("Striker").OnLayer(LayerType.HitBox).Add(new SphereCollider { Radius = 0.2f, Center = centre, Enabled = false });
    }

    private static void ArmRat(EnemyAssembly enemy)
    {
        var attack = enemy.Arm(new RatAttack());
        enemy.Body.Events.On(ClipEvents.AttackHit, attack.OnBiteEvent);
        enemy.Body.Events.On(ClipEvents.DoubleBite, attack.OnDoubleBiteEvent);
    }

    private static void BuildRaider(SceneObject root, HumanoidEnemy humanoid)
    {
        var enemy = new EnemyAssembly(root, EnemyKinds.Raider, humanoid).WithSwipe().WithHeadshots().WithStare();
        var hand = enemy.Body.Figure.Sockets[FigureSockets.RightHand].Object;
        Model[] weapons = [WeaponModels.Machete, WeaponModels.SpikedBat, WeaponModels.Hatchet];
        root.Add(new EnemyWeaponController { weaponsPrefabs = [.. weapons.Select(weapon => hand.Child(weapon.Name).Add(weapon).Object)] });
    }
}
