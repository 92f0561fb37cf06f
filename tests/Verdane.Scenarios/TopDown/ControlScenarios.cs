/*
 * Drives a running game through simulated keys, mouse, gamepad and fingers, and asserts on what
 * the player, camera, HUD and backpack do in response. One scenario covers movement and view at a
 * desk, one covers clicks made where the HUD has its buttons, and one plays the phone build in two
 * launches of the same scenario. The helper methods work on the game they are handed and start
 * from whatever the step before left behind: position, held item, aim, view angle and settings.
 * Their order is therefore part of the test. Waits poll a condition up to a time limit, while
 * fixed pauses give something unwanted the time to show itself.
 */
using Verdane.Game.TopDown;

namespace Verdane.Scenarios;

public class ControlScenarios
{
    /// <summary>
    /// Read from the camera anew at each access, so it can be polled in a wait or compared before
    /// and after a gesture. The limits used with it here are in degrees.
    /// </summary>
    private static float ViewYaw => CameraController.Instance.Forward.Yaw.WrapAngle();

    /// <summary>
    /// Runs as one long session. The steps go back to the same start point, so that distances along
    /// X can be compared with it.
    /// </summary>
    [Fact]
    public Task KeysAndGamepadWalkSprintAndStrafe() => Scenario.Run(async game =>
    {
        await game.PlaySolo();
        await game.TeleportToOpenGround();
        var movement = game.Player.Require<TopDownPlayerMovement>();

        var start = game.Position;
        await game.Hold(Key.D, seconds: 1);
        // D moves along positive X for as long as the view is unturned. The upper bound matters as
        // much as the lower: a result above 4.5 would mean walking has become too fast.
        Assert.InRange(game.Position.X - start.X, 3, 4.5f);
        var released = game.Position;
        await game.Seconds(0.5f);
        // Measured from the place where the key was let go, so a short glide to a halt passes, but
        // a walk that goes on without the key does not.
        Assert.InRange(Vector3.Distance(game.Position, released), 0, 0.6f);

        // Runs back the way it came. The magnitude shows that the sprint has begun, and the
        // stamina check after it shows that the sprint has a cost.
        await game.Hold([Key.A, Key.LeftShift], until: () => movement.MoveMagnitude > 0.59f);
        await game.Until(() => game.Player.PlayerStaminaController.Value < 1);
        await game.WalkTo(start);

        await game.TakeInHand(GameItems.SubmachineGun);
        // The same sprint keys with this gun in hand must bring up the refusal text instead,
        // within three seconds.
        await game.Hold([Key.D, Key.LeftShift], until: () => game.Shows(LocalizationController.Text("Hud_CannotRun")), timeout: 3);
        await game.DrawPistol();
        // Far right at mid-height: 95% of the width and 50% of the height. Holding the right
        // button then has to pull the camera more than 2 units ahead of the player along X.
        await game.PointAt(Display.Size * new Vector2(0.95f, 0.5f));
        Inputs.Mouse.Right.Write(true);
        await game.Until(() => Camera.Main!.Transform.Position.X > game.Position.X + 2);
        // The player is set to no rotation while D moves it along X, so the angle between facing
        // and movement comes near 90. Anything above 80 counts as a sidestep.
        game.Player.RotateTo(Quaternion.Identity);
        await game.Hold(Key.D, until: () => movement.MovementAngle > 80);
        game.Screenshot("strafing");
        Inputs.Mouse.Right.Write(false);

        // The mouse still lies towards the bandage on the wheel.
        foreach (var isOpen in new[] { true, false })
        {
            // The same key opens the wheel on the first pass and closes it on the second.
            await game.Press(Key.Tab);
            await game.Until(() => HUDManager.Instance.IsWheelOpened == isOpen);
            await game.Seconds(0.2f);
        }

        // The gun must still be in hand here: opening and closing the wheel with the pointer off
        // its centre may not swap the item.
        var held = Assert.IsAssignableFrom<FirearmBehavior>(game.Player.Inventory.DominantHandItem);
        var readout = Stage.Find<MobileGUIManager>()!.itemInfo.Ammo.inMagContainer;
        Assert.True(readout.IsActive);
        // Takes the held item out of the backpack by its save data, which has to empty the hand
        // too. The readout was asserted active just before, so its vanishing is a real change.
        BackpackController.Instance.RemoveItem(held.ItemSaveData);
        await game.Until(() => !readout.IsActive, timeout: 1, "empty hands have no rounds");

        Inputs.Mouse.Middle.Write(true);
        // The condition has a side effect: whenever it is evaluated it drags the mouse another 20
        // to the right, until the view has turned about a quarter circle.
        await game.Until(() =>
        {
            Inputs.Mouse.MoveBy(new(20, 0));
            return ViewYaw > 88;
        });
        Inputs.Mouse.Middle.Write(false);
        // Back to the start with the view at about 90 degrees. W now has to move along X, the
        // direction that took D before the turn.
        await game.TeleportTo(start);
        await game.Hold(Key.W, seconds: 1);
        Assert.True(game.Position.X - start.X > 2.5f, "Forward is where the camera looks.");
        game.Screenshot("turned-view");

        // Pushing the stick left must undo the mouse's turn, bringing the yaw from above 88 to
        // below 45.
        game.Pad.RightStick.Write(new Vector2(-1, 0));
        await game.Until(() => ViewYaw < 45, timeout: 2);
    });

