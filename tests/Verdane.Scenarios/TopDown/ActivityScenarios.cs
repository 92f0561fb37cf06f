/*
 * Tries what a survivor does between fights: doors, water, bandages, the campfire, the bell,
 * fishing and treasure. Each fact plays one game from start to end, and its steps follow one
 * another in it, so a step finds the player, the backpack and the hands as the last one left them.
 * A step typically brings the player to the place, gives what is needed, acts by key or touch, and
 * waits with Until for the state that must follow.
 */
using Verdane.Game.TopDown;

namespace Verdane.Scenarios;

public class ActivityScenarios
{
    private static BackpackController Backpack => BackpackController.Instance;

    [Fact]
    public Task BarrelsCampfiresAndDoorsAreUsed() => Scenario.Run(async game =>
    {
        await game.PlaySolo();
        await StandInSomebodysWay(game);
        await DrinkAndRefill(game);
        await ApplyABandage(game);
        await EnterAHouse(game);
        await Bake(game);
    });

    [Fact]
    public Task FishAndTreasureAreFoundOnAPhone() => Scenario.Run(new GameSetup { Build = BuildKind.Phone }, async game =>
    {
        await game.PlaySolo();
        game.CannotBeHurt();
        await RingABell(game);
        await LandAFish(game);
        await FindTreasure(game);
    });

    private static async Task StandInSomebodysWay(PlayedGame game)
    {
        // Somebody with more than 5 to go leaves room to stand in the way, and the closest of
        // these has the shortest walk left. At least one must qualify, or MinBy gives null.
        var walker = Stage.FindAll<NPCAgent>().Where(person => person.navMeshAgent.DistanceLeft > 5)
            .MinBy(person => person.navMeshAgent.DistanceLeft)!;
        var way = (walker.navMeshAgent.NextCorner - walker.Transform.Position).Flat.Normalized;
        game.Player.MoveToPosition(walker.Transform.Position + way * 2);
        var nearest = float.MaxValue;
        await game.Until(() =>
        {
            // Measured along the way, the walker starts at about -2 and has passed the player at
            // more than 0.5. The nearest distance is updated at each poll, before that is decided.
            var offset = (walker.Transform.Position - game.Position).Flat;
            nearest = MathF.Min(nearest, offset.Length());
            return Vector3.Dot(offset, way) > 0.5f;
        });
        // The walker must go round the player: less than 0.6 would be through them, more than 1
        // too wide a bend.
        Assert.InRange(nearest, 0.6f, 1);

        // On the very spot that somebody is going to, a player holds them up, but not for good.
        await game.TeleportTo(walker.navMeshAgent.Destination);
        await game.Until(() => walker.IsDestinationReached);
    }

    private static async Task EnterAHouse(PlayedGame game)
    {
        var house = Nearby.Nearest<TopDownRoofController>(Places.Town.Center);
        var door = Nearby.Nearest<TopDownDoorController>(house.Transform.Position);
        // Goes on by 1.2 in the direction from the house to the door, which puts the player
        // outside, in front of it.
        await game.TeleportTo(door.SightPoint.Position + (door.SightPoint.Position - house.Transform.Position).Flat.Normalized * 1.2f);
        await game.Until(() => game.SelectedTarget == door);
        game.Screenshot("door");

        await game.Press(Key.F);
        await game.Until(() => door is { IsClosed: false, IsDuringInteraction: false });
        await game.WalkTo(house.Transform.Position, within: 1.5f);
        await game.Until(() => !house.roof.IsActive && Nearby.Nearest<OnTriggerObjectsEnabler>(game.Position).objectsList[0].IsActive);
        await game.Seconds(0.3f);
        game.Screenshot("indoors");
        await game.Frames();

        // With the player gone the roof must come back. The camp is also where the next step,
        // Bake, looks for its fire.
        await game.TeleportTo(Places.Camp.Arrival.Position);
        await game.Until(() => house.roof.IsActive);
    }

