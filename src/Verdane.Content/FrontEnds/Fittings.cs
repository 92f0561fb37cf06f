namespace Verdane.Content.FrontEnds;

/// <summary>
/// What a front-end fits to the things that shared templates build. Each method is called once the shared parts are there, on an
/// object that still sleeps. By itself it fits nothing, shows everything at its true size, and judges headshots by the skull.
/// </summary>
internal class Fittings
{
    /// <summary>How much larger than life to show what a distant camera would lose.</summary>
    public virtual float Enlarged(float factor) => 1;

    /// <summary>The scale of shots, hits and glows, which were drawn for a distant camera.</summary>
    public virtual float EffectScale => 0.35f;

    /// <summary>The scale of the marks that hits leave.</summary>
    public virtual float MarkScale => 0.6f;

    /// <summary>How white a creature turns for a moment as it is hit.</summary>
    public virtual float HitFlash => 0.15f;

    /// <summary>Metres a second from which a swing can make an enemy reel.</summary>
    public virtual float ReelingSwing => 4;

    /// <summary>
    /// The seconds that an enemy with this reach at least takes over a blow until it lands: time to see it coming, and to step out of it.
    /// </summary>
    public virtual float LeastWarning(float reach) => 0.3f + 0.35f * reach;

    /// <summary>The share of an enemy's lunge that is left for whoever dodges a blow by a step of their own.</summary>
    public virtual float LungeShare => 0.6f;

    /// <summary>From how many metres on the marks over loot keep their size to the eye.</summary>
    public virtual float MarksKeepSizeFrom => 6;

    /// <summary>How many metres ahead the ground comes into view of a player who looks straight ahead.</summary>
    public virtual float DistanceInView => 3;

    /// <summary>What to scale an item's model by, which would have to be so much larger to be made out from afar.</summary>
    public virtual float ScaleOf(Model model, float enlargement) => TrueSizes.ScaleOf(model);

    /// <summary>Does the slow part of making what shows a model, on any thread.</summary>
    public virtual void Prepare(Model model) => _ = model.Mesh;

    /// <summary>Any item, whether or not it can lie about. The grip is its middle.</summary>
    public virtual void AddToItem(ItemBehavior item, Transform grip) { }

    /// <summary>An item that can lie about and be taken up.</summary>
    public virtual void AddToCollectable(CollectableBehavior item, BoxCollider solid) { }

    /// <summary>An item that can be dropped, and what stops it once it has lain still.</summary>
    public virtual void AddToDroppable(CollectableBehavior item, ItemAfterDropStateChanger rest) { }

    public virtual void AddToGun(GunParts gun) { }

    /// <summary>Makes a weapon of a blade or a club, with <see cref="WeaponTemplates.Wield"/>.</summary>
    public virtual void AddBlows(MeleeParts melee) { }

    public virtual void AddToBow(BowParts bow) { }

    /// <summary>What is eaten, drunk or applied.</summary>
    public virtual void AddToFood(EdibleItem food) { }

    /// <summary>Has a barrel of water fill canteens. Its water lies at some height above its foot.</summary>
    public virtual IEdibleFiller? AddFilling(SceneObject barrel, RandomSoundPlayer sounds, float waterHeight) => null;

    /// <summary>What is thrown by hand.</summary>
    public virtual void AddToThrowable(CollectableBehavior item) { }

    /// <summary>Furniture that players push about. One takes hold of it by its handle, which lies across.</summary>
    public virtual void AddToFurniture(InteriorSynchronizer furniture, Model model, Vector3 handle) { }

    /// <summary>What a shot breaks, and is worth one.</summary>
    public virtual void AddToBreakable(DestructibleController thing) { }

    /// <summary>Where one kind of throw ought to come down.</summary>
    public virtual void AddThrowTarget(SceneObject mark, Item thrown) { }

    /// <summary>The pin of a grenade. By itself it goes with the throw.</summary>
    public virtual void AddPin(ThrowableWeapon grenade, Model pin)
    {
        var shown = grenade.model.Child("Pin");
        shown.Add(pin);
        grenade.objectsToDisableOnThrow.Add(shown);
    }

    public virtual void AddToExplosion(ExplosionController explosion) { }

    /// <summary>The stick on which food is baked.</summary>
    public virtual void AddToSkewer(ItemBehavior skewer, Transform tip) { }

    /// <summary>Food that goes on the stick on which it is baked.</summary>
    public virtual void AddToSkewered(CollectableBehavior food, AttachableItem attachable) { }

