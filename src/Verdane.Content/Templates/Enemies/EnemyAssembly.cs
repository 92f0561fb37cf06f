/*
 * Puts a networked enemy together from an EnemyKind. The constructor makes the body, hit shapes,
 * stats, animator, voice and aggro, hands them to the Enemy component, and then adds the corpse,
 * hit boxes, movement, reactions, looks, rewards and map marker. The order matters, as later steps
 * read properties set by earlier ones. The attack comes afterwards through Arm, called directly or
 * by WithSwipe, and the With methods return the assembly so that they can be chained.
 */
using Verdane.Protocol;

namespace Verdane.Content.Templates;

/// <summary>Builds a networked enemy of a kind. A template then arms it and adds what is its own.</summary>
internal sealed class EnemyAssembly
{
    /// <summary>Four casts of skin, as a two by two atlas that tints the painted figure.</summary>
    private static readonly Material Skins = Tinted(Color.White, Color.Hex(0xE2F0DC), Color.Hex(0xDCE2F2), Color.Hex(0xF0E4D4));

    /// <summary>
    /// Laid out like Skins, cell for cell, since the regional switch puts one in the place of the
    /// other.
    /// </summary>
    private static readonly Material AshenSkins =
        Tinted(Color.Hex(0xA8E0D0), Color.Hex(0xA0D8B8), Color.Hex(0xA0C8E8), Color.Hex(0xB0D8C0));

    public EnemyAssembly(SceneObject root, EnemyKind kind)
    {
        root.Add(new NetObject { WhenAuthorityLeaves = Succession.Master, Quota = Quotas.Enemies });
        root.Add(new EnemyInstantationData());
        // Root and Kind are read through Body, so nothing above this line may use them.
        Body = new EnemyBody(root, kind);
        // This also puts the root on the Enemy layer and gives it the kind's tag.
        Trunk = Body.AddTrunk();
        Skull = Body.Head.Object.Child("Skull").At(0, 0.1f, 0.03f).OnLayer(LayerType.HitBox).Add(new SphereCollider { Radius = 0.14f });
        // Must come before the aggro, whose hit history needs the stats, and before the death
        // controller and the corpse.
        Stats = AddStats();
        Animator = Body.AddAnimator();
        Voice = EnemyVoices.Add(root, kind.Voice);
        Aggro = AddAggro();
        Enemy = root.Add(kind.MakeEnemy());
        Enemy.animator = Animator;
        Enemy.agentController = Body.Controller;
        Enemy.aggroController = Aggro;
        Enemy.enemyStats = Stats;
        Enemy.enemyInfoStats = Body.AddPanel();
        Enemy.enemyDeathController = root.Add(new EnemyDeathController
        {
            enemyStats = Stats, npcAnimator = Animator, agentController = Body.Controller,
        });
        // Must follow the death controller, which it reads from Enemy, and precede AddHitBoxes,
        // which enters colliders in the corpse's list.
        Corpse = AddCorpse();
        ShortenRegionalDeath(Enemy.enemyDeathController);
        AddHitBoxes();
        AddMovement();
        AddReactions();
        AddLooks();
        AddRewards();
        AddMarker();
    }

    public EnemyBody Body { get; }

    public Enemy Enemy { get; }

    public EnemyStats Stats { get; }

    public NPCAnimator Animator { get; }

    public AggroController Aggro { get; }

    public EnemySoundPlayer Voice { get; }

    public CapsuleCollider Trunk { get; }

    public SphereCollider Skull { get; }

    public EnemyCorpse Corpse { get; }

    public SceneObject Root => Body.Root;

    public EnemyKind Kind => Body.Kind;

    public float Lunge => Kind.Lunge * FrontEnd.Current.Fittings.LungeShare;

