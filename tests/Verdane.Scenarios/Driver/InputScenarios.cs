/*
 * Plays one script in a bare engine to check that simulated keys, gamepad and fingers reach a
 * bound action and the touch device.
 */
namespace Verdane.Scenarios;

public class InputScenarios
{
    [Fact]
    public Task KeysGamepadAndFingersReachTheGame() => Scenario.Run(new GameSetup { Build = null }, async game =>
    {
        var uses = 0;
        var use = new BoundAction("Use", ActionKind.Button).Bind("<Keyboard>/k").Bind("<Gamepad>/rightTrigger");
        use.Cancelled += _ => uses++;
        use.Enable();
        await game.Press(Key.K);
        await game.Hold(Key.K, until: () => use.IsHeld);
        await game.Press(GamepadButton.RightTrigger);
        // Counted on release: two for K, one for the trigger. Each act waits a frame after letting
        // go, so the last is in.
        Assert.Equal(3, uses);

        var first = await game.FingerDown(new Vector2(100, 100));
        var second = await game.FingerDown(new Vector2(200, 100));
        // Both fingers move during the same ten frames.
        await Task.WhenAll(game.SlideFinger(first, new Vector2(0, 50)), game.SlideFinger(second, new Vector2(30, 0)));
        Assert.Equal([new(100, 150), new Vector2(230, 100)], Inputs.Touch.Fingers.ToArray().Select(finger => finger.Position));
    });
}
