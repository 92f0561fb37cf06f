/*
 * Sends each action to the keyboard or pad on other builds, and to fingers on screen buttons on a
 * phone. Walking code calls Push again and again, so the left thumb is kept in static fields
 * between calls and stays down until a zero push lifts it. Buttons use a finger of their own,
 * which lets a player walk and act at once.
 */
namespace Verdane.Scenarios;

/// <summary>What takes a key at a desk, and a thumb on a phone.</summary>
public static class Thumbs
{
    /// <summary>
    /// Null while no thumb is on the stick.
    /// </summary>
    private static int? leftThumb;
    private static float landedAt;

    extension(PlayedGame game)
    {
        public bool IsTouch => game.Setup.Build == BuildKind.Phone;

        /// <summary>Pushes the stick and leaves it so; a push of no length lets go.</summary>
        public void Push(Vector2 direction)
        {
            // On a phone, a zero push and a missing stick both lift the thumb.
            if (!game.IsTouch)
                game.Pad.LeftStick.Write(direction);
            else if (direction != Vector2.Zero && Stage.Find<TouchJoystick>() is { } stick)
                Slide(stick, direction);
            else
                LiftLeft();
        }

        public Task PressInteract() => game.IsTouch ? game.Tap("OnFoot/Interact") : game.Press(Key.F);

        public async Task SkipLine()
        {
            await (game.IsTouch ? game.Tap("Subtitles/Dialogue") : game.Press(Key.O));
            await game.Frames(2);
        }

        public async Task HoldInteract(Func<bool> until) => await (game.IsTouch
            ? game.HoldButton("OnFoot/Interact", until)
            : game.Hold(Key.F, until, timeout: 60));

        public async Task HoldUse(Func<bool> until) => await (game.IsTouch
            ? game.HoldButton("OnFoot/Use", until)
            : game.Hold(Key.K, until, timeout: 60));

        public Task HoldUse(float seconds)
        {
            var end = Time.SteadyNow + seconds;
            return game.HoldUse(() => Time.SteadyNow >= end);
        }

        public Task HoldFinger(Vector2 pixel, float seconds)
        {
            var end = Time.SteadyNow + seconds;
            return game.HoldFinger(pixel, () => Time.SteadyNow >= end);
        }

        // The finger stays down until the condition holds, and only then lifts.
        private async Task HoldFinger(Vector2 pixel, Func<bool> until)
        {
            var thumb = await game.FingerDown(pixel);
            await game.Until(until, timeout: 60);
            await game.FingerUp(thumb);
        }

        private async Task HoldButton(string name, Func<bool> until) => await game.HoldFinger(await game.Reach(name), until);

        /// <summary>Where no such button shows up, it is like a key that is pressed in vain.</summary>
        private async Task Tap(string name)
        {
            // A match counts only if nothing covers it and it hasn't just appeared. The loop below
            // looks once a frame for up to half a second.
            UiRect? Find() => ScreenSearch.Matches(name).Find(rect => ScreenSearch.Obstacle(rect) is null && !ScreenSearch.IsTooNew(rect));
            for (var end = Time.SteadyNow + 0.5f; Find() is null && Time.SteadyNow < end;)
                await game.Frames();
            if (Find() is { } button)
                await game.TapAt(button.ToScreen(new Vector2(0.5f)));
            await game.Frames(2);
        }
    }

    /// <summary>Follows the stick's ring, which comes to the thumb. A window that covers the stick takes it from the thumb.</summary>
    private static void Slide(TouchJoystick stick, Vector2 direction)
    {
        // The gap from the ring's middle to its right edge is its radius in pixels. With 200 and
        // 280, a push of (0.5, 0) puts the thumb at 240.
        var (center, rim) = (stick.ring.ToScreen(new Vector2(0.5f)), stick.ring.ToScreen(new Vector2(1, 0.5f)));
        if (leftThumb is null)
        {
            (leftThumb, landedAt) = (InputActions.NextFinger(), Time.SteadyNow);
            // The first call only lands; the stick tilts from the next call on.
            Inputs.Touch.Land(leftThumb.Value, center);
        }
        else if (stick.Direction == Vector2.Zero && Time.SteadyNow > landedAt + 0.3f)
        {
            // A stick still at zero 0.3 seconds after landing has lost its thumb. Lifting it makes
            // the next call land afresh.
            LiftLeft();
        }
        else
        {
            Inputs.Touch.Move(leftThumb.Value, center + direction * (rim - center).X);
        }
    }

    private static void LiftLeft()
    {
        if (leftThumb is { } thumb)
            Inputs.Touch.Lift(thumb);
        // Cleared so that the next push lands a new finger.
        leftThumb = null;
    }
}
