/*
 * Plays two solo VR games with the hands of the player. The first goes through steps of the story,
 * each put in place by the local Do, which marks the earlier quests as done, activates the quest,
 * begins the step, lets HandWalk carry it out and finishes it. Between them it throws away a
 * needed item and leaves the game halfway through a step. The second is a chain from fire to fish
 * to meal, in which the catch of one helper is the food of the next. Helpers mostly leave the
 * right hand empty for whoever comes after.
 */
using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;
using static Verdane.Scenarios.StorySteps;

namespace Verdane.Scenarios;

/// <summary>What a player does by hand with the things that stand about the island.</summary>
public class DeedScenarios
{
    private const int LeftShoulder = 2;

    private static readonly GameSetup Alone = new() { Build = BuildKind.Vr, HasRelay = false };

    [Fact]
    public Task APlayerDoesTheStorysHandiwork() => Scenario.Run(Alone, async game =>
    {
        await game.ReachMenu();
        // Quests and level are set in the menu, before the game is entered, so that it loads with
        // them in place.
        CompleteAllBefore(SouthChapter.ColdStore);
        game.Character.Level = 30;
        await game.PlaySolo();
        await game.Until(() => !LoadingScreenController.IsLoadingScreenEnabled);
        await game.Seconds(0.5f);
        game.Player.Inventory.UnequipItem(true, false);
        game.CannotBeHurt();
        // Comes before the steps are played, while the way still leads to the first goal.
        await TurnToGoal(game);

        var door = Nearby.Nearest<TopDownDoorController>(game.Position);
        await game.StandBy(door.SightPoint, 1.4f);
        await game.Press(Key.E);
        await game.Until(() => !door.IsClosed, timeout: 3);

        var stash = Stage.Find<StashStorageItemsController>()!;
        await game.StandBy(stash.Transform, 1.3f);
        game.Screenshot("deed-stash");
        await game.Press(Key.F);
        // The stash must really open before Escape is pressed, and be closed again before the
        // story goes on, as an open window would be in the way of the hands.
        await game.Until(() => !UiWindow.IsUIClosed(), timeout: 3);
        await game.Press(Key.Escape);
        await game.Until(UiWindow.IsUIClosed, timeout: 3);

        // Begins the note step just to throw the note away. The next line begins the same step
        // again and does it properly, which also shows that the note which came back can be used.
        await ThrowAway(game, await game.Begin(SouthChapter.ColdStore, "Note"));
        await Do(SouthChapter.ColdStore, "Note");
        await Do(SouthChapter.ColdStore, "Code");
        await Do(SouthChapter.ColdStore, "Crate");
        await Do(VoiceChapter.CrowsRest, "Bell", GameItems.RustyKey);
        await Do(VoiceChapter.LastPatrol, "Pyre");
        await Do(NorthChapter.Amber, "Climb");
        await Do(NorthChapter.Northlight, "Fuse", GameItems.Fuse);
        await Do(NorthChapter.Northlight, "Fuel");
        await Do(NorthChapter.Northlight, "Start");

        // Whoever has thrown one lever and comes back finds it thrown.
        var breakers = await game.Begin(NorthChapter.Northlight, "Breakers");
        // One lever counts as thrown before the game is left, so the bank has to restore it from
        // the saved progress.
        Story.UpdateStepProgress(breakers, 1);
        await ComeBack(game);
        // Looked up after the return, since the objects from before belong to the game that was
        // left. Exactly one bank may carry this step.
        var bank = Stage.FindAll<LeversQuestController>().Single(bank => bank.StoryQuestStep == breakers);
        Assert.Single(bank.leverStateControllers, lever => lever.IsActivated);

        // Ducked, a hand only just gets to the others.
        Inputs.Keyboard.Press(Key.LeftCtrl);
        await Do(NorthChapter.Northlight, "Breakers");
        Inputs.Keyboard.Release(Key.LeftCtrl);

        // The item a step needs is put in the backpack before the step begins. The quest is
        // activated if it is not the active one yet, so several steps of one quest can follow each
        // other.
        async Task Do(QuestScript script, string name, Item? needed = null)
        {
            if (needed is not null)
                BackpackController.Instance.AddItem(needed);
            CompleteAllBefore(script);
            if (Story.ActiveQuest != script.Quest)
                Assert.True(Story.TryToActivateQuest(script.Quest));
            var step = await game.Begin(script, name);
            await new HandWalk(game).Do(script, name);
            await game.Finish(step);
        }

        void CompleteAllBefore(QuestScript script)
        {
            var done = game.Character.CompletedQuests;
            // Adds the missing quest numbers below this one. For quest 4 with 1 already done it
            // adds 2 and 3, and for quest 1 nothing. ToList finishes reading the list before
            // AddRange changes it.
            done.AddRange(Enumerable.Range(1, script.Quest.Id - 1).Except(done).ToList());
        }
    });