    /// <summary>
    /// Covers the rule for a pointer that lies over a HUD button: whether a click fires or opens
    /// the menu depends on what came before it, such as a menu just closed or an aim being held.
    /// </summary>
    [Fact]
    public Task AClickForTheFightReachesIt() => Scenario.Run(async game =>
    {
        await game.PlaySolo();
        await game.TeleportToOpenGround();
        var pistol = await game.DrawPistol();

        // The X lies over the small map, and the first tab over the button that opens the menu.
        foreach (var close in new Func<PlayedGame, Task>[] { game => game.Click("CloseMenu"), game => game.Press(Key.Escape) })
        {
            // Both ways of closing leave the pointer over a part of the HUD. The click in Shoot,
            // made without moving the mouse, must still fire.
            await game.Click("OpenMenu");
            await game.Until(() => game.IsMenuOpen);
            await close(game);
            await game.Seconds(1);
            await Shoot(game, pistol);
        }

        foreach (var part in new[] { "OpenMap", "OpenMenu" })
        {
            await game.Hover(part);
            // While the right button is held, a click over the map or the menu button belongs to
            // the gun.
            Inputs.Mouse.Right.Write(true);
            await game.Seconds(0.3f);
            await Shoot(game, pistol);
            // With the aim released and the pointer unmoved, the same click has to open the menu
            // again. This keeps the rule from swallowing the buttons for good.
            Inputs.Mouse.Right.Write(false);
            await game.Seconds(0.3f);
            await game.Press(Inputs.Mouse.Left);
            await game.Until(() => game.IsMenuOpen);
            await game.Press(Key.Escape);
            await game.Seconds(0.5f);
        }

        await ClickInOneFrame(game, pistol);
    });