    private static async Task DrinkAndRefill(PlayedGame game)
    {
        var canteen = (await game.TakeInHand(GameItems.Canteen)).Require<EdibleItem>();
        var barrel = Nearby.Nearest<TopDownWaterBarrelController>(Places.Camp.Center);
        await game.Interact(barrel);
        await game.Hold(Key.F, until: () => canteen.IsFull);
        await game.UntilShown("100%");

        game.Player.PlayerNeedsController.GetController(PlayerStatType.Thirst)!.Change(-0.5f);
        await game.Hold(Key.K, until: () => canteen.RemainingUses <= 7);
        // Seven uses left read as 70%, which fits a canteen of ten.
        await game.UntilShown("70%");
        game.Screenshot("canteen");
        var hint = LocalizationController.Text("Hint_Consume");
        // Seen here first, so that its going away at zero uses proves something.
        Assert.True(game.Shows(hint));
        canteen.RemainingUses = 0;
        await game.Until(() => !game.Shows(hint), timeout: 1, "nothing is left to drink");
        canteen.RemainingUses = 7;
        await game.Hold(Key.F, until: () => canteen.IsFull, timeout: 2.5f);
        await game.Until(() => !ItemInfoViewManager.Instance.IsShowing, timeout: 2);
    }

    /// <summary>Whoever is well keeps the bandage. The last one makes way for the weapon, which stays silent until the next press.</summary>
    private static async Task ApplyABandage(PlayedGame game)
    {
        game.Give((GameItems.Pistol, 1), (GameItems.Bandage, 1));
        PlayerSaveController.TrySetItemToEquipmentSlot(1, PlayerSaveController.GetFirstItemSaveDataById(GameItems.Pistol.Id)!.Pointer);
        PlayerSaveController.TrySetItemToEquipmentSlot(4, PlayerSaveController.GetFirstItemSaveDataById(GameItems.Bandage.Id)!.Pointer);
        var pistol = await game.DrawPistol(rounds: 12);
        var rounds = pistol.BulletsInMag;
        await game.TakeInHand(GameItems.Bandage);
        var owned = game.Owned(GameItems.Bandage);
        await game.UseHeld(seconds: 2);
        Assert.Equal(owned, game.Owned(GameItems.Bandage));

        Backpack.RemoveAcrossRecords(GameItems.Bandage, owned - 1);
        game.Player.Health.ChangeHealth(game.Player.Health.MaxHp / 2);
        // Infinity keeps the wait going until the pistol is back in hand. From then on the
        // earliest time plus one second stands: back at 40 gives 41, and at 40.5 the smaller of 41
        // and 41.5 is still 41. The key is thus held a second longer, and the count of bullets
        // below shows whether the pistol fired.
        var afterwards = float.PositiveInfinity;
        await game.Hold(Key.K, timeout: 7, until: () =>
        {
            if (game.Player.Inventory.DominantHandItem == pistol)
                afterwards = MathF.Min(afterwards, Time.Now + 1);
            return Time.Now > afterwards;
        });
        Assert.Equal((0, rounds), (game.Owned(GameItems.Bandage), pistol.BulletsInMag));
    }

