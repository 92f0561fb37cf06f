/*
 * Turns an item's scene object into a fishing rod or a live fish by adding components and wiring
 * them to each other. A rod first gets its cast, lines and hook, which the front-end takes in
 * exchange for a controller. The float, line, bend and effects all need that controller, so they
 * come after it. A fish gets its behaviour and a player for the flopping motion. Both need an item
 * behaviour with a model on the object beforehand.
 */
namespace Verdane.Content.Templates;

/// <summary>What makes an item a fishing rod, or a fish that can be caught with one.</summary>
internal static class FishingTackle
{
    /// <summary>A float of natural size would be lost from far above.</summary>
    private const float FloatScale = 3;

    /// <summary>Thicker for a distant camera, like the float.</summary>
    private static float LineWidth => 0.006f * FrontEnd.Current.Fittings.Enlarged(3.6f);

    private static readonly Color LineColor = Palette.White.WithAlpha(0.8f);

    /// <summary>
    /// One template serves all rods. Each rod's ripple controller is handed this same one.
    /// </summary>
    private static readonly Template Ripples = new("Fishing ripples", root =>
    {
        root.Add(new PrefabPoolElementController());
        root.Add(new ManuallyControlledParticlePoolController { particleSystem = WorldEffects.Ripples(root) });
    });

    /// <summary>
    /// Built once and shared. Each fish plays it through a motion player of its own.
    /// </summary>
    private static readonly MotionGraph Flopping = FlopGraph();

    public static void Rod(SceneObject root)
    {
        // The rest hangs on the model, so the item must have it by now, with a mark for the tip.
        var model = root.Require<ItemBehavior>().ModelRootTransform!.Object;
        var tip = model.Find(ItemMarks.Tip)!;
        var crank = model.Child("Crank", ToolModels.FishingRod.Mark(ItemMarks.Crank));
        crank.Add(ToolModels.FishingCrank);

        // Made without its hook, since the hook needs the cast to exist first. The hook is filled
        // in below.
        var cast = root.Add(new FishingRodCast
        {
            rodOrigin = root.Transform,
            rodEnd = tip.Transform,
            rodCast = root.AddEmitter(FishingSounds.Cast),
        });
        var line = root.Add(new LineVisual { Width = LineWidth, Color = LineColor });
        // The part that runs along the rod is a third as wide as the part that hangs from its tip.
        var lineOnRod = root.Add(new LineVisual { Width = LineWidth / 3, Color = LineColor });
        var hook = cast.fishingHook = Hook(tip, cast, line);
        // If the front-end returns no controller, the rod keeps its cast, hook and lines but gets
        // no float, bend or effects.
        var tackle = new TackleParts(root, hook, cast, crank, tip.Transform, lineOnRod, line);
        if (FrontEnd.Current.Fittings.AddFishing(tackle) is not { } rod)
            return;

        // On the layer of what there is to find, so that eyes make it out from the shore.
        var floater = hook.Object.Child("Float").OnLayer(LayerType.Item).Scaled(FrontEnd.Current.Fittings.Enlarged(FloatScale));
        floater.Add(ToolModels.FishingFloat);
        floater.Add(new Floater { fishingRodCast = cast, fishingHook = hook, fishingController = rod });

        // Each guide mark becomes a child of the model, so that the loops the line runs through
        // move with the rod.
        root.Add(new FishingLine
        {
            fishingController = rod,
            fishingHook = hook,
            lineToHook = line,
            lineOnRod = lineOnRod,
            reel = crank.Transform,
            rodEnd = tip.Transform,
            fishingFloat = floater.Transform,
            rodLoops = [.. ToolModels.FishingRod.MarksNamed(ItemMarks.Guide).Select(guide => model.Child("Guide", guide).Transform)],
        });
        root.Add(new RodBend { fishingController = rod, fishingHook = hook, bones = [new(model.Transform, 14), new(tip.Transform, 10)] });
        root.Add(new FishingPlayerDistanceController { rodEnd = tip.Transform, fishingHook = hook, fishingRodCast = cast });
        AddStir(rod, hook, tip, floater);
    }