    /// <summary>A screen on an item that is held.</summary>
    public virtual void AddScreen(SceneObject screen, StackLayout content) { }

    public virtual void AddToLighter(SceneObject lighter, Transform wick) { }

    public virtual void AddToTreasureHint(ItemBehavior hint) { }

    /// <summary>The part of a fishing rod that waits for a bite. Without one nothing can be fished for.</summary>
    public virtual FishingRodController? AddFishing(TackleParts tackle) => null;

    /// <summary>Tells whether a metal detector is held over the ground. Without it nothing can be detected.</summary>
    public virtual IMetalDetectorGroundDetection? AddGroundDetection(SceneObject detector) => null;

    /// <summary>Where the name of a place hangs by its signpost.</summary>
    public virtual Vector3 PlaceNameOffset => new(0, 3.9f, 0);

    /// <summary>What is written above a large thing.</summary>
    /// <param name="distance">From the middle of the thing to where there is room before it.</param>
    public virtual void AddToWriting(SceneObject writing, float distance) { }

    /// <summary>Anything that is used where it stands: a chest, a lever, a door.</summary>
    public virtual void AddToTarget(PointerTarget target, Sprite? icon) { }

    /// <summary>
    /// A thing that opens a window when it is used, and the storage that the window shows. Whoever leaves its reach has left the window, too.
    /// </summary>
    public virtual IWindowOpener? AddOpener(
        WorldUIWindowDisplayer window, Transform place, Sprite icon, LocalPlayerTriggerEvents reach, IItemsSetter? storage = null) => null;

    /// <summary>What is emptied into the backpack at one stroke, wherever it is used from.</summary>
    public virtual StashGatherer AddStash(SceneObject root, PointerTarget target) =>
        root.Add(new TopDownStashGatherer { pointerTarget = target });

    /// <summary>Adds a generator's can, and what starts the generator once its tank is full.</summary>
    /// <returns>The part that starts it, if that is not the generator as a whole.</returns>
    public virtual SceneObject? AddFuel(SceneObject root, GeneratorController generator) => null;

    /// <summary>The handles of levers, which their step counts. Each has only its stand yet.</summary>
    public virtual void AddLevers(SceneObject bank, StoryQuestStep step, IReadOnlyList<SceneObject> stands) { }

    /// <summary>The part that a machine lacks, for hands to fit. By itself it is fitted by using the machine.</summary>
    public virtual void AddMissingPart(SceneObject machine, Model model, Item part, TopDownInteractQuestStepController fitting) { }

    /// <summary>What has a keypad take its code, which completes a step.</summary>
    public virtual void AddCodeEntry(SceneObject post, StoryQuestStep step, Keypad keypad) { }

    /// <summary>A rope that hangs down to a hand, and rings a bell for a step.</summary>
    public virtual void AddBellRope(SceneObject rope, StoryQuestStep step, Action ring) { }

    /// <summary>What hands find on a wall that can be climbed. They end at its top.</summary>
    public virtual void AddHolds(ClimbingRoute route, Pose wall) { }

    /// <summary>The only copy of what a step has the player find.</summary>
    public virtual void AddToLostItem(SceneObject item) { }

    /// <summary>What counts the things that are brought into a ring for a step.</summary>
    public virtual void AddDropOff(SceneObject ring, StoryQuestStep step, Item item) { }

    /// <summary>What points at the wheel on which a slot is chosen for an item.</summary>
    public virtual SlotWheelInput NewSlotWheelInput() => new();

    /// <summary>Adds to the wheel on which a slot is chosen for an item. The item's picture is in its middle.</summary>
    public virtual void AddToSlotWheel(EquipmentSlotSelector wheel, Image middle) { }

    public virtual void AddToCampfire(SceneObject fire, LocalPlayerTriggerEvents area) { }

    /// <summary>A point of something that is worth shooting at.</summary>
    public virtual void AddAimPoint(SceneObject owner, Transform point) { }

    /// <summary>The body of anything that walks the island, before it is an enemy or a bystander.</summary>
    public virtual void AddToCreature(EnemyBody body) { }

    /// <summary>Somebody to meet, who may stand or walk right before the player's eyes.</summary>
    public virtual void AddToPerson(SceneObject root, SceneObject model, PlacedFigure figure) { }

    public virtual void AddToEnemy(EnemyAssembly enemy) { }

    /// <summary>Decides which shots at an enemy's body count as headshots.</summary>
    public virtual void AddHeadshots(EnemyAssembly enemy) => enemy.Root.Add(new SkullHeadshotRule { skull = enemy.Skull });
}
