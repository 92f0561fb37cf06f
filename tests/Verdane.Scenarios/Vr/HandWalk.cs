/*
 * Plays quest steps in a headset by picking, from a step's speaker, type and staging, a routine
 * that works head, hands, keys and mouse. The base class supplies Step, Progress and IsDone, and
 * the routines read them to know when to stop, so a step has to be marked before DoStep runs.
 * DoStep empties the hands, awaits one routine, waits until both hands rest, then frees the gaze
 * and closes the menu for the next step. Several routines try again from other places, and some
 * assert their own result. Steps without a routine go to the base class.
 */
using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;
using static Verdane.Scenarios.StorySteps;

namespace Verdane.Scenarios;

/// <summary>
/// Does with two hands whatever the marked step asks. It still travels by teleport, its fights are cut short, and it has no patience with
/// whoever disturbs it at its work.
/// </summary>
public sealed class HandWalk(PlayedGame player) : CampaignWalk(player)
{
    /// <summary>
    /// In seconds, for the hands to come to rest and for a reload in a fight.
    /// </summary>
    private const float LongestAct = 15;
    private const float LongestCatch = 240;
    private const int Sides = 8;

    /// <summary>
    /// Does one step once, without checking that it is completed afterwards.
    /// </summary>
    public Task Do(QuestScript script, string name)
    {
        Mark(script[name]);
        return DoStep(script);
    }

    protected override async Task DoStep(QuestScript script)
    {
        EmptyHands();
        var staging = script.Stagings.Find(entry => entry.Step == Step).Staging;
        // Hunting grounds and ambushes need their enemies alive; anywhere else they would only get
        // in the way of the hands.
        if (staging is not (HuntingGround or Ambush))
            FellEnemies();
        var speaker = Islanders.All.FirstOrDefault(person => person.TalkStep == Step);
        // A speaker goes before any staging. Then the first fitting arm wins: a Signpost counts
        // only together with baking or picking up, so one with another step type ends at the base
        // class, as does a staging that is not listed.
        var act = speaker is not null ? Talk(speaker) : (Step.StepType, staging) switch
        {
            (QuestStepType.BakeItem, Signpost fire) => Bake(fire.Place.Position),
            (QuestStepType.PickUpItem, Signpost bank) => Fish(bank.Place.Anchor.Pose),
            (_, Supply supply) => Gather(supply.Item),
            (_, LostItem) => Collect(Stage.FindAll<QuestStepItemContainer>().Single(found => found.StoryQuestStep == Step).questItemsToGather[0]),
            (_, NestToBurn nest) => Burn(nest.Place.Position),
            (_, ShortCircuit board) => Snowball(board.Place.Anchor.Pose),
            (_, Refuelling) => Pour(Bound<RefillQuestController>().Require<GeneratorController>()),
            (_, StartUpGenerator) => Start(Bound<RunGeneratorQuestController>().Require<GeneratorController>()),
            (_, Device) => Fit(Stage.FindAll<FittedPartController>().Single(found => found.fitting.StoryQuestStep == Step)),
            (_, Ascent) => Climb(Nearby.Nearest<ClimbingHoldsController>(Places.Quarry.Center)),
            (_, Cache) => Grip(Bound<ItemStashQuestController>().Transform, 0.8f),
            (_, ChapelBell) => Grip(Stage.FindAll<GrabItemQuestController>().Single(found => found.StoryQuestStep == Step).Transform, 0.6f),
            (_, LeverBank) => ThrowLevers(),
            (_, CodeLock keypad) => Unlock(keypad.Code),
            (_, DropOff) => Carry(),
            _ => base.DoStep(script),
        };
        await act;
        await Idle();

        // A hand takes a moment to point at whoever is to speak.
        await Game.Seconds(0.4f);
        // Lets go of the gaze target, so that the head does not go on following something that
        // belonged to this step.
        Game.Headset.Head.LookAt(null);
        // Escape opens the menu as well as closing it, so it is pressed only while the menu shows,
        // as it does after OpenPage.
        if (MainMenuManager.Instance.IsMenuShown)
            await Game.Press(Key.Escape);
    }

    protected override async Task OpenPage(string tab)
    {
        await Game.Press(Key.Escape);
        await Game.Until(() => MainMenuManager.Instance.IsMenuShown);
        await Game.Seconds(0.6f);
        await Game.Click(tab);
    }