    /// <summary>Gives it its attack, and with that its states.</summary>
    public T Arm<T>(T attack) where T : ZombieAttack
    {
        // The attack gets its animator, voice and interval before it joins the root, so it is
        // never there half filled.
        attack.animator = Animator;
        attack.soundPlayer = Voice;
        attack.attackInterval = Kind.SecondsBetweenAttacks;
        attack.OnAttackStart.Wire(Voice.PlayAttackClip);
        // Meant to be called once for an enemy: a second call would leave two attacks on the root
        // and add the minds again.
        Enemy.enemyAttack = Root.Add(attack);
        // Comes after enemyAttack is set, because the minds are given the whole assembly.
        EnemyMinds.Add(this);
        return attack;
    }

    public EnemyAssembly WithSwipe()
    {
        // Arm runs first, as an argument, and its attack supplies the handler. The blow thus falls
        // at the clip's own event and not when the attack starts.
        Body.Events.On(ClipEvents.AttackHit, Arm(new FodderEnemySwipeAttack { effectiveAttackRangeTreshold = Lunge }).OnHitEvent);
        return this;
    }

    public EnemyAssembly WithHeadshots()
    {
        FrontEnd.Current.Fittings.AddHeadshots(this);
        return this;
    }

    /// <summary>Has the enemy look up at the player it is after.</summary>
    public EnemyAssembly WithStare()
    {
        var rig = Body.Model.Child("Stare").Add(new Rig());
        // The point hangs from the root and not from the model, so the animation does not carry it
        // along. The rule turns the head towards it by 25 degrees at most.
        var point = Root.Child("StarePoint").Transform;
        rig.Object.Add(new AimRule { Subject = Body.Head, Sources = { point }, LimitDegrees = 25 });
        Body.Model.Add(new RigStack { Rigs = { rig } });
        Root.Add(new HeadAimTargetController { aggroController = Aggro, health = Stats, rig = rig, multiAimSource = point });
        return this;
    }

    /// <summary>
    /// Enters the collider in two lists, one for damage by body part and one for the corpse. A
    /// collider that is added without this method is missing from both. Stats and Corpse must exist
    /// by now.
    /// </summary>
    public BodyPartHitbox AddHitBox(Collider collider, SimplifiedBodyPart part, HitSurfaceType surface = HitSurfaceType.Default)
    {
        var hitbox = collider.Object.Tagged(Kind.Tag).Add(new BodyPartHitbox
        {
            Collider = collider,
            BodyPart = part,
            SurfaceType = surface,
        });
        // Cannot be null here, since AddStats sets it.
        Stats.damageModifierController!.bodyPartsModifiers.Add(hitbox);
        Corpse.colliders.Add(collider);
        return hitbox;
    }

    private static Material Tinted(params Color[] tints)
    {
        var material = Finishes.Matte.Copy();
        material.Texture = new Texture(2, 2) { Filter = TextureFilter.Blocky };
        // A scale of zero draws the texture coordinates together to one point, so a body takes one
        // cast all over and not a patchwork of four.
        material.TextureScale = Vector2.Zero;
        // Fills the rows in turn: indices 0 to 3 go to (0, 0), (1, 0), (0, 1) and (1, 1). A fifth
        // tint would fall outside the texture.
        foreach (var (index, tint) in tints.Index())
            material.Texture[index % 2, index / 2] = tint;

        return material;
    }

    /// <summary>
    /// IsBoss means named and not an animal, which is a different test from the UnitType.Boss used
    /// for knockback and the map. The ignored damage types are worked out from the enum, so a new
    /// type that is not basic joins them by itself.
    /// </summary>
    private EnemyStats AddStats() => Root.Add(new EnemyStats
    {
        enemyType = Kind.Unit,
        nameKey = Kind.NameKey,
        basicEnemyType = Kind.Variety,
        isAnimal = Kind.IsAnimal,
        isAggressive = Kind.Nature != EnemyNature.Prey,
        IsBoss = Kind is { IsNamed: true, IsAnimal: false },
        attackRange = Kind.Reach,
        head = Body.Head,
        scalableEnemyStats = Kind.Balance,
        canRegenerateHp = true,
        regenDelay = 0.1f,
        ignoreWeakSpotDamageTypes = [.. Enum.GetValues<DamageType>().Where(type => !type.IsBasicDamage())],
        damageModifierController = Root.Add(new DamageModifierController { modifiersConfig = PlayerBalance.BodyParts }),
    });

