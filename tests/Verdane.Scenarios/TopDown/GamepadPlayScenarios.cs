/*
 * Checks play by gamepad: choosing weapons and items from a wheel, hiding the mouse arrow, and
 * changing the signs between controllers. A scenario writes stick positions, which stay until
 * something else is written, presses buttons, and waits for the state of the game to follow. The
 * two wheel scenarios start from ReachOpenGroundArmed, whose slot order decides which stick
 * direction must bring which weapon, and Held tells what came of it.
 */
namespace Verdane.Scenarios;

public class GamepadPlayScenarios
{
    private static float ViewYaw => CameraController.Instance.Forward.Yaw.WrapAngle();

    [Fact]
    public Task TheRightStickChoosesAWeaponOnTheRunAndThenWaitsToTurnTheView() => Scenario.Run(async game =>
    {
        var (walking, choosing) = (game.Pad.LeftStick, game.Pad.RightStick);
        await ReachOpenGroundArmed(game);
        var yaw = ViewYaw;

        // Clockwise from the top, as far as an empty hand at the bottom.
        var slots = new[] { 1, 2, 3, -1, 4, 0 };
        // Each index is a further 60 degrees clockwise. Index 1 points to the upper right and must
        // give slot 2, while index 3 points straight down and must give -1, which is also what
        // Held returns for empty hands.
        foreach (var (index, slot) in slots.Index())
        {
            // Running right and left by turns keeps the player near the start. The last index, 5,
            // is odd, so the run goes on to the left after the loop.
            walking.Write(index % 2 == 0 ? Vector2.UnitX : -Vector2.UnitX);
            await game.Press(GamepadButton.LeftShoulder);
            choosing.Write(Vector2.UnitY.Rotated(-60 * index));
            await game.Seconds(0.2f);
            game.Screenshot($"weapon-{index}-on-the-run");
            await game.Press(GamepadButton.LeftShoulder);
            await game.Until(() => Held(game) == PlayerSaveController.GetPointerFromEquipmentSlot(slot), timeout: 3, $"slot {slot} is in hand");
            await game.Seconds(0.3f);
            // The right stick is still pushed out here, 0.3 seconds after the choice, so this
            // shows that it does not turn the view until it has been let go.
            Assert.Equal(yaw, ViewYaw, 1f);
            choosing.Write(default);
            await game.Frames();
        }

        // Whoever only looks at the wheel keeps what they hold, and runs on.
        var (held, start) = (Held(game), game.Position);
        await game.Press(GamepadButton.LeftShoulder);
        await game.Seconds(0.5f);
        await game.Press(GamepadButton.LeftShoulder);
        await game.Seconds(0.5f);
        Assert.Equal(held, Held(game));
        // The player still runs left from the last round, so X falls and the difference is
        // positive.
        Assert.InRange(start.X - game.Position.X, 2, 10);
        walking.Write(default);
        // With the wheel closed and the stick let go in between, the same stick turns the view
        // again.
        await game.Hold(choosing, Vector2.UnitX, until: () => ViewYaw > yaw + 20, timeout: 2);
    });

    [Fact]
    public Task TheLeftStickAloneChoosesToo() => Scenario.Run(async game =>
    {
        await ReachOpenGroundArmed(game);
        await game.Seconds(1);
        var start = game.Position;
        await game.Press(GamepadButton.LeftShoulder);
        // Up is the place of slot 1, which ReachOpenGroundArmed fills with the pistol.
        game.Pad.LeftStick.Write(Vector2.UnitY);
        await game.Seconds(0.3f);
        await game.Press(GamepadButton.LeftShoulder);
        await game.Seconds(0.2f);
        // The stick is still held up 0.2 seconds after the wheel has closed, yet the push that
        // chose a weapon must not have become a step.
        Assert.InRange(Vector3.Distance(game.Position, start), 0, 0.1f);

        // Whoever still leans on it by now wants to be gone.
        await game.Until(() => Vector3.Distance(game.Position, start) > 1, timeout: 2);
        game.Pad.LeftStick.Write(default);
        await game.Until(() => Held(game) == PlayerSaveController.GetPointerFromEquipmentSlot(1), timeout: 3);

        // The shoulder that opened the one wheel also chooses from the other. Whoever sets out meanwhile is free to go as soon as the right stick
        // chooses.
        await game.Seconds(0.5f);
        await game.Press(GamepadButton.LeftShoulder);
        // West changes from the weapons to the items while the wheel stays open, so the shoulder
        // is not pressed again until the choice is made.
        await game.Press(GamepadButton.West);
        // Measured anew, because the player has walked since the first wheel.
        start = game.Position;
        game.Pad.LeftStick.Write(Vector2.UnitX);
        await game.Seconds(0.3f);
        await game.Hold(game.Pad.RightStick, Vector2.UnitY, until: () => Vector3.Distance(game.Position, start) > 1, timeout: 2);
        game.Screenshot("items-by-gamepad");
        await game.Press(GamepadButton.LeftShoulder);
        await game.Until(() => game.Player.Inventory.GetEquippedItem(GameItems.Canteen.Id) is not null, timeout: 3);
    });