    protected override async Task Fight(List<Vector3> grounds)
    {
        BackpackController.Instance.AddItem(GameItems.PistolAmmo, 120, RewardModifiers.IgnoreLimit | RewardModifiers.NoNotification);
        // A pistol is added only if the save has no usable one; with 0 the player's own is taken.
        var gun = (FirearmBehavior)await Game.TakeInHand(GameItems.Pistol, PlayerSaveController.HasUsableItem(GameItems.Pistol.Id) ? 0 : 1);
        var end = Time.Now + 240;
        for (var round = 0; !IsDone; round++)
        {
            // Asked once a round, so a fight that gets nowhere fails with its progress and the
            // enemies present instead of running on.
            Assert.True(Time.Now < end,
                $"{Step.AssetName} stands at {Progress}, among: {string.Join(", ", ZombieManager.Instance.Enemies)}");
            var foe = ZombieManager.Instance.Enemies.Where(IsTarget).MinBy(enemy => Vector3.Distance(enemy.Transform.Position, Game.Position));
            if (foe is null)
            {
                // The integer division keeps each ground for two rounds. With three grounds and
                // nobody found, rounds 0 to 7 visit 0, 0, 1, 1, 2, 2, 0, 0.
                await Game.TeleportTo(grounds[round / 2 % grounds.Count]);
                await Game.Seconds(2);

                // Those that were left behind elsewhere count towards how many there may be.
                if (round % 8 == 7)
                    FellEnemies();
                continue;
            }

            await Game.TeleportBeside(foe.Transform.Position, 4);
            Game.Headset.Head.LookAt(() => foe.Transform.Position + Vector3.Up * 1.2f);
            await Game.Seconds(0.4f);
            Game.Screenshot(Step.AssetName);
            if (gun.BulletsInMag == 0)
                await Game.Hold(Key.R, until: () => gun.BulletsInMag > 0, timeout: LongestAct);
            await Game.Press(Inputs.Mouse.Left);
            await Game.Seconds(0.4f);

            // One shot shows that hands can, and saves a minute a fight.
            if (foe.Exists() && foe.IsAlive)
                Game.Strike(foe, 1);
            // The gaze reads the foe's position, and the foe may be gone after the blow, so the
            // head is released before the next round.
            Game.Headset.Head.LookAt(null);
            await Game.Frames(5);
        }
    }

    private void EmptyHands()
    {
        Game.Player.Inventory.UnequipItem(true, false);
        Game.Player.Inventory.UnequipItem(false, false);
    }

    /// <summary>
    /// A key press only sets a hand going, so routines wait here before they read the outcome or
    /// press again.
    /// </summary>
    private Task Idle() => Game.Until(() => !Game.Headset.Right.IsBusy && !Game.Headset.Left.IsBusy, LongestAct);

    private async Task Talk(Islander person)
    {
        for (var tries = 0; tries < 3 && !IsDone && !NPCTalkController.IsAnyNPCTalking; tries++)
        {
            // Going farther off first makes each try a fresh arrival, even if the last one ended
            // right beside the person.
            await Game.TeleportBeside(person.Post.Position, 5);
            await Game.TeleportBeside(person.Post.Position, 1.2f);
            await Game.LookAt(() => person.Post.Position + Vector3.Up * 1.5f);
            await Game.HearOut();
            // Hearing out what is being said can itself complete the step, and then the key must
            // not start another talk.
            if (IsDone)
                return;
            Game.Screenshot($"{Step.AssetName}-{person.Name}");
            await Game.Press(Key.F);
            await Idle();
            await Game.Seconds(0.6f);
            // The person may offer a choice instead of speaking at once, and then the quest has to
            // be picked from it.
            if (HUDManager.Instance.NpcBadgeController.OpenChoice is not null)
                await Game.Click("Npc_Action_StoryQuest");
        }
    }

    private async Task Gather(Item item)
    {
        // A step may ask for several pieces. Each turn takes one from what lies there at that
        // moment, and a piece that cannot be taken ends the loop through the assertion in Collect.
        while (!IsDone)
        {
            var supply = SupplyOf(item);
            await Game.Until(() => supply.Lying.Count > 0, timeout: 10, $"{item.AssetName} is laid out");
            await Collect(supply.Lying.First());
        }
    }