    /// <summary>
    /// Predators are the one nature that does not react to sound.
    /// </summary>
    private AggroController AddAggro() => Root.Add(new AggroController
    {
        aggroOnSightRange = Kind.Sight,
        aggroOnSound = Kind.Nature != EnemyNature.Predator,
        zombieLayer = LayersConverter.GetLayerMask(LayerType.Enemy),
        audioReciever = Root.Add(new AudioEffectReciever()),
        hitsHistoryController = Root.Add(new HitsHistoryController { health = Stats }),
    });

    /// <summary>
    /// The depth grows with the girth: a radius of 0.4 gives 0.88, a little more than the full
    /// width of 0.8.
    /// </summary>
    private EnemyCorpse AddCorpse() => Root.Add(new EnemyCorpse
    {
        enemyStats = Stats,
        deathController = Enemy.enemyDeathController,
        obstacle = Body.Controller.obstacle,
        footing = Body.Controller.agentModel,
        model = Body.Model.Transform,
        sinkDepth = 2.2f * Kind.Radius,
    });

    /// <summary>
    /// The property is named by a string, which nameof keeps in step with the field. The usual
    /// delay is read at this moment, so a different one must be set before this call.
    /// </summary>
    private void ShortenRegionalDeath(EnemyDeathController death) => Root.AddRegional(new ChinaReleaseDeathTimeChanger
    {
        deathController = death,
        bodyDisappearProperties = [new(nameof(death.enemyDisappearDelayTime), ChineseVersion: 0.5f, death.enemyDisappearDelayTime)],
    });

    /// <summary>
    /// Armour goes by variety and covers head and chest alike. The front end's own additions come
    /// last, when both boxes are already registered.
    /// </summary>
    private void AddHitBoxes()
    {
        var surface = Kind.Variety == BasicEnemyType.ArmoredZombie ? HitSurfaceType.Kevlar : HitSurfaceType.Default;
        AddHitBox(Trunk, SimplifiedBodyPart.Chest, surface);
        AddHitBox(Skull, SimplifiedBodyPart.Head, surface);
        FrontEnd.Current.Fittings.AddToEnemy(this);
    }

    private void AddMovement()
    {
        Root.Add(new AgentNetworkController { agentController = Body.Controller });
        Root.Add(new EnemyPositionSynchronization { agent = Body.Agent, enemyStats = Stats, nPCAnimator = Animator });
        // An enemy gets one of these two and not both, as both work on the agent and the animator.
        // The root motion goes on the model, where the MotionPlayer is.
        if (Kind.IsHeavy)
        {
            Body.Model.Add(new EnemyApplyRootMotionController
            {
                agent = Body.Agent,
                agentController = Body.Controller,
                npcAnimator = Animator,
            });
        }
        else
        {
            Root.Add(new EnemyPaceMatcher { agent = Body.Agent, npcAnimator = Animator });
        }
    }