    /// <summary>What the story needs comes back to where its mark leads, though it was still close to that when the hand let go.</summary>
    private static async Task ThrowAway(PlayedGame game, StoryQuestStep step)
    {
        var found = Stage.FindAll<QuestStepItemContainer>().Single(found => found.StoryQuestStep == step).questItemsToGather[0];
        var place = found.Transform.Position;
        await game.StandBy(found.Transform, 0.8f);
        await game.RightHand.Take(found.Require<PLMGrabbable>());
        // Throws away from where it lay, over a point 12 m beyond the player. From 0.8 m beside
        // it, that is 12.8 m from its place.
        await game.RightHand.Throw(game.Position + (game.Position - place).Flat.Normalized * 12);
        // It must first get 5 m away. Without this the next wait would be met at once by an item
        // that had not moved.
        await game.Until(() => Vector3.Distance(found.Transform.Position, place) > 5, timeout: 2);
        await game.Until(() => Vector3.Distance(found.Transform.Position, place) < 0.5f, timeout: 4);
    }

    /// <summary>
    /// Checks the signs that tell the player which way to turn: on the proper side, gone when they
    /// face the goal, and shown again when it is behind them.
    /// </summary>
    private static async Task TurnToGoal(PlayedGame game)
    {
        var (way, sign) = (MapIndicationManager.Instance.RoadPathNavigationController!, Stage.Find<TurnSign>()!);
        // There is no heading until a way has been found.
        await game.Until(() => way.Heading is not null);
        var goal = way.Heading!.Value;
        // Looks 100 degrees to the left of the goal, which therefore lies to the right and out of
        // view.
        await game.LookAt(() => game.Position + Vector3.Up + Quaternion.FromYaw(-100) * (goal - game.Position).Flat.Normalized * 5);
        await game.Until(() => sign.right.IsActive && !sign.left.IsActive, timeout: 1);
        // Asks in every frame for half a second, so that a sign that flickers fails.
        for (var end = Time.Now + 0.5f; Time.Now < end; await game.Frames())
            Assert.True(sign.right.IsActive);
        game.Screenshot("turn-to-goal");
        await game.Frames();
        await game.LookAt(() => goal);
        await game.Until(() => !sign.right.IsActive && !sign.left.IsActive, timeout: 1);

        // Whoever has run past somebody has them right behind.
        var target = way.Target!.Position;
        await game.TeleportBeside(target, 1);
        // Mirrors the target through the player. With the player at 3 and the target at 1 it is 5,
        // so they look straight away from it.
        await game.LookAt(() => 2 * game.Position - target + Vector3.Up * 1.5f);
        // Either sign will do, since neither side is nearer to something right behind.
        await game.Until(() => sign.right.IsActive || sign.left.IsActive, timeout: 1);
        game.Screenshot("goal-behind");
        await game.Frames();
    }

    [Fact]
    public Task APlayerLightsAFireDigsUpAFindAndCooksACatch() => Scenario.Run(Alone, async game =>
    {
        await game.PlaySolo();
        await game.Until(() => !LoadingScreenController.IsLoadingScreenEnabled);
        game.CannotBeHurt();
        game.Player.Inventory.UnequipItem(true, false);

        await LightAFireAndATorch(game);
        await HoldARadio(game);
        await DigUpAFind(game);
        await CatchAFish(game);
        await CookTheCatch(game);
        await RestByTheFire(game);
        await SkewerWhatLiesThere(game);
    });