    /// <summary>Takes something up and drops it into the backpack.</summary>
    private async Task Collect(ItemDestroyer thing)
    {
        // Read beforehand, as the thing may no longer exist once it is in the backpack.
        var id = thing.behavior.ItemId;
        var before = BackpackController.Instance.GetAmountOfItem(id);
        // Success is read from the backpack and not from the hand: any change in the amount ends
        // the attempts.
        for (var side = 0; side < Sides && BackpackController.Instance.GetAmountOfItem(id) == before; side++)
        {
            var at = thing.Transform.Position;
            // Steps of 135 degrees give 0, 135, 270, 45, 180, 315, 90 and 225: all eight sides
            // once, with each try far round from the last. That helps where something blocks one
            // side.
            await Game.TeleportTo(at + Quaternion.FromYaw(side * 135) * Vector3.Back * 0.8f, facing: at);
            // The head keeps asking for this point while the thing may vanish into the backpack,
            // so it falls back to the last known place.
            await Game.LookAt(() => thing.Exists() ? thing.Transform.Position : at);
            await Game.Seconds(0.3f);
            await Game.Press(Key.E);
            await Idle();
            Game.Screenshot(Step.AssetName);
            await Game.Press(Key.Digit9);
            await Idle();
            await Game.HearOut();
        }

        Assert.True(BackpackController.Instance.GetAmountOfItem(id) > before, $"Hands cannot take up {thing.Object.Name}.");
    }

    /// <summary>Puts the part that lies beside a machine into its place.</summary>
    private async Task Fit(FittedPartController machine)
    {
        await Game.StandBy(machine.Transform, 0.9f, inFront: true);
        await Game.Until(() => machine.part.IsLive, timeout: 3, "the part lies ready");
        await Game.LookAt(machine.part);
        await Game.Seconds(0.4f);
        Game.Screenshot($"{Step.AssetName}-tray");
        await Game.Press(Key.E);
        await Game.Until(() => Game.RightHand.Held == machine.part, timeout: 5);
        await Game.LookAt(machine.socket);
        await Game.Seconds(0.4f);
        Game.Screenshot($"{Step.AssetName}-held");
        // The key that took the part now puts it where the eyes rest, which is why the gaze moves
        // to the socket first.
        await Game.Press(Key.E);
        await Game.Until(() => machine.part.IsSocketed, timeout: 5);
        await Game.Seconds(0.7f);
        Game.Screenshot(Step.AssetName);
    }

    private async Task Climb(ClimbingHoldsController wall)
    {
        var rungs = wall.holds.OrderBy(rung => rung.Transform.Position.Y).ToList();
        await Game.WalkUpTo(rungs[0].Transform, 0.5f);
        await Game.Until(() => rungs[0].CanBeGrabbed, timeout: 10, "the player has learnt to climb");
        // The lowest rung only marks the place and shows whether climbing is allowed; the hand
        // starts on the second, so a wall needs at least two.
        await Game.RightHand.Take(rungs[1]);

        // Few climbers look straight at the wall all the way.
        await Game.LookAt(() => wall.edge.ToWorldPoint(new(1, 0, -1.5f)));
        var start = Time.UnscaledNow;
        Game.Screenshot("climb");
        // The climb is split only for the picture on the way: this hold ends after 8 seconds, and
        // the next one goes on to the top, or ends at once if the step is already done.
        await Game.Hold(Key.W, until: () => IsDone || Time.UnscaledNow > start + 8, timeout: 30);
        Game.Screenshot("climb-high");
        await Game.Hold(Key.W, until: () => IsDone, timeout: 30);
        Log.Info($"Story: the climb took {Time.UnscaledNow - start:0.0} s, and left {Game.Player.PlayerStaminaController.Value:0.00} of the breath");
        Game.Screenshot("climb-top");
    }

    private async Task Grip(Transform thing, float distance)
    {
        for (var tries = 0; tries < 3 && !IsDone; tries++)
        {
            await Game.WalkUpTo(thing, distance);
            await Game.LookAt(thing);
            await Game.Seconds(0.3f);
            Game.Screenshot(Step.AssetName);
            await Game.Press(Key.E);
            await Idle();
        }

        // The same key grips and lets go, so with an empty hand it might take hold again.
        if (Game.RightHand.Held is not null)
            await Game.Press(Key.E);
    }

    private async Task ThrowLevers()
    {
        foreach (var lever in Stage.FindAll<LeversQuestController>().Single(bank => bank.StoryQuestStep == Step).leverStateControllers)
        {
            // Pressing on with a lever that is already thrown would gain nothing, so only the rest
            // are visited.
            if (lever.IsActivated)
                continue;
            await Game.WalkUpTo(lever.Object.Parent!.Transform, 0.62f);
            await Game.LookAt(() => lever.Grabbable.ModelBounds.Center + Vector3.Up * 0.15f);
            await Game.Seconds(0.5f);
            await Game.Press(Key.E);
            await Idle();
            Game.Screenshot("deed-lever-held");
            // The hand holds on while the player walks backwards, and that pulls the lever over.
            await Game.Hold(Key.S, until: () => lever.IsActivated, timeout: 4);
            Game.Screenshot("deed-lever-thrown");
            await Game.Press(Key.E);
            // The lever has to be out of the hand before the player walks to the next one.
            await Game.Until(() => !lever.Grabbable.IsHandGrabbed, timeout: 4);
        }
    }

