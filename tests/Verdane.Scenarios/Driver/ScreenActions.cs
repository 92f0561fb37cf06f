namespace Verdane.Scenarios;

/// <summary>What a player does on menus and the HUD, all through the real mouse, touch screen and keyboard.</summary>
public static class ScreenActions
{
    private const float DefaultTimeout = 10;
    private const int DragFrames = 8;
    private const int HandFrames = 20;

    extension(PlayedGame game)
    {
        /// <summary>Whether a visible text contains these words.</summary>
        public bool Shows(string words) =>
            ScreenSearch.Labels().Any(label => ScreenSearch.WordsOf(label).Contains(words, StringComparison.OrdinalIgnoreCase));

        public Task UntilShown(string words, float timeout = DefaultTimeout) =>
            game.Until(() => game.Shows(words), timeout, $"'{words}' is shown");

        /// <summary>Waits for the text of a key, in the game's language.</summary>
        public Task UntilSaid(string key, float timeout = DefaultTimeout) => game.UntilShown(LocalizationController.Text(key), timeout);

        /// <summary>
        /// Clicks a control by its object's name (for a kit button that is its text key or icon), by its text, or by a path such as
        /// "Settings_Quality/Next". It waits for the control and scrolls to it, and fails if it stays hidden, covered or disabled.
        /// </summary>
        public async Task Click(string nameOrText, float timeout = DefaultTimeout) =>
            await game.ClickAt(await game.Reach(nameOrText, timeout));

        /// <summary>Clicks the widget that a component is on, such as one cell of a list.</summary>
        public async Task Click(Component widget, float timeout = DefaultTimeout)
        {
            var rect = widget.GetInChildren<Control>()?.Rect ?? widget.Require<UiRect>();
            await game.ClickAt(await Reach(game, $"{widget}", () => [rect], timeout));
        }

        public async Task ClickAt(Vector2 screenPoint)
        {
            // In a headset a hand points where the cursor is seen on the board and pulls its trigger, which takes it a moment. The head may
            // only now turn to that board, and the cursor has to stay on the control meanwhile.
            var board = UiBoard.Current;
            for (var frame = 0; frame < (board is null ? 1 : HandFrames) || !(board is null || game.Headset.Head.HasFound); frame++)
            {
                Inputs.Mouse.MoveTo(OnWindow(screenPoint));
                await game.Frames();
            }

            Inputs.Mouse.Left.Write(true);
            await game.Frames(board is null ? 2 : HandFrames);
            Inputs.Mouse.Left.Write(false);
            await game.Frames(board is null ? 2 : HandFrames);
        }

        /// <summary>As <c>Click</c>, with a finger.</summary>
        public async Task TapControl(string nameOrText, float timeout = DefaultTimeout) =>
            await game.TapAt(await game.Reach(nameOrText, timeout));

        public async Task Hover(string nameOrText)
        {
            Inputs.Mouse.MoveTo(await game.Reach(nameOrText));
            await game.Frames(2);
        }

        /// <summary>Drags a control from its middle by some pixels.</summary>
        public async Task DragControl(string nameOrText, Vector2 pixels) => await game.Drag(await game.Reach(nameOrText), pixels);

        public async Task Drag(Vector2 start, Vector2 pixels)
        {
            Inputs.Mouse.MoveTo(start);
            await game.Frames(2);
            Inputs.Mouse.Left.Write(true);
            for (var frame = 1; frame <= DragFrames; frame++)
            {
                await game.Frames();
                Inputs.Mouse.MoveTo(start + pixels * frame / DragFrames);
            }

            await game.Frames(2);
            Inputs.Mouse.Left.Write(false);
            await game.Frames(2);
        }

        /// <summary>Clicks a text field and replaces what it holds. An on-screen keyboard has to be submitted in any case.</summary>
        public async Task TypeInto(string field, string text, bool submit = false)
        {
            await game.Click(field);
            Assert.True(Inputs.Text.IsTyping, $"'{field}' does not take text.");
            await game.Press(Key.LeftCtrl, Key.A, Key.Backspace);
            Inputs.Keyboard.Type(text);
            await game.Frames(2);
            if (submit || Stage.Find<VRKeyboardWindowController>() is not null)
                await game.Press(Key.Enter);
        }

        /// <summary>Waits until a control can be pressed and stands still, and gives its middle in screen pixels.</summary>
        public Task<Vector2> Reach(string nameOrText, float timeout = DefaultTimeout) =>
            Reach(game, $"'{nameOrText}'", () => ScreenSearch.Matches(nameOrText), timeout);

        /// <summary>Fails on any fault that <see cref="LayoutAudit"/> finds, after saving a screenshot if those were asked for.</summary>
        public async Task CheckScreen(string name)
        {
            await game.Frames(3);
            game.Screenshot(name);
            var faults = LayoutAudit.Faults();
            await game.Frames();
            Assert.True(faults.Count == 0, $"The screen '{name}' has faults:\n{string.Join('\n', faults)}");
        }
    }

    private static async Task<Vector2> Reach(PlayedGame game, string wanted, Func<List<UiRect>> find, float timeout)
    {
        Vector2? lastPoint = null;
        for (var deadline = game.Played + timeout; ; await game.Frames())
        {
            var matches = find();
            var match = matches.Find(rect => ScreenSearch.Obstacle(rect) is null);
            var point = match?.ToScreen(new Vector2(0.5f));
            if (point is not null && lastPoint is not null && Vector2.Distance(point.Value, lastPoint.Value) < 1
                && !ScreenSearch.IsTooNew(match!))
            {
                return point.Value;
            }

            lastPoint = point;
            if (point is null && matches.Find(rect => rect.GetInParents<ScrollView>() is not null) is { } inList)
                TurnWheelTowards(inList);

            if (game.Played > deadline)
            {
                game.Screenshot($"timeout-{game.Peer}");
                throw new TimeoutException(matches.Count > 0
                    ? $"{wanted} {ScreenSearch.Obstacle(matches[0]) ?? "never stands still"} ({matches[0].Object})."
                    : $"{wanted} is not on the screen, which shows: {ScreenSearch.AllWords()}");
            }
        }
    }

    /// <summary>Where a pixel is seen that may be on a board.</summary>
    private static Vector2 OnWindow(Vector2 pixel) =>
        UiBoard.Current is { IsShowing: true } board ? Camera.Main!.ToScreen(board.PointAt(pixel)).XY : pixel;

    private static void TurnWheelTowards(UiRect target)
    {
        var view = target.GetInParents<ScrollView>()!.Rect;
        var (here, there) = (view.ToScreen(new Vector2(0.5f)), target.ToScreen(new Vector2(0.5f)));
        if (!view.Contains(there))
        {
            var away = there - here;
            Inputs.Mouse.MoveTo(OnWindow(here));
            Inputs.Mouse.Scroll(new Vector2(0, MathF.Sign(view.Contains(there with { X = here.X }) ? -away.X : away.Y)));
        }
    }
}