    /// <summary>
    /// Leaves for the menu and enters the game again, and checks on the way that the menu faces the
    /// player and that the machete is back in the hand.
    /// </summary>
    private static async Task ComeBack(PlayedGame game)
    {
        game.Headset.Head.LookAt(null);
        var machete = await game.TakeInHand(GameItems.Machete);
        // Puts the held machete into an equipment slot by its save data, so that the saved game
        // knows of it.
        PlayerSaveController.TrySetItemToEquipmentSlot(LeftShoulder, machete.ItemSaveData!.Pointer);
        await game.Press(Key.Escape);
        await game.Until(() => game.IsMenuOpen);
        await game.Seconds(0.6f);
        await game.Click("Menu_Leave");
        await game.Click("ConfirmLeave");

        // The view still turns to the fire.
        await game.ReachMenu();
        await game.Seconds(2);
        var menu = UiBoard.Current!.Transform;
        Assert.True(Vector3.Angle(menu.Forward, menu.Position - Camera.Main!.Transform.Position) < 2, "The menu hangs askew.");
        await game.PlaySolo();
        await game.Until(() => !LoadingScreenController.IsLoadingScreenEnabled);
        await game.Seconds(0.5f);
        Assert.Equal(GameItems.Machete, game.RightHand.Held?.Get<ItemBehavior>()?.ItemData);
        // The hand is emptied and harm is ruled out as after the first entry, because the levers
        // are still to be thrown.
        game.Player.Inventory.UnequipItem(true, false);
        game.CannotBeHurt();
    }

    private static async Task LightAFireAndATorch(PlayedGame game)
    {
        var lightable = Stage.FindAll<LightableObject>().First(found => found.Object.Name == "Fire basket");
        // Searched from the basket and not from the player, to get the lighter that lies by it.
        var lighter = Nearby.Nearest<Lighter>(lightable.Transform.Position);
        await game.WalkUpTo(lighter.Object.Parent!.Transform, 0.7f);
        await game.LookAt(lighter.Transform);
        await game.Seconds(0.5f);
        await game.RightHand.Take(lighter.Require<PLMGrabbable>());
        await game.Seconds(0.3f);
        game.Screenshot("lighter-held");
        // With no chance of failure the flame is there for the picture after 0.8 seconds and the
        // wait does not hang on luck.
        lighter.failedLightingChance = 0;
        await game.WalkUpTo(lightable.Transform, 0.75f);
        await game.LookAt(() => lightable.Transform.Position + Vector3.Up * 0.6f);
        // Stays down through both pictures until the basket has fully caught fire.
        Inputs.Mouse.Left.Write(true);
        await game.Seconds(0.8f);
        game.Screenshot("lighter-lit");
        await game.Until(() => lightable.LightingUpProgress >= 1, timeout: 8);
        game.Screenshot("lighter-fire");
        Inputs.Mouse.Left.Write(false);

        // A torch burns only in a hand, which holds it to the lighter in the other.
        var torch = Stage.FindAll<LightableObject>().First(found => found.requireObjectToBeGrabbedByLocalPlayer);
        await game.WalkUpTo(torch.Transform, 0.7f);
        await game.LeftHand.Take(torch.Require<PLMGrabbable>());
        await game.LookAt(lightable);
        await game.Hold(Inputs.Mouse.Left, true, () => torch.LightingUpProgress >= 1, timeout: 5);
        // Both hands are emptied, the torch put down and the lighter stashed, for the things that
        // are taken up next.
        await game.LeftHand.PutDown();
        await game.RightHand.Stash();
    }

    private static async Task HoldARadio(PlayedGame game)
    {
        await game.TakeInHand(GameItems.WalkieTalkie);
        await game.Seconds(1);
        game.Screenshot("radio");
        await game.Frames(2);
    }

    private static async Task DigUpAFind(PlayedGame game)
    {
        // Takes the find closest to the middle of the shore and stands 0.7 m from it, so that the
        // detector has something within reach.
        var find = Nearby.Nearest<TopDownDetectableObject>(Places.Shore.Center);
        await game.TeleportBeside(find.Transform.Position, 0.7f);
        await game.TakeInHand(GameItems.MetalDetector);
        await game.LookAt(find.Transform);
        await game.Seconds(2);
        game.Screenshot("detector");
        await game.Press(Key.F);
        // The find goes away once it has been dug up, which is what tells that the digging is
        // over.
        await game.Until(() => !find.Exists(), timeout: 8);
        game.Player.Inventory.UnequipItem(true, false);
    }