    public static void LiveFish(SceneObject root)
    {
        // The object also needs an attachable item, which is required below.
        var item = root.Require<ItemBehavior>();
        root.Add(new Fish
        {
            body = item.ItemPhysics.Body,
            audioEmiter = root.AddEmitter(FishingSounds.Catch),
            rewardsReference = EnemyBalance.Basic,
            expRewardGiver = RewardGivers.Experience,
            attachableItem = root.Require<AttachableItem>(),
            animator = item.ModelRootTransform!.Object.Add(new MotionPlayer(Flopping)),
            jumpAddForcePoint = root.Transform,
            jumpSpeed = (5.2f, 6),
            jumpForce = 1.6f,
        });
    }

    /// <summary>What is seen and heard of a fish before it is on land.</summary>
    private static void AddStir(FishingRodController rod, FishingHook hook, SceneObject tip, SceneObject floater)
    {
        // The splash is made once, here, and the same one is played again at each real bite.
        rod.OnFishRealBite += WorldEffects.WaterSplash(hook.Object, scale: 0.8f).Play;
        tip.Add(new FishingParticleRippleEffectController
        {
            rippleEffect = Ripples,
            fishingController = rod,
            fishingHook = hook,
            floater = floater.Transform,
            waterLayer = LayersConverter.GetLayerMask(LayerType.Water),
        });
        hook.Object.Add(new FloatSoundController
        {
            fishingController = rod,
            floatAudioSource = hook.Object.AddSpeaker(),
            realBiteClips = FishingSounds.Thrash,
            fakeBiteClips = FishingSounds.Nibble,
        });
    }

    /// <summary>
    /// Hangs the hook from the tip of the rod. The cast is only stored here, so it need not have
    /// its own hook yet.
    /// </summary>
    private static FishingHook Hook(SceneObject tip, FishingRodCast cast, LineVisual line)
    {
        // A hook that flies to where a friend's floats already goes through it as through the water.
        var hook = tip.Child("Hook").OnLayer(LayerType.Water).Tagged(GameTags.Water);
        hook.Add(ToolModels.FishingHook);
        // The splash starts by itself, so its object is kept inactive. Switching the object on is
        // then what sets it off.
        var splash = hook.Child("Splash").Inactive();
        WorldEffects.WaterSplash(splash, scale: 0.7f).StartingByItself(true);
        // Follower and hook refer to each other, so the follower is made first and gets its hook
        // in the next statement.
        var follower = hook.Add(new FishingLineFollower { fishingLine = line });
        // The assignment also yields the hook, which is returned. The mask names the layers to
        // leave out and is inverted, so only scenery and water remain in the check.
        return follower.fishingHook = hook.Add(new FishingHook
        {
            rodEnd = tip.Transform,
            fishingRodCast = cast,
            follower = follower,
            waterDrop = hook.AddEmitter(FishingSounds.Plop[0]),
            sphereCollider = hook.AddTrigger(radius: 0.1f),
            waterSplash = splash,
            hookSpeed = 1.8f,
            layersToExcludeFromPathBlockingCheck = ~(CollisionLayers.Scenery | LayersConverter.GetLayerMask(LayerType.Water)),
        });
    }

    private static MotionGraph FlopGraph()
    {
        var body = new MotionLayer("Body");
        var still = body.State("Still");
        // One full sine wave per loop: the turn is 0 at the start, 22 at a quarter, 0 at half, -22
        // at three quarters and 0 again at the end, so the loop closes without a jerk.
        var wriggle = MotionClip.Loop("Flop", 0.35f, frame => frame.Turn(BoneName.Self, 0, 22 * MathF.Sin(frame.Progress * MathF.Tau), 0));
        var flop = body.State("Flop", wriggle);
        // The two conditions are opposites, so the graph follows the flag both ways.
        still.To(flop).When(Fish.IsFlopping);
        flop.To(still).When(!Fish.IsFlopping);
        return new MotionGraph("Fish", body);
    }
}