    private async Task Unlock(string code)
    {
        var keypad = Stage.FindAll<KeypadQuestController>().Single(lockOf => lockOf.StoryQuestStep == Step).keypad;
        await Game.StandBy(keypad.Object.Find("5")!.Transform, 0.65f, inFront: true);
        Game.Screenshot("deed-keypad");
        // The plus is the last key to press: a code of 12 is typed as 1, 2, +. Each sign must also
        // be the name of an object below the keypad.
        foreach (var sign in code + "+")
        {
            await Game.LookAt(keypad.Object.Find(sign.ToString())!.Transform);
            await Game.Press(Inputs.Mouse.Left);
            await Idle();
        }
    }

    private async Task Carry()
    {
        var ring = Stage.FindAll<DetectItemInAreaStepController>().Single(found => found.StoryQuestStep == Step);
        // Works on a copy, because the list may change as things arrive, and that would break the
        // loop.
        foreach (var thing in ring.questStepItemContainer.questItemsToGather.ToList())
        {
            if (IsDone)
                return;
            await Game.StandBy(thing.Transform, 1.2f);
            await Game.RightHand.Take(thing.Require<PLMGrabbable>());
            await Game.LookAt(ring.Transform);
            Game.Screenshot("log-held");
            // Read with the thing already in hand, so that a rise means this one has reached the
            // ring.
            var before = Progress;
            await Game.Hold(Key.W, until: () => IsDone || Progress > before, timeout: 8);
            await Game.Press(Key.G);
            await Idle();
        }
    }

    private async Task Pour(GeneratorController generator)
    {
        var can = generator.GetInChildren<FluidContainer>()!;
        // Given in the generator's own axes, so the place is right whichever way the generator is
        // turned.
        await Game.TeleportTo(generator.Transform.ToWorldPoint(new(0.1f, 0, 0.85f)), facing: generator.Transform.Position);
        await Game.LookAt(can.Transform);
        await Game.Seconds(0.6f);
        await Game.LeftHand.Take(can.Require<PLMGrabbable>());

        // A few steps from its far end, and over the tank, as somebody looks who comes up to it.
        await Game.TeleportTo(generator.Transform.ToWorldPoint(new(-2, 0, 0.1f)), facing: generator.Transform.Position);
        await Game.LookAt(() => generator.Transform.ToWorldPoint(new(0, 1.4f, 0)));

        // The right hand is free to fight meanwhile, and the eyes to look out for whom.
        Inputs.Keyboard.Press(Key.F);
        await Game.Seconds(2);
        Game.Screenshot("generator-pour");
        await Game.LookAt(() => generator.Transform.ToWorldPoint(new(3, 1.5f, -1)));
        // The key is still down, so the can goes on pouring although the eyes have turned away
        // from the tank.
        await Game.Until(() => generator.IsFull, timeout: 8);
        Game.Screenshot("generator-filled");
        await Game.Frames(2);
        Inputs.Keyboard.Release(Key.F);
        await Game.Press(Key.G);
        await Game.Seconds(1);
    }

    private async Task Start(GeneratorController generator)
    {
        await Game.TeleportTo(generator.Transform.ToWorldPoint(new(0.1f, 0, 0.75f)), facing: generator.Transform.Position);
        var starter = generator.GetInChildren<PLMPhysicsButton>()!;

        // Whoever has clicked at the air on the way there has to lift the finger first.
        await Game.LookAt(() => generator.Transform.ToWorldPoint(new(3, 1.5f, -1)));
        Inputs.Mouse.Left.Write(true);
        await Game.LookAt(starter.Transform);
        Inputs.Mouse.Left.Write(false);
        await Game.Seconds(0.5f);
        await Game.Press(Inputs.Mouse.Left);
        await Idle();
        Assert.True(generator.IsRunning);
    }

