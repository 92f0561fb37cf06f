/*
 * Builds the "Arms" layer, which PlayerGraphs stacks on the legs. Build makes one state or group
 * for each family of held things and leads into it from anywhere when the WeaponType parameter
 * matches. Inside a group, Hold and Aim lay the states that several families share, and the
 * family's own method adds the rest and wires it to them. The guns are built with the pistol's
 * clips, which PlayerGraphs exchanges for other weapons, so a transition changed here changes for
 * all guns.
 */
using Verdane.Game.TopDown;
using static Verdane.Game.Player.BodyParameters;
using static Verdane.Game.TopDown.TopDownMotion;
using Action = Verdane.Game.Items.ItemAction;
using UseType = Verdane.Game.Items.AnimationUseType;

namespace Verdane.Content.FrontEnds.TopDown;

/// <summary>The upper layer of the player's graph, with a group of states for each family of held things.</summary>
internal static class PlayerArms
{
    /// <summary>
    /// Fade lengths by kind of move: Snap for shots and other sudden changes, Raise for bringing
    /// the arms into action, and the longer Lower for letting them sink.
    /// </summary>
    private const float Snap = 0.03f;
    private const float Raise = 0.09f;
    private const float Lower = 0.22f;

    private static readonly MotionCondition IsUsed = BodyParameters.ItemAction.Is((int)Action.Use);
    /// <summary>
    /// The exact opposite of IsUsed, so any other action, such as a reload, also counts as not
    /// used.
    /// </summary>
    private static readonly MotionCondition IsNotUsed = BodyParameters.ItemAction.IsNot((int)Action.Use);

    public static MotionLayer Build()
    {
        // The mask limits the layer to the spine and the bones that branch from it, which leaves
        // the legs to the base layer.
        var arms = new MotionLayer("Arms") { Mask = BoneMask.Branch(HumanRig.Standard.Skeleton, BodyBone.Spine) };
        Serve(arms.State("Free"), WeaponTypes.EmptyHands);
        Serve(Gun(arms.Group("Gun")), WeaponTypes.Pistol, WeaponTypes.Rifle, WeaponTypes.Shotgun, WeaponTypes.SniperRifle, WeaponTypes.DEV);
        Serve(Melee(arms.Group("Melee")), WeaponTypes.Melee);
        Serve(Bow(arms.Group("Bow")), WeaponTypes.Bow);
        Serve(Things(arms.Group("Things")), WeaponTypes.NotWeapon, WeaponTypes.Tool, WeaponTypes.Throwable);
        return arms;

        // Adds one transition for each type, so the guns get five into the same group. A type
        // should be passed for one node only, or two nodes would claim the same value.
        void Serve(MotionNode node, params WeaponTypes[] types) =>
            Array.ForEach(types, type => arms.FromAnyTo(node).When(WeaponType.Is((int)type)));
    }

    private static MotionCondition UseIs(UseType type) => TopDownMotion.AnimationUseType.Is((int)type);

    private static MotionCondition ActionIs(Action action) => BodyParameters.ItemAction.Is((int)action);

    private static MotionCondition ActionIsNot(Action action) => BodyParameters.ItemAction.IsNot((int)action);

    /// <summary>The group's resting state, which a new item reaches by way of being drawn from the hip.</summary>
    private static MotionState Hold(MotionGroup group, MotionClip clip)
    {
        var hold = group.State("Hold", clip);
        var draw = group.State("TakeOut", ItemClips.Swap).Speed(1.4f);
        // Starts from the group and not from one state, so a change of item breaks off whatever
        // the arms are doing in it. Entering the clip at 0.4 skips its beginning.
        group.To(draw).When(ChangeItem).StartingAt(0.4f).Fade(Raise);
        draw.To(hold).After(0.6f);
        return hold;
    }

    /// <summary>
    /// Links Hold and Aim in both directions on opposite conditions, so just one of the two applies
    /// at a time. The state is returned because the callers let their attacks start from it or end
    /// in it.
    /// </summary>
    private static MotionState Aim(MotionGroup group, MotionState hold, MotionClip clip)
    {
        var aim = group.State("Aim", clip);
        hold.To(aim).When(IsZoom).Fade(Raise);
        aim.To(hold).When(!IsZoom).Fade(Lower);
        return aim;
    }

    private static MotionGroup Gun(MotionGroup gun)
    {
        var hold = Hold(gun, GunClips.Pistol.Hold);
        var aim = Aim(gun, hold, GunClips.Pistol.Aim);
        var fire = gun.State("Fire", GunClips.Pistol.Fire);
        var boltFire = gun.State("BoltFire", GunClips.BoltActionFire);
        var reload = gun.State("Reload", GunClips.Pistol.Reload).Watch<PlayerReloadStateManager>();
        // A bolt-action shot meets this condition and the plain one below, so the narrower
        // transition is listed first. Both start from the group and thus fire from Hold as well as
        // from Aim.
        gun.To(boltFire).When(Shot, UseIs(UseType.BoltActionRifle)).Fade(Snap);
        gun.To(fire).When(Shot).Fade(Snap);
        // A shot ends in Aim even if the player was not aiming. Fired from the hip, the path is
        // Hold, Fire, Aim, and then Hold again through the slow Lower fade, since IsZoom is false.
        fire.To(aim).Fade(Raise);
        boltFire.To(aim).Fade(Raise);
        hold.To(reload).When(ActionIs(Action.Reload));
        aim.To(reload).When(ActionIs(Action.Reload));
        fire.To(reload).When(ActionIs(Action.Reload)).After(0.4f);
        // There are two ways out: this one cuts the clip short when the action changes, and the
        // next, without a condition, serves a clip that plays to its end. If the action is still
        // Reload by then, Hold leads into Reload once more.
        reload.To(hold).When(ActionIsNot(Action.Reload));
        reload.To(hold);
        return gun;
    }

