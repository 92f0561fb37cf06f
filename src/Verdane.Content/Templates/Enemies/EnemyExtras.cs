/*
 * Fits optional parts to an enemy whose body, animator and stats already exist. A template's
 * Finish step calls one of these methods, after steps such as WithSwipe, and each hangs child
 * objects and components on the enemy and ties them to its clip or attack events. Order matters
 * for AddSlam, which subscribes to an attack that must be in place by then, whereas ArmRat brings
 * its own.
 */
namespace Verdane.Content.Templates;

/// <summary>What some kinds have that others lack.</summary>
internal static class EnemyExtras
{
    public static void AddPumpkinHead(EnemyAssembly enemy)
    {
        var pumpkin = enemy.Body.Head.Object.Child("Pumpkin").At(0, -0.04f, 0.02f).Inactive();
        pumpkin.Add(HalloweenProps.JackOLantern);
        enemy.Root.Add(new SeasonEventZombieHeads { heads = [new(SeasonEventType.Halloween, 0.35f, [pumpkin])] });
    }

    public static void AddLeapsAndTumble(EnemyAssembly enemy)
    {
        var body = enemy.Body;
        var leaps = enemy.Root.Add(new RunJumpBehaviour { npcAnimator = enemy.Animator });
        // Driven by a clip event and not by a timer, so Execute is called at the same point of the
        // stride.
        body.Events.On(ClipEvents.RunStepLeft, leaps.Execute);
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

    public static void AddSlam(EnemyAssembly enemy)
    {
        // The blow lands short of full reach: a Reach of 2.4 puts the dust and the sound 1.68 out
        // from the root.
        var ground = enemy.Root.Child("Slam").At(0, 0, 0.7f * enemy.Kind.Reach);
        var speaker = ground.AddSpeaker(farDistance: 45);
        enemy.Enemy.enemyAttack.OnAttackEffect.Wire(BodyEffects.RisingDirt(ground).Play);
        // The pick is made inside the handler, so each blow draws a sound anew.
        enemy.Enemy.enemyAttack.OnAttackEffect.Wire(() => speaker.PlayOnce(Rng.Pick(ZombieSounds.GroundSlam)));
        AddWarning(enemy);
    }

    public static void ArmRat(EnemyAssembly enemy)
    {
        var attack = enemy.Arm(new RatAttack());
        enemy.Body.Events.On(ClipEvents.AttackHit, attack.OnBiteEvent);
        enemy.Body.Events.On(ClipEvents.DoubleBite, attack.OnDoubleBiteEvent);
    }

    /// <summary>Each life has one of them in hand.</summary>
    public static void AddHandWeapons(EnemyAssembly enemy)
    {
        var hand = enemy.Body.Figure.Sockets[FigureSockets.RightHand].Object;
        var arms = hand.Child("Arms");
        Model[] weapons = [WeaponModels.Machete, WeaponModels.SpikedBat, WeaponModels.Hatchet];
        enemy.Root.Add(new EnemyWeaponController
        {
            weaponsPrefabs = [.. weapons.Select(weapon => arms.Child(weapon.Name).Add(weapon).Object)],
        });
        // The cast throws while the enemy is being built unless the kind's MakeEnemy supplies a
        // HumanoidEnemy. The handler gets the parent of all the weapons, so it needs no knowledge
        // of which one is in hand.
        enemy.Root.Add(new PastimeItemHandler
        {
            enemy = (HumanoidEnemy)enemy.Enemy,
            weapons = arms,
            items =
            [
                (POIActions.Drinking, hand.Child("Bottle").Add(FoodModels.EmptyBottle).Object.Inactive()),
                (POIActions.Texting, hand.Child("Phone").Add(ToolModels.Phone).Object.Inactive()),
            ],
        });
    }

    /// <summary>Marks the ground that a blow will reach, from the wind-up until it lands or is broken off.</summary>
    private static void AddWarning(EnemyAssembly enemy)
    {
        // Reach counts from the centre, hence the doubling: a reach of 2.4 with a lunge of 0.5
        // gives a square 5.8 wide.
        var width = 2 * (enemy.Kind.Reach + enemy.Lunge);
        var mark = enemy.Root.Child("Warning").Turned(0, pitch: -90).Inactive().Add(new SurfaceMark
        {
            Material = DecalMaterials.Danger,
            Size = new(width, width, 1.5f),
            Layers = CollisionLayers.Scenery,
        });
        var attack = enemy.Enemy.enemyAttack;
        attack.OnAttackStart.Wire(() => Show(true));
        attack.OnAttackEffect.Wire(() => Show(false));
        // An attack that is broken off never gets to its effect, so its end must hide the mark
        // too. Death has a handler of its own below.
        attack.OnAttackEnd += () => Show(false);
        enemy.Stats.OnDeathEvent.Wire(() => Show(false));

        // Takes the wanted state instead of toggling, so hiding twice, at the effect and again at
        // the attack's end, leaves the mark hidden.
        void Show(bool isComing)
        {
            mark.Reshape();
            mark.Object.SetActive(isComing);
        }
    }
}