    private static async Task Bake(PlayedGame game)
    {
        Backpack.AddItem(GameItems.Skewer);
        Backpack.AddItem(GameItems.RawSteak, 2);
        // Drawn beforehand, to see below that it is in the hand again after the baking.
        var pistol = await game.DrawPistol();
        var fire = Nearby.Nearest<TopDownCampfireBakingTargetSetter>(Places.Camp.Center);
        var baking = game.TopDown.BakingController;
        await game.Interact(fire.Require<PointerTarget>());

        for (var baked = 1; baked <= 2; baked++)
        {
            await game.Until(() => baking.CanStartBake);
            Assert.InRange(Vector3.Distance(game.Position, fire.Transform.Position), 1.55f, 1.9f);
            game.Screenshot("campfire");
            await game.Click(Stage.Find<CampfireBakingView>()!.bakeButton);
            await game.Seconds(3);
            game.Screenshot("baking");
            // One piece a turn: the count must be 1 after the first and 2 after the second, which
            // uses up both raw steaks.
            await game.Until(() => Backpack.GetAmountOfItem(GameItems.BakedSteak.Id) == baked);
        }

        Assert.False(Backpack.HasItem(GameItems.RawSteak.Id));
        await game.Hold(Key.S, until: () => Vector3.Distance(game.Position, fire.Transform.Position) > 2.5f);
        Assert.Equal(pistol, game.Player.Inventory.DominantHandItem);

        // The game must also close cleanly with meat on the fire.
        Backpack.AddItem(GameItems.RawSteak);
        await game.Interact(fire.Require<PointerTarget>());
        await game.Until(() => baking.CanStartBake);
        await game.Click(Stage.Find<CampfireBakingView>()!.bakeButton);
        await game.Seconds(1);
    }

    /// <summary>The bell is a zone to stand in, and no target to select.</summary>
    private static async Task RingABell(PlayedGame game)
    {
        // Inactive prompts are searched too, and the bell is switched on before use. It is told
        // from the others by a zone whose interaction type is None.
        var bell = Stage.FindAll<InteractionPrompt>(includeInactive: true).Find(prompt => prompt.zone.interactionType == InteractionType.None)!;
        bell.Object.SetActive(true);
        var isRung = false;
        bell.zone.OnInteract += () => isRung = true;
        await game.TeleportBeside(bell.Transform.Position, 1.8f);
        await game.TapControl("OnFoot/Interact");
        await game.Until(() => isRung, timeout: 2);
    }

    private static async Task LandAFish(PlayedGame game)
    {
        var spot = Places.Lake.Anchors(AnchorKind.Fishing)[0].Pose;
        await game.TeleportTo(spot.Position, facing: spot * Vector3.Forward * 1);
        var rod = (await game.TakeInHand(GameItems.FishingRod)).Require<TopDownFishingRodController>();
        await game.Press(Key.K);
        await game.Until(() => rod.fishingRodCast.IsFishing);
        // The bite is due after 5 seconds at a distance of 5, and 0.88 seconds later for each unit
        // beyond: 17.5 gives 5 + 12.5 * 22 / 25 = 16. It may be off by 2.3 either way.
        var (landed, delay) = (Time.Now, 5 + (rod.DistanceToHook - 5) * 22 / 25);
        await game.Until(() => rod.CanPullOutFish);
        Assert.Equal(delay, Time.Now - landed, 2.3f);
        await game.Seconds(0.5f);
        game.Screenshot("bite");

        // Noted before the fish is pulled out, so that the rise shows that the catch was rewarded.
        var experience = game.Character.Experience;
        await game.Press(Key.K);
        var view = Stage.Find<FishingGameViewController>()!;
        await game.Seconds(0.2f);
        game.Screenshot("fishing-game");
        await game.Until(() => Angling.PlayFish(game, view));
        await game.Until(() => Stage.Find<Fish>() is not null && game.Character.Experience > experience);
        await game.Seconds(1.2f);
        game.Screenshot("caught");
        Assert.InRange((Stage.Find<Fish>()!.Transform.Position - game.Position).Flat.Length(), 0, 2);

        await LoseAFishWithTheKeyHeld(game, rod, view);

        await game.Press(Key.K);
        await game.Until(() => rod.fishingRodCast.IsFishing);
        // Five back from where the spot faces. Walking there must end the fishing without another
        // press.
        var behind = game.Position - spot.Forward * 5;
        await game.WalkTo(behind);
        Assert.False(rod.fishingRodCast.IsFishing);
    }