    [Fact]
    public Task TheArrowGoesWhenTheGamepadIsTakenUpAndComesBackWithTheMouse() => Scenario.Run(async game =>
    {
        await game.PlayInPeace();
        await game.Seconds(1);
        Assert.False(Inputs.Mouse.IsHidden);
        await game.Hold(game.Pad.LeftStick, Vector2.UnitX, until: () => Inputs.Mouse.IsHidden, timeout: 2);

        // A window that closes puts the mouse back in the middle, which is no movement.
        await game.Press(GamepadButton.Up);
        await game.Seconds(0.5f);
        await game.Press(GamepadButton.East);
        await game.Seconds(0.5f);
        Assert.True(Inputs.Mouse.IsHidden);

        // One hand walks on, and the other clicks.
        game.Pad.LeftStick.Write(Vector2.UnitX);
        await game.Click("OpenMenu");
        Assert.False(Inputs.Mouse.IsHidden);
        game.Pad.LeftStick.Write(default);
        await game.Click("CloseMenu");
        await game.Seconds(1.5f);
        Assert.False(Inputs.Mouse.IsHidden);

        await game.Press(GamepadButton.Up);
        await game.Until(() => Inputs.Mouse.IsHidden, timeout: 1);
        // The arrow is hidden and its gamepad gone at this point, and a click must still reach the
        // button.
        Inputs.Disconnect(game.Pad);
        await game.Click("CloseMenu");
        Assert.False(game.IsMenuOpen);
    });

    [Fact]
    public Task SignsFollowThePlayerFromOneControllerToTheOther() => Scenario.Run(async game =>
    {
        await game.ReachMenu();
        await game.PressByGamepad("Camp_Walk");
        // Both conditions are needed: the sign for the gamepad has to appear and the one for the
        // mouse has to go.
        await game.Until(() => game.Shows("Look round") && !game.Shows("Drag to look round"), timeout: 2);
        await game.CheckScreen("camp-by-gamepad");
        await game.Press(Key.W);
        await game.Until(() => game.Shows("Drag to look round"), timeout: 2);
    });

    /// <summary>
    /// The dominant hand counts first and the other only when that one is empty. The result is the
    /// pointer of the saved item, or -1 if nothing is held or it has no save data.
    /// </summary>
    private static int Held(PlayedGame game) =>
        (game.Player.Inventory.DominantHandItem ?? game.Player.Inventory.OffHandItem)?.ItemSaveData?.Pointer ?? -1;

    /// <summary>
    /// Puts the knife in slot 0, the pistol in 1, the shotgun in 2, the rifle in 3 and the bow in
    /// 4. A weapon is taken in hand first because the slot needs the pointer of its save data. The
    /// order must match the table of slots in the first scenario.
    /// </summary>
    private static async Task ReachOpenGroundArmed(PlayedGame game)
    {
        await game.PlaySolo();
        await game.TeleportToOpenGround();
        var weapons = new[] { GameItems.Knife, GameItems.Pistol, GameItems.PumpShotgun, GameItems.HuntingRifle, GameItems.HuntingBow };
        foreach (var (slot, weapon) in weapons.Index())
            PlayerSaveController.TrySetItemToEquipmentSlot(slot, (await game.TakeInHand(weapon)).ItemSaveData!.Pointer);
    }
}