    /// <summary>
    /// Launches the phone build twice within one scenario, so that the second launch can find the
    /// layout that the first one saved.
    /// </summary>
    [Fact]
    public async Task ThePhoneIsPlayedByTouchAndKeepsItsLayout()
    {
        // The finger positions further down are fixed points on this 1600 by 720 screen, so
        // another size would put them on different controls.
        using var scenario = new Scenario(new GameSetup { Build = BuildKind.Phone, Width = 1600, Height = 720 });
        await scenario.Play(async game =>
        {
            await game.PlaySolo();
            await game.TeleportToOpenGround();
            await game.Until(() => !LoadingScreenController.IsLoadingScreenEnabled);
            var thumb = await game.FingerDown(new(200, 150));
            // Slides are offsets from where the finger is, not places on the screen. Here 130 to
            // the side is far enough to turn a walk into a sprint.
            await game.SlideFinger(thumb, new(130, 0));
            await game.Until(() => game.Player.Require<TopDownSprintController>().Sprinting);
            await game.FingerUp(thumb);
            await SteerWithTheMouse(game);
            await LeaveTheStickLocked(game);

            var pistol = await game.DrawPistol();
            var rounds = pistol.BulletsInMag;
            thumb = await game.FingerDown(await game.Reach("OnFoot/Use"));
            await game.Until(() => pistol.BulletsInMag < rounds);
            await game.FingerUp(thumb);

            // A tap switches the aim and leaves it so: the first tap must turn it on and the
            // second turn it off, with no finger down in between.
            foreach (var isAiming in new[] { true, false })
            {
                await game.TapControl("OnFoot/Aim");
                await game.Seconds(0.5f);
                Assert.Equal(isAiming, game.TopDown.IsAiming);
            }

            // Aims once more, so that there is something to lose when the game loses focus. Focus
            // is given back afterwards because the following steps need input again.
            await game.TapControl("OnFoot/Aim");
            game.Host.SetFocused(false);
            await game.Seconds(0.5f);
            Assert.False(game.TopDown.IsAiming, "A call lets go of what a tap keeps held.");
            game.Host.SetFocused(true);

            await AimByHand(game, pistol);
            await TurnTheView(game);
            await UseQuickItems(game);
            await DrinkInOneGo(game);
            RestWithADrink(game);
            await OpenAChestInHaste(game);

            // Dropped 4 units away and then teleported to, so the tap on Interact is what picks it
            // up. The bag turning inactive is taken as the sign that it was.
            var bag = LootController.Instance.DropItemAtPosition(LootBoxes.Common, game.Position + Vector3.Left * 4);
            await game.TeleportTo(bag.Transform.Position);
            await game.TapControl("OnFoot/Interact");
            await game.Until(() => !bag.IsActive, timeout: 2);

            var door = Stage.Find<TopDownDoorController>()!;
            // Takes X and Z from the sight point but the height from the door itself, so the
            // player is not placed up at the level of the sight point.
            await game.TeleportBeside(door.SightPoint.Position with { Y = door.Transform.Position.Y });
            await game.TapControl("OnFoot/Interact");
            await game.Until(() => !door.IsClosed);
            await game.CheckScreen("phone");

            // The place is read while the HUD is showing and before the menu opens. The arranging
            // screen is then touched at that same point to catch the button.
            var fireButton = await game.Reach("OnFoot/Use");
            await game.OpenTab(MenuViewType.Settings);
            await game.OpenSettings(SettingsView.SettingsType.Controls);
            await game.TapControl("TopDown_ArrangeLayout");
            thumb = await game.FingerDown(fireButton);
            await game.SlideFinger(thumb, new(-400, 200));
            await game.FingerUp(thumb);
            game.Screenshot("phone-arranging");
            await game.TapControl("TopDown_SaveLayout");
        });
        await scenario.Play(async game =>
        {
            await game.PlaySolo();
            // A button on a screen 1600 wide starts below X 1600, so the slide of 400 to the left
            // puts it below 1200, provided the saved layout was loaded.
            Assert.True((await game.Reach("OnFoot/Use")).X < 1200);
            await game.Reach("OnFoot/QuickUse");
        });
    }

    /// <summary>
    /// Clicks wherever the pointer already is, which is how callers choose the place under test.
    /// The pistol needs a round in its magazine, as the proof of a shot is that the count drops
    /// within a second.
    /// </summary>
    private static async Task Shoot(PlayedGame game, FirearmBehavior pistol)
    {
        var rounds = pistol.BulletsInMag;
        await game.Press(Inputs.Mouse.Left);
        await game.Until(() => pistol.BulletsInMag < rounds, timeout: 1);
        Assert.False(game.IsMenuOpen);
    }

    /// <summary>A pen lands and presses at once, and so does a mouse when frames are long.</summary>
    private static async Task ClickInOneFrame(PlayedGame game, FirearmBehavior pistol)
    {
        var (button, rounds) = (await game.Reach("OpenMenu"), pistol.BulletsInMag);
        // Rests the pointer away from the button first, so that the game has no earlier hover over
        // it to go by.
        await game.PointAt(Display.Size / 2);
        await game.Seconds(0.5f);
        // No wait between the move and the press: they are meant to arrive together. The click
        // must open the menu, and the unchanged round count shows that it did not fire as well.
        Inputs.Mouse.MoveTo(button);
        await game.Press(Inputs.Mouse.Left);
        await game.Until(() => game.IsMenuOpen, timeout: 1);
        Assert.Equal(rounds, pistol.BulletsInMag);
        await game.Press(Key.Escape);
        await game.Seconds(1);

        // The aim that comes with the click counts, and so does its end.
        foreach (var isAiming in new[] { true, false })
        {
            await game.PointAt(button);
            // Sets the opposite of what is tested and lets it settle. The first pass starts
            // without aim, then aims and clicks together, which must fire. The second starts
            // aiming, then lets go and clicks together, which must open the menu.
            Inputs.Mouse.Right.Write(!isAiming);
            await game.Seconds(0.5f);
            rounds = pistol.BulletsInMag;
            Inputs.Mouse.Right.Write(isAiming);
            await game.Press(Inputs.Mouse.Left);
            await game.Until(() => isAiming ? pistol.BulletsInMag < rounds : game.IsMenuOpen, timeout: 1);
        }

        // The count was read again in the second pass, so this checks that the click that opened
        // the menu cost no round.
        Assert.Equal(rounds, pistol.BulletsInMag);
    }