    private static MotionGroup Melee(MotionGroup melee)
    {
        var hold = Hold(melee, MeleeClips.Hold);
        // ToArray runs the Select once. Enumerating the lazy query again would add the states to
        // the group again. At least one swing is needed, as swings[0] is the way in.
        var swings = MeleeClips.Swings.Select(clip => melee.State(clip.Name, clip).Speed(1.15f)).ToArray();
        hold.To(swings[0]).When(IsUsed).Fade(Raise);
        var ready = Aim(melee, hold, MeleeClips.Ready);
        ready.To(swings[0]).When(IsUsed).Fade(Snap);
        for (var index = 0; index < swings.Length; index++)
        {
            // The remainder closes the combo into a ring: three swings would run 0, 1, 2, 0.
            // Holding the use button chains the next swing at 0.78; otherwise the swing ends in
            // Ready at 0.95, from where IsZoom decides whether the arms sink to Hold.
            swings[index].To(swings[(index + 1) % swings.Length]).When(IsUsed).After(0.78f).Fade(Raise);
            swings[index].To(ready).After(0.95f);
        }

        return melee;
    }

    private static MotionGroup Bow(MotionGroup bow)
    {
        var hold = Hold(bow, BowClips.Hold);
        var aim = Aim(bow, hold, BowClips.Aim);
        var draw = bow.State("Draw", BowClips.Draw);
        var drawn = bow.State("Drawn", BowClips.Drawn);
        var release = bow.State("Release", BowClips.Release);
        // Hold has no transition to Draw, so a bow has to be aimed before it can be drawn.
        aim.To(draw).When(IsUsed).Fade(Raise);
        draw.To(drawn);
        bow.To(release).When(Shot).Fade(Snap);

        // A draw that is given up ends in the release too, whose event tells every peer that the string is slack.
        draw.To(release).When(IsNotUsed).Fade(Raise);
        drawn.To(release).When(IsNotUsed).Fade(Snap);
        // Using the bow again during the release starts the next draw without a return to Aim.
        release.To(draw).When(IsUsed).After(0.55f);
        release.To(aim);
        return bow;
    }

    private static MotionGroup Things(MotionGroup things)
    {
        var hold = Hold(things, ItemClips.Hold);
        AddThrowing(things, hold);
        AddConsuming(things, hold);
        AddFishing(things, hold);

        var sweep = things.State("Sweep", ItemClips.DetectorSweep);
        // Starts above 0.05 but stops only below 0.04, so a magnitude wavering about 0.045 keeps
        // the present state and does not flicker between the two.
        hold.To(sweep).When(UseIs(UseType.MetalDetector), MoveMagnitude > 0.05f).Fade(Lower);
        sweep.To(hold).When(MoveMagnitude < 0.04f).Fade(0.4f);
        return things;
    }

    private static void AddThrowing(MotionGroup things, MotionState hold)
    {
        var cocked = things.State("ThrowAim", ItemClips.ThrowAim);
        var letGo = things.State("Throw", ItemClips.Throw);
        hold.To(cocked).When(ActionIs(Action.ThrowingAim));
        cocked.To(hold).When(ActionIsNot(Action.ThrowingAim)).Fade(Lower);
        // Taken from the group, so the throw still plays if the arms have already begun to sink
        // from ThrowAim because the action changed.
        things.To(letGo).When(Throw).Fade(Raise);
        letGo.To(hold).After(0.85f);
    }

    private static void AddConsuming(MotionGroup things, MotionState hold)
    {
        var eat = things.State("Eat", ItemClips.Eat);
        var drink = things.State("Drink", ItemClips.Drink);
        var gulp = things.State("Gulp", ItemClips.KeepDrinking);
        // Only Gulp lasts as long as the item is used. Eat and Drink play through and return to
        // Hold, from where continued use starts them again.
        hold.To(gulp).When(IsUsed, UseIs(UseType.DrinkContinuous)).Fade(Lower);
        hold.To(drink).When(IsUsed, UseIs(UseType.DrinkSingle));
        hold.To(eat).When(IsUsed, UseIs(UseType.ConsumeSingle));
        // Conditions within one When must all hold, while separate transitions are alternatives.
        // Food is therefore eaten whatever its use type, unless one of the drinking transitions
        // listed before it applies.
        hold.To(eat).When(IsUsed, BodyParameters.ItemType.Is((int)Game.Items.ItemType.Food));
        eat.To(hold);
        drink.To(hold);
        gulp.To(hold).When(IsNotUsed).Fade(Lower);
    }

    private static void AddFishing(MotionGroup things, MotionState hold)
    {
        var fishing = things.Group("Fishing");
        var cast = fishing.State("Cast", FishingClips.Cast);
        var wait = fishing.State("Wait", FishingClips.Wait);
        var reel = fishing.State("Reel", FishingClips.Reel);
        // Belongs to the outer group, not to Fishing, so the transitions that leave Fishing do not
        // apply to it. The pull plays to its end even when the state has gone back to None.
        var pullOut = things.State("PullOut", FishingClips.PullOut);
        hold.To(fishing).When(FishIs(TopDownFishingController.FishingState.Fish));
        cast.To(wait);
        fishing.To(reel).When(FishIs(TopDownFishingController.FishingState.Pull));
        fishing.To(pullOut).When(FishIs(TopDownFishingController.FishingState.PullOut));
        fishing.To(hold).When(FishIs(TopDownFishingController.FishingState.None)).Fade(Lower);
        pullOut.To(hold);

        static MotionCondition FishIs(TopDownFishingController.FishingState state) => TopDownMotion.Fish.Is((int)state);
    }
}