    private static async Task LoseAFishWithTheKeyHeld(PlayedGame game, TopDownFishingRodController rod, FishingGameViewController view)
    {
        await Hook();
        // Held through the loss and let go after it, so that the release comes when no game is
        // live.
        Inputs.Keyboard.Press(Key.K);
        await game.Frames(3);
        await Lose();
        Inputs.Keyboard.Release(Key.K);

        // The next game's paddle must not go on to the right by itself.
        await Hook();
        // Resting or drifting left will do. A higher X would mean that the key still counted as
        // held.
        var start = view.paddle.Offset.X;
        await game.Seconds(0.3f);
        Assert.True(view.paddle.Offset.X <= start);
        await Lose();
        await game.Seconds(2);

        // Left alone, the fish can dart in and out of a resting paddle for minutes.
        Task Lose()
        {
            // An empty bar loses the game, and the paddle is moved to 100 so that the fish does
            // not fill the bar again.
            view.progressBar.Value = 0;
            view.paddle.Offset = view.paddle.Offset with { X = 100 };
            return game.Until(() => !view.IsLive);
        }

        // One press casts, and a second one at the bite opens the game. The two seconds before
        // them give the last game time to clear away.
        async Task Hook()
        {
            await game.Seconds(2);
            await game.Press(Key.K);
            await game.Until(() => rod.CanPullOutFish);
            await game.Press(Key.K);
            await game.Until(() => view.IsLive);
        }
    }

    private static async Task FindTreasure(PlayedGame game)
    {
        // The spot is inactive until its hint is picked up, so inactive ones must be searched too.
        var treasure =
            Stage.FindAll<TreasureHuntSpotController>(includeInactive: true).Find(spot => spot.treasureHintItem == GameItems.WreckHint)!;
        Assert.False(treasure.Object.IsActive);
        await game.Interact(Nearby.Nearest<TreasureHintItem>(Places.FuelStop.Center).Require<PointerTarget>());
        await game.Until(() => treasure.Object.IsActive);
        await game.TakeInHand(GameItems.WreckHint, amount: 0);
        game.Screenshot("hint");
        await game.Frames();
        await game.Interact(treasure.Require<PointerTarget>());
        Assert.True(Backpack.HasItem(GameItems.Goblet.Id));

        var find = Nearby.Nearest<TopDownDetectableObject>(Places.Shore.Arrival.Position);
        // Five away is near enough for the detector to respond, and too far for the find to be
        // visible.
        await game.TeleportBeside(find.Transform.Position, distance: 5);
        var light = (await game.TakeInHand(GameItems.MetalDetector)).Require<MetalDetectorIndicatorController>();
        await game.Until(() => light.DistanceRatio > 0);
        Assert.Equal(4, Stage.FindAll<MapAgent>().Count(agent => agent.Object.CompareTag(GameTags.DetectionArea)));
        Assert.False(find.IsVisible);
        // This figure falls as the player comes nearer, so it behaves like the time between
        // flashes and not like their number per second.
        var slowBlink = light.FlashingFrequency;
        await game.WalkUntil(find.Transform.Position, () => find.IsVisible);
        Assert.InRange(light.DistanceRatio, 0.62f, 0.8f);
        Assert.True(light.FlashingFrequency < slowBlink);
        await game.WalkTo(find.Transform.Position, within: 1.4f);
        await game.Until(() => game.SelectedTarget == find.pointerTarget);
        game.Screenshot("detector");

        // Fills the backpack past its limit, so that the pickup is refused. The find must survive
        // that, and be taken at the next press once the boots are gone.
        Backpack.AddItem(GameItems.OldBoot, 500, RewardModifiers.IgnoreLimit | RewardModifiers.NoNotification);
        await game.Press(Key.F);
        await game.UntilShown("Backpack full");
        Assert.True(find.Exists());
        Backpack.RemoveItem(GameItems.OldBoot.Id, 500);
        await game.Press(Key.F);
        await game.Until(() => !find.Exists());
    }
}