    private static async Task CatchAFish(PlayedGame game)
    {
        var bank = await game.GoFishing();
        // Sets the rod's own times and its chance of a false bite, so that the wait of ten seconds
        // for a real one does not depend on how the rod is tuned.
        var rod = (await game.TakeInHand(GameItems.FishingRod)).Require<VRFishingRodController>();
        (rod.timeToCatchMinDistance, rod.timeToCatchMaxDistance, rod.fakeBiteChancePercentage) = (3, 4, 1);
        var cast = rod.fishingRodCast;
        var water = bank.Position + bank.Forward * 10;
        await game.LookAt(() => water);
        await game.Seconds(1);
        game.Screenshot("fish-ready");

        // A click counts also while the hand is caught on something.
        var branch = new SceneObject("Branch") { Layer = Layers.IndexOf(nameof(LayerType.WorldCollision)) };
        // Put right where the rod is, and left there for a second before the click so that the
        // hand is caught by then. It goes before the cast is waited for.
        branch.Transform.Position = rod.Transform.Position;
        branch.Add(new BoxCollider { Size = new(0.3f, 0.3f, 0.3f) });
        await game.Seconds(1);
        await game.Press(Inputs.Mouse.Left);
        branch.Destroy();
        await game.Seconds(0.6f);
        await game.Until(() => cast.IsFishing, timeout: 6);
        await game.Seconds(0.5f);
        game.Screenshot("fish-cast");
        await game.Until(() => rod.IsFishHooked, timeout: 10);
        game.Screenshot("fish-bite");
        var (fight, hook, hasRested) = (rod.Require<FishEscapingController>(), rod.fishingHook, false);
        // Reels in while the fish is calm and lets go while it pulls, looking again every half
        // second, until the cast is over.
        while (cast.IsFishing)
        {
            Inputs.Mouse.Left.Write(!fight.IsFishEscaping);
            await game.Seconds(0.5f);
            game.Screenshot(fight.IsFishEscaping ? "fish-fight" : "fish-reel");
            if (hasRested || !hook.follower.IsOutOfWater)
                continue;

            // Whoever rests while it hangs from the rod still has it.
            hasRested = true;
            Inputs.Mouse.Left.Write(false);
            await game.Seconds(0.3f);
            // The height is taken 0.3 seconds after letting go, when the line has settled. Two
            // seconds later it may differ by no more than 0.1 m.
            var height = hook.Transform.Position.Y;
            await game.Seconds(2);
            Assert.Equal(height, hook.Transform.Position.Y, 0.1f);
        }

        Inputs.Mouse.Left.Write(false);
        // Without this a fish that came in between two looks would pass without the rest having
        // been tried.
        Assert.True(hasRested);
        await game.Seconds(1.5f);
        await game.Frames(2);

        // It has jumped over the angler's head, who still looks at the water.
        var fish = Stage.Find<Fish>()!;
        await game.Press(Key.Q);
        await game.Until(() => game.LeftHand.Held?.Object == fish.Object, timeout: 5);
        // The fish must have stopped flopping once it is in the hand.
        Assert.False(fish.animator.Get(Fish.IsFlopping));
        await game.LookAt(() => water);
        await game.Seconds(0.7f);
        game.Screenshot("fish-held");
    }