    private void AddReactions()
    {
        Root.Add(new EnemyGetHitController { enemySoundPlayer = Voice, enemyStats = Stats, aggroController = Aggro });
        Root.Add(new EnemyHitFlash { strength = FrontEnd.Current.Fittings.HitFlash, health = Stats, visual = Body.Figure.Visual! });
        // Heavy kinds and boss units are not knocked back. Shotguns have an entry of their own,
        // with a shorter cooldown of 2 and a probability of 1.
        Root.Add(new EnemyGetHitAnimatorController
        {
            enemyStats = Stats,
            enemyDeathController = Enemy.enemyDeathController,
            agent = Body.Agent,
            npcAnimator = Animator,
            enableKnockback = !Kind.IsHeavy && Kind.Unit != UnitType.Boss,

            enemyMeleeKnockbackController = new()
            {
                minHitVelocity = FrontEnd.Current.Fittings.ReelingSwing, knockbackCooldown = 2.5f, hitDotMaxValueToKnockback = 0.3f,
            },
            enemyKnockbackControllerWeaponSpecific = [new(WeaponTypes.Shotgun, new() { knockbackCooldown = 2, knockbackProbability = 1 })],
        });
        // Placed at 65 percent of the height, so 1.17 up on a body of 1.8. Both blood effects hang
        // from this child, which lets the regional handler below silence them by disabling one
        // object.
        var wound = Root.Child("Wound").At(0, 0.65f * Body.Height, 0);
        Root.Add(new ZombieParticlesController
        {
            health = Stats,
            hitParticles = ShotEffects.BloodHit(wound),
            hitParticlesPosition = wound.Transform,
            deathParticles = BodyEffects.BloodDeath(wound),
            particlePlaybackMode = ZombieParticlesController.ParticlePlaybackMode.Play,
        });
        Root.AddRegional(new ChinaReleaseObjectHandler { objectsToDisable = [wound] });
        // Only upright enemies that are not animals flinch, as a length marks a body that lies
        // along the ground.
        if (Kind is { Length: null, IsAnimal: false })
            Flinches.Add(this);

        Root.Add(new EnemyCorpseFlight { enemyStats = Stats, animator = Body.Player, groundLayers = CollisionLayers.Scenery });
        BuffVisuals.Add(Root.Add(new BuffsEffectReceiver { health = Stats, allBuffs = PlayerBuffs.Timed }), Root);
        Stats.OnDeathEvent.Wire(Voice.PlayDeathClip);
        Stats.onHeadshot.Wire(Voice.PlayHeadshotClip);
    }

    private void AddLooks()
    {
        Body.Figure.Visual!.Material = Skins;
        Root.Add(new EnemyTexturesChanger { bodies = [.. Kind.Looks.Select(look => look.Mesh)] });
        // The gap between 42 and 46 keeps an enemy near the limit from blinking on and off.
        Root.Add(new EnemyRenderersController { distanceToEnable = 42, distanceToDisable = 46 });
        // What follows is for the undead alone, so looks meant for other kinds belong above this
        // line.
        if (Kind.Nature != EnemyNature.Undead)
            return;

        // The emitter is made once, now, and played when the instantiation data arrives.
        Enemy.OnInstantiateDataReceived += BodyEffects.RisingDirt(Root).Play;
        Root.Add(new RisingTrunk { enemy = Enemy, trunk = Trunk, chest = Body.Chest });
        // Skins is named here as the material to go back to, so it must stay the one given to the
        // figure above.
        Root.AddRegional(
            new ChinaReleaseMaterialsSwitcher { materialsInRenderersToChange = [new(Body.Figure.Visual, [AshenSkins], [Skins])] });
    }

    private void AddRewards()
    {
        // Made first because the quest target is handed the same rewards giver.
        var rewards = Root.Add(new KillRewardsGiver { enemyStats = Stats });
        Root.Add(new QuestKillTarget { enemy = Enemy, stats = Stats, rewardsGiver = rewards });
        LootDrops.AddTo(Root, Stats, Kind.Loot);
    }

    private void AddMarker()
    {
        // The unit decides and not the name: a named enemy that is no boss unit shows on the
        // minimap only.
        var shownOn = Kind.Unit == UnitType.Boss ? MapAgent.ShowOn.Map | MapAgent.ShowOn.MiniMap : MapAgent.ShowOn.MiniMap;
        var marker = Root.Add(new MapAgentEnemy { enemyStats = Stats, showtype = shownOn });
        Root.Add(new SpawnElement
        {
            enemyMarkerSetter = Root.Add(new EnemyMarkerSetter { mapAgent = marker, colorPalette = GamePalette.Colors }),
        });
    }
}