    /// <summary>At a desk there is no other finger.</summary>
    private static async Task SteerWithTheMouse(PlayedGame game)
    {
        await game.Seconds(1);
        var start = game.Position;
        Inputs.Mouse.MoveTo(new(200, 150));
        Inputs.Mouse.Left.Write(true);
        // The press has to be seen at its starting point before the mouse moves. The stick is then
        // pulled 60 to the left, from 200 to 140.
        await game.Frames(3);
        Inputs.Mouse.MoveTo(new(140, 150));
        await game.Until(() => Vector3.Distance(start, game.Position) > 2, timeout: 5);
        Inputs.Mouse.Left.Write(false);
        await game.Frames(3);
    }

    /// <summary>
    /// Tries the same gesture before and after changing a setting: first the sprint must end with
    /// the thumb lifted, then it must go on. The changed setting stays in force for the steps that
    /// follow.
    /// </summary>
    private static async Task LeaveTheStickLocked(PlayedGame game)
    {
        await LetGoFarOut();
        await game.Seconds(1);
        Assert.False(game.Player.Require<TopDownSprintController>().Sprinting);

        await game.OpenTab(MenuViewType.Settings);
        await game.OpenSettings(SettingsView.SettingsType.Controls);
        await game.TapControl("Settings_AutoSprint/Next");
        await game.CheckScreen("phone-controls");
        await game.Click("CloseMenu");
        await LetGoFarOut();
        await game.Seconds(1);
        Assert.True(game.Player.Require<TopDownSprintController>().Sprinting, "It keeps running without a thumb.");
        game.Screenshot("phone-locked-stick");
        // One short touch at the stick's place, down and straight up again, is enough to end the
        // locked run.
        await game.FingerUp(await game.FingerDown(new(200, 150)));
        await game.Until(() => !game.Player.Require<TopDownSprintController>().Sprinting, timeout: 2);

        // Slides 200, well beyond the 130 that starts a sprint, and lifts the thumb out there
        // rather than back at the centre.
        async Task LetGoFarOut()
        {
            var thumb = await game.FingerDown(new(200, 150));
            await game.SlideFinger(thumb, new(200, 0));
            await game.FingerUp(thumb);
        }
    }

    /// <summary>The thumb that aims fires too, once it is far enough out.</summary>
    private static async Task AimByHand(PlayedGame game, FirearmBehavior pistol)
    {
        var rounds = pistol.BulletsInMag;
        var thumb = await game.FingerDown(await game.Reach("OnFoot/Aim"));
        // A short push aims without firing: after half a second the player faces within 5 degrees
        // of the view and the magazine is unchanged. The longer push that follows has to fire.
        await game.SlideFinger(thumb, new(0, 40));
        await game.Seconds(0.5f);
        Assert.InRange(game.Player.Transform.Forward.Yaw.WrapAngle() - ViewYaw, -5, 5);
        Assert.Equal(rounds, pistol.BulletsInMag);
        await game.SlideFinger(thumb, new(0, 60));
        await game.Until(() => pistol.BulletsInMag < rounds);
        await game.FingerUp(thumb);
    }

    /// <summary>
    /// Tells apart the places where a slide turns the view. One finger at (800, 500) does not, but
    /// it does in company of a second, and so do single fingers further right, even one that lands
    /// on the fire button.
    /// </summary>
    private static async Task TurnTheView(PlayedGame game)
    {
        await Slide(turns: false, new Vector2(800, 500));
        await Slide(turns: true, new Vector2(700, 500), new Vector2(800, 500));
        await Slide(turns: true, new Vector2(1300, 330));
        await Slide(turns: true, await game.Reach("OnFoot/Use"));

        async Task Slide(bool turns, params Vector2[] places)
        {
            var before = ViewYaw;
            // Puts the fingers down together before any slide begins, so that a pair is a pair
            // from the start.
            var fingers = await Task.WhenAll(places.Select(place => game.FingerDown(place)));
            await Task.WhenAll(fingers.Select(finger => game.SlideFinger(finger, new(-80, 0))));

            // A finger at rest turns no further.
            await game.Seconds(0.5f);
            await Task.WhenAll(fingers.Select(finger => game.FingerUp(finger)));
            // Sliding 80 to the left lowers the yaw: from 90 to 72, for example, is a turn of 18
            // and passes. Two fingers must stay within the same 14 to 21, so their movements may
            // not add up.
            Assert.InRange(before - ViewYaw, turns ? 14 : -0.1f, turns ? 21 : 0.1f);
        }
    }