    private async Task Throw(Item item, Vector3 target, Vector3 from)
    {
        // Fetching moves the player about, so it comes before taking up the place to throw from.
        if (!BackpackController.Instance.HasItem(item.Id))
            await Collect(SupplyOf(item).Lying.First());
        await Game.TeleportTo(from, facing: target);
        await Game.TakeInHand(item, amount: 0);
        FellEnemies();
        await Game.LookAt(() => target);
        await Game.Seconds(0.5f);
        await Game.Press(Inputs.Mouse.Left);
        await Idle();
        Game.Screenshot(Step.AssetName);
        // Callers look at the effect as soon as this returns, so the flight must be over by then.
        await Game.Seconds(2.5f);
    }

    private async Task Burn(Vector3 position)
    {
        var nest = Bound<ZombieNestQuestStepController>().enemyNestController;
        // Throws from 7 away, 60 degrees further round each time, so six tries make a full circle.
        // The first one that costs the nest any health is enough, and the fire does the rest.
        for (var tries = 0; tries < 6 && nest.Hp == nest.MaxHp; tries++)
            await Throw(GameItems.Molotov, position + Vector3.Up * 0.3f, position + Quaternion.FromYaw(tries * 60) * Vector3.Back * 7);
        await Game.Until(() => IsDone, timeout: 40, "the nest burns down");
    }

    private async Task Snowball(Pose board)
    {
        // The distance runs through 3, 4, 5 and starts over, so each gets up to four throws in
        // case one falls short or goes too far.
        for (var tries = 0; tries < 12 && !IsDone; tries++)
            await Throw(GameItems.Snowball, board.Position + Vector3.Up * 1.2f, board.Position + board.Forward * (3 + tries % 3));
    }

    private async Task Fish(Pose bank)
    {
        await Game.TeleportTo(bank.Position, facing: bank.Position + bank.Forward);
        var rod = (await Game.TakeInHand(GameItems.FishingRod, amount: 0)).Require<VRFishingRodController>();
        var cast = rod.fishingRodCast;
        var fight = rod.Require<FishEscapingController>();
        var water = bank.Position + bank.Forward * 10;
        await Game.LookAt(() => water);
        await Game.Seconds(1);
        // A fish within 4 of the player counts as landed; one still out in the water does not.
        Fish? Caught() => Stage.FindAll<Fish>().FirstOrDefault(fish => Game.DistanceTo(fish) < 4);
        for (var end = Time.UnscaledNow + LongestCatch; Caught() is null && !IsDone && Time.UnscaledNow < end;)
        {
            // A lesson may open over it all.
            await Game.HearOut();
            // With no line out, the button is lifted first, since it may still be down from
            // reeling and only a new press casts.
            if (!cast.IsFishing)
            {
                Inputs.Mouse.Left.Write(false);
                await Idle();
                await Game.Press(Inputs.Mouse.Left);
                await Game.Seconds(3);
            }

            // A crank that turns scares off what has not bitten yet.
            Inputs.Mouse.Left.Write(rod.IsFishHooked && !fight.IsFishEscaping);
            await Game.Seconds(0.25f);
        }

        Game.Screenshot(Step.AssetName);
        // The loop can end with the button down.
        Inputs.Mouse.Left.Write(false);
        await Game.Seconds(2);
        // The rod has to go, or Collect would have no free hand for the fish.
        EmptyHands();
        if (!IsDone)
            await Collect(Nearby.Nearest<Fish>(Game.Position).Require<ItemDestroyer>());
    }

    private async Task Bake(Vector3 place)
    {
        var fire = Nearby.Nearest<Campfire>(place);
        await Game.TeleportBeside(fire.Transform.Position, 1.6f);
        FellEnemies();
        // The fish goes to the left hand and the skewer to the right. Both must already be in the
        // save, as nothing is given here.
        Game.Player.EquipItem(PlayerSaveController.GetFirstItemSaveDataById(GameItems.RawPerch.Id)!, false);
        await Game.Seconds(0.7f);
        Game.Player.EquipItem(PlayerSaveController.GetFirstItemSaveDataById(GameItems.Skewer.Id)!, true);
        await Game.Seconds(1);
        var skewer = Game.RightHand.Held!.Require<Skewer>();
        await Game.Press(Inputs.Mouse.Left);
        // The click puts the fish on the skewer, and only then is there something to hold to the
        // fire.
        await Game.Until(() => skewer.AttachedItem is not null, timeout: 6);
        await Idle();
        await Game.LookAt(fire);
        await Game.Seconds(1);
        Game.Screenshot("skewer-fire");
        // No key is needed any more: looking at the fire with the skewer in hand is enough until
        // the step completes.
        await Game.Until(() => IsDone, timeout: 40);
    }
}
