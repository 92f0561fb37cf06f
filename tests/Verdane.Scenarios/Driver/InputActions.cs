using System.Runtime.CompilerServices;

namespace Verdane.Scenarios;

/// <summary>A player's hands on keys, mouse, gamepad and screen. They write to the same devices as the window does.</summary>
public static class InputActions
{
    private const float DefaultTimeout = 30;
    private const float TapSeconds = 0.05f;

    private static int lastFinger = 100;

    public static int NextFinger() => ++lastFinger;

    extension(PlayedGame game)
    {
        /// <summary>The gamepad, plugged in at first use.</summary>
        public GamepadDevice Pad => Inputs.Gamepad ?? Inputs.Connect(new GamepadDevice());

        /// <summary>Presses the keys together and lets go.</summary>
        public Task Press(params Key[] keys) => game.Hold(keys, Elapsed(TapSeconds));

        public Task Press(GamepadButton button) => game.Press(game.Pad[button]);

        /// <summary>Presses any other control, such as <c>Inputs.Mouse.Right</c>.</summary>
        public Task Press(InputControl control) => game.Hold(control, true, Elapsed(TapSeconds));

        public Task Hold(Key key, float seconds) => game.Hold([key], Elapsed(seconds), seconds + 1);

        public Task Hold(
            Key key, Func<bool> until, float timeout = DefaultTimeout, [CallerArgumentExpression(nameof(until))] string what = "") =>
            game.Hold([key], until, timeout, what);

        public async Task Hold(
            Key[] keys, Func<bool> until, float timeout = DefaultTimeout, [CallerArgumentExpression(nameof(until))] string what = "")
        {
            Array.ForEach(keys, Inputs.Keyboard.Press);
            await LetGoAfter(game, until, timeout, what, () => Array.ForEach(keys, Inputs.Keyboard.Release));
        }

        /// <summary>Holds a button (true), a trigger (a number) or a stick (a vector), and then lets it spring back.</summary>
        public async Task Hold(
            InputControl control,
            InputValue value,
            Func<bool> until,
            float timeout = DefaultTimeout,
            [CallerArgumentExpression(nameof(until))] string what = "")
        {
            control.Write(value);
            await LetGoAfter(game, until, timeout, what, () => control.Write(default));
        }

        public async Task PointAt(Vector2 pixel)
        {
            Inputs.Mouse.MoveTo(pixel);
            await game.Frames();
        }

        /// <summary>Puts down one more finger, and returns its id.</summary>
        public async Task<int> FingerDown(Vector2 pixel)
        {
            var finger = NextFinger();
            Inputs.Touch.Land(finger, pixel);
            await game.Frames();
            return finger;
        }

        /// <summary>Moves a finger that is down; await several of these together for a gesture.</summary>
        public async Task SlideFinger(int finger, Vector2 by, int frames = 10)
        {
            var from = Inputs.Touch.Fingers.ToArray().Single(touch => touch.Id == finger).Position;
            for (var frame = 1; frame <= frames; frame++)
            {
                Inputs.Touch.Move(finger, from + by * frame / frames);
                await game.Frames();
            }
        }

        public async Task FingerUp(int finger)
        {
            Inputs.Touch.Lift(finger);
            await game.Frames();
        }

        public async Task TapAt(Vector2 pixel) => await game.FingerUp(await game.FingerDown(pixel));
    }

    private static Func<bool> Elapsed(float seconds)
    {
        var end = Time.SteadyNow + seconds;
        return () => Time.SteadyNow >= end;
    }

    private static async Task LetGoAfter(PlayedGame game, Func<bool> until, float timeout, string what, Action letGo)
    {
        try
        {
            await game.Frames();
            await game.Until(until, timeout, what);
        }
        finally
        {
            letGo();
        }

        await game.Frames();
    }
}