    private static async Task UseQuickItems(PlayedGame game)
    {
        var backpack = BackpackController.Instance;
        backpack.AddItem(GameItems.Tomato, 3);
        // Counted after adding, because the backpack may have held some before. One use must take
        // exactly one, for instance from 3 to 2.
        var tomatoes = backpack.GetAmountOfItem(GameItems.Tomato.Id);
        game.Player.PlayerNeedsController.GetController(PlayerStatType.Hunger)!.Change(-0.5f);
        await game.TapControl("OnFoot/QuickUse");
        await game.Until(() => backpack.GetAmountOfItem(GameItems.Tomato.Id) == tomatoes - 1, timeout: 2);

        // Relies on tomatoes being left: three were added and one was eaten. The slot filled here
        // is the one that the slide from the hub has to pick.
        PlayerSaveController.SetItemToEquipmentSlot(5, PlayerSaveController.GetFirstItemSaveDataById(GameItems.Tomato.Id)!.Pointer);
        var hub = await game.Reach("ThumbWheel/QuickSlots");
        var thumb = await game.FingerDown(hub);
        await game.SlideFinger(thumb, new(0, 70));
        await game.Seconds(0.2f);
        game.Screenshot("phone-quick-slots");
        await game.FingerUp(thumb);
        await game.Until(() => game.Player.Inventory.DominantHandItem?.ItemData == GameItems.Tomato, timeout: 2);

        // The wheel must also work by taps: one on the hub opens it, and one on the side opposite
        // the tomato empties the hand. The wheel's view has to be gone afterwards.
        await game.TapAt(hub);
        await game.TapAt(hub - new Vector2(0, 70));
        await game.Until(() => game.Player.Inventory.DominantHandItem is null && Stage.Find<ItemWheelViewController>() is null, timeout: 2);
    }

    /// <summary>The button is off during each sip.</summary>
    private static async Task DrinkInOneGo(PlayedGame game)
    {
        var canteen = (await game.TakeInHand(GameItems.Canteen)).Require<EdibleItem>();
        canteen.RemainingUses = 10;
        game.Player.PlayerNeedsController.GetController(PlayerStatType.Thirst)!.Change(-0.5f);
        // A single hold must carry on over several sips, here from 10 uses down to 7, although the
        // button goes off in between.
        await game.HoldUse(until: () => canteen.RemainingUses <= 7);
        // Emptied by hand to reach the other case: holding the button must then bring up the
        // message instead of a sip.
        canteen.RemainingUses = 0;
        await game.HoldUse(until: () => game.Shows(LocalizationController.Text("Notification_NothingToDrink")));
    }

    /// <summary>With a drink in hand there is nothing to aim or to reload.</summary>
    private static void RestWithADrink(PlayedGame game)
    {
        // Needs the canteen that DrinkInOneGo left in hand. There are no waits in this method, so
        // the buttons have to change within the calls themselves and not some frames later.
        var (buffs, controls) = (game.Player.buffsEffectCollector, Stage.Find<MobileControlsController>()!);
        buffs.ClearBuffs();
        Assert.False(controls.shootButtons[0].Object.IsActive);
        buffs.CancelRest();
        Assert.Equal(
            (true, false, false),
            (controls.shootButtons[0].Object.IsActive, controls.zoomButton[0].IsActive, controls.reloadButton.IsActive));
    }

    /// <summary>The second of two quick taps lands where the window has its buttons, and at the end where the HUD has its map.</summary>
    private static async Task OpenAChestInHaste(PlayedGame game)
    {
        var chest = game.SpawnChest(game.Position + Vector3.Right * 1.2f, [new(GameItems.Gears.Id, 3, RarityType.Rare)]);
        // Waits until the chest is what Interact would act on, since the tap itself names no
        // target.
        await game.Until(() => game.SelectedTarget?.Object == chest.Object);
        await game.TapControl("OnFoot/Interact");
        await game.Until(() => ScreenSearch.Matches("Storage_TakeOne").Count > 0);
        await game.Frames(3);
        // Taps the middle of the button as soon as it has been up for three frames. Such an early
        // tap must take nothing, while the later one on Storage_TakeSome brings the three gears.
        await game.TapAt(ScreenSearch.Matches("Storage_TakeOne")[0].ToScreen(new Vector2(0.5f)));
        Assert.Equal(0, game.Owned(GameItems.Gears));
        await game.TapControl("Storage_TakeSome");
        await game.Until(() => game.Owned(GameItems.Gears) == 3, timeout: 2);
        // Read once, because the window may be gone by the second tap. That tap then falls on the
        // HUD at the same place and must not open the menu.
        var close = await game.Reach("Chest/Close");
        await game.TapAt(close);
        await game.TapAt(close);
        await game.Seconds(0.5f);
        Assert.False(game.IsMenuOpen);
    }
}