    /// <summary>Food out of the backpack comes into the hand that is to have the skewer.</summary>
    private static async Task CookTheCatch(PlayedGame game)
    {
        await game.LeftHand.Stash();
        // The catch must have reached the backpack before it can be taken out of it again.
        await game.Until(() => game.Owned(GameItems.RawPerch) == 1, timeout: 2);
        // An amount of zero adds no perch, so that the food on the skewer is the one that was
        // caught.
        var food = await game.TakeInHand(GameItems.RawPerch, amount: 0);
        await game.Seconds(0.7f);
        // Moves the food to the left hand, which leaves the right one free for the skewer that is
        // equipped next.
        await game.Press(Key.Q);
        await game.Until(() => game.LeftHand.Held?.Object == food.Object, timeout: 5);
        BackpackController.Instance.AddItem(GameItems.Skewer);
        game.Player.EquipItem(PlayerSaveController.GetFirstItemSaveDataById(GameItems.Skewer.Id)!, true);
        await game.Seconds(1.2f);
        var skewer = game.RightHand.Held!.Require<Skewer>();
        await game.Press(Inputs.Mouse.Left);
        await game.Seconds(1.2f);
        game.Screenshot("skewer-put");
        await game.Until(() => skewer.AttachedItem is not null, timeout: 4);
        await game.Seconds(0.5f);
        game.Screenshot("skewer-full");

        // A click takes the player there. The eyes stay as they are, and by then look over the fire.
        var fire = Nearby.Nearest<Campfire>(game.Position);
        await game.TeleportBeside(fire.Transform.Position, 4);
        await game.LookAt(fire);
        // The gaze is let go so that it does not swing back to the fire as the click brings the
        // player near.
        game.Headset.Head.LookAt(null);
        await game.Press(Inputs.Mouse.Left);
        await game.Seconds(3);
        game.Screenshot("skewer-fire");
        var states = food.Require<BakeableItemsListComponent>();
        // The state is read from the food itself, which was kept from before it was put on the
        // skewer. The same object is therefore looked at throughout.
        await game.Until(() => states.BakeState == BakeState.Baked, timeout: 15);

        // The free hand saves it from burning, though the fire is there to be used as well, and also from right before that.
        await game.Hold(Key.W, seconds: 0.5f);
        // Must come soon after the food is baked, since it goes on over the fire until it is taken
        // off. The state is checked again once it is in the hand.
        await game.Press(Key.Q);
        await game.Until(() => game.LeftHand.Held?.Object == food.Object, timeout: 5);
        Assert.Equal(BakeState.Baked, states.BakeState);
        game.Screenshot("skewer-saved");
        await game.LeftHand.Stash();
    }

    private static async Task RestByTheFire(PlayedGame game)
    {
        var fire = Nearby.Nearest<Campfire>(game.Position);
        await game.TeleportBeside(fire.Transform.Position, 1.6f);
        await game.LookAt(fire);

        // What lies in the flames would be lost.
        await game.TakeInHand(GameItems.Tomato);
        await game.Press(Key.E);
        // The hand has to refuse and say why. Waiting for the reason shows that the key was heard
        // and not merely missed.
        await game.Until(() => game.Headset.Right.Refusal == Headset.Refusal.IntoFire, timeout: 2);
        game.Player.Inventory.UnequipItem(true, false);
        // Lasts far longer than the 15 seconds waited below, so it cannot run out by itself and be
        // taken for healing.
        game.Player.buffsEffectCollector.ApplyBuff(new BuffData { type = BuffType.Bleed, affectTime = 600 });

        // Whoever looks past the fire that is offered means it too.
        await game.LookAt(() => Camera.Main!.Transform.Position + Camera.Main.Transform.Forward.Flat.Normalized * 9 + Vector3.Up);
        await game.Seconds(1);
        game.Screenshot("fire-offered");
        // Looking 9 m ahead and 1 m up, about 6 degrees above level, the player must still be
        // offered the fire before the key is pressed.
        Assert.NotNull(game.Player.GetInChildren<PlayerInteracter>()!.Offer);
        await game.Press(Key.F);
        await game.Until(() => !game.Player.buffsEffectCollector.HasActiveBuffs, timeout: 15, "a rest by the fire heals");
    }

    /// <summary>Whoever looks just past raw food means that.</summary>
    private static async Task SkewerWhatLiesThere(PlayedGame game)
    {
        await game.TeleportToOpenGround();
        var skewer = (await game.TakeInHand(GameItems.Skewer)).Require<Skewer>();
        // Lies 2 m away and 0.1 m above the ground, so that it does not start inside it.
        var place = Island.OnGround(game.Position + Vector3.Right * 2) + Vector3.Up * 0.1f;
        var steak = GameItems.RawSteak.Prefab!.Instantiate(place, Quaternion.Identity);
        // Aims 0.2 m beside the steak on purpose.
        await game.LookAt(() => steak.Transform.Position + Vector3.Forward * 0.2f);
        await game.Seconds(1);
        await game.Press(Inputs.Mouse.Left);
        // Compares the very object, so another piece of raw meat would not do.
        await game.Until(() => skewer.AttachedItem?.Object == steak, timeout: 5);

        // It is put away with the skewer, also by somebody who can carry no more.
        game.Give((GameItems.Firewood, 500));
        await game.Press(Key.Digit9);
        // The steak must turn up in the backpack despite the load of firewood, and the hand must
        // be empty, so neither skewer nor food stays behind in it.
        await game.Until(() => game.Owned(GameItems.RawSteak) == 1, timeout: 4);
        Assert.Null(game.RightHand.Held);
    }
}
