/*
 * Plays at random from one generator, which it shares with its Luck, and can also find the way
 * back to a player who walks. Play repeats Act until its time is up, and Act weighs screen, hands
 * and Luck by whether something is open or the player cannot act. UseScreen aims at controls from
 * Usable, while UseHands sends keys or moves tracked hands. RegainControl instead works through
 * known ways out and tests each time with CanWalk. The count of presses lives in the notes and
 * steers the choice towards controls that were seldom tried.
 */
namespace Verdane.Scenarios;

/// <summary>Presses any key, clicks or touches any control and drags anything anywhere, at any time.</summary>
internal sealed class RandomPlayer(PlayedGame game, SoakNotes notes, Random random)
{
    private static readonly Key[] Directions = [Key.W, Key.A, Key.S, Key.D];
    private static readonly Key[] BoundKeys = [Key.F, Key.R, Key.E, Key.Q, Key.Tab, Key.I, Key.M, Key.L, Key.Escape, Key.Enter];
    private static readonly Key[] HandKeys = [Key.Q, Key.E, Key.G, Key.R, Key.F, Key.T, .. Keys(Key.Digit0, Key.Digit9)];
    private static readonly string[] Typing = ["1", "2468", "Ann", " ", "<b>", "{0}", "ñ€😀", "-1", new('W', 300)];

    public Luck Luck { get; } = new(game, random);

    /// <summary>
    /// Goes by unscaled time, so a paused or slowed game does not lengthen the play. An action
    /// begun just before the end is still finished, so it may run over.
    /// </summary>
    public async Task Play(float seconds)
    {
        for (var end = Time.UnscaledNow + seconds; Time.UnscaledNow < end; await game.Frames(random.Next(1, 12)))
            await Act();
    }

    /// <summary>Backs out of whatever is open until the player walks again. If they never do, the screen is noted as stuck.</summary>
    public async Task<bool> RegainControl()
    {
        // Whoever has chosen to teleport, in some corner of the settings, does not walk.
        UserGameSettings.Settings.movementType = 1;
        UserGameSettings.Save();
        // Each failed attempt ends with a wait of half a second on the island and two seconds
        // elsewhere, so away from it the waits alone can add up to three minutes.
        for (var attempt = 0; attempt < 90; attempt++)
        {
            if (await CanWalk())
                return true;

            // Known ways out come before guesses. A nickname is typed only on attempts 5, 15, 25
            // and so on, a lesson is answered where it points, and otherwise two presses of Escape
            // alternate with one click on any control.
            if (Usable().Find(rect => rect.Object.Name is "Lobby_PlaySolo" or "TopDown_SaveLayout") is { } wayOut)
                await Click(wayOut);
            else if (attempt % 10 == 5 && Usable().Exists(rect => rect.Object.Name == "Nickname"))
                await game.TypeInto("Nickname", "Ann");
            else if (LessonAtWheel() is { } lesson)
                await Click(lesson.HolePosition);
            else
                await (attempt % 3 == 2 ? OnAnyControl(Click) : game.Press(Key.Escape));

            // Being hemmed in by enemies or scenery is not the screen's fault.
            if (attempt % 10 == 9)
                await Luck.CarryTo(Places.Camp.Center);
            await game.Seconds(game.IsOnIsland ? 0.5f : 2);
        }

        notes.Add(Finding.StuckScreen, $"The player is stuck on a screen that shows: {ScreenSearch.AllWords()}");
        return false;
    }

    /// <summary>
    /// Believes only in movement: after the cheap checks it holds a direction for half a second and
    /// wants more than 0.3 units of distance. CanAct is asked again, as the player may have lost
    /// control during the hold.
    /// </summary>
    private async Task<bool> CanWalk()
    {
        if (!Luck.CanAct || !UiWindow.IsUIClosed() || HUDManager.Instance.IsWheelOpened || IsStickCovered())
            return false;

        // The lesson in looking around holds the player until a finger has slid.
        if (game.IsTouch)
            await Swipe(AnyPoint());

        // Taken after the swipe, so that only the walk itself is measured.
        var start = game.Position;
        await game.Hold(random.Pick(Directions), 0.5f);
        return Luck.CanAct && Vector3.Distance(start, game.Position) > 0.3f;
    }

    private Task Act()
    {
        // Quitting would end the run. A pointer is kept off the button, but the focus could still get there.
        if (Stage.Find<LobbyMenuController>() is not null)
            Stage.FindAll<ExitButton>(includeInactive: true).ForEach(exit => exit.Object.SetActive(false));

        // The chances differ by this. With a screen open, 88 in 100 actions go to it, 6 are
        // Escape, about 4 use the hands and 2 are Luck's. Without one it is 6 for the screen,
        // about 61 for the hands and 33 for Luck.
        var isOnScreen = !Luck.CanAct || !UiWindow.IsUIClosed();
        return random.Next(100) < (isOnScreen ? 88 : 6) ? UseScreen()
            : isOnScreen && random.Next(2) == 0 ? game.Press(Key.Escape)
            : random.Next(100) < 65 ? UseHands()
            : Luck.Strike();
    }

    /// <summary>
    /// The limits add up, so an arm's share is its limit less the one before: a draw of 78 passes
    /// 62 and 76 and drags, which happens 5 times in 100. UseTrackedHands and UseKeys are read the
    /// same way.
    /// </summary>
    private Task UseScreen() => random.Next(100) switch
    {
        < 62 => OnAnyControl(Click),
        < 76 => OnAnyControl(control => game.TapAt(Middle(control))),
        < 81 => OnAnyControl(control => Drag(Middle(control))),
        < 85 => OnAnyControl(control => Swipe(Middle(control))),
        < 88 => game.ClickAt(AnyPoint()),
        < 90 => Task.WhenAll(Swipe(AnyPoint()), Swipe(AnyPoint())),
        < 92 => Drag(AnyPoint()),
        < 94 => Scroll(),
        < 97 => Type(),
        _ => game.Press(random.Pick(Enum.GetValues<GamepadButton>())),
    };

    private Task UseHands() => game.Setup.Build == BuildKind.Vr ? UseTrackedHands() : UseKeys();

    /// <summary>Looks about, and has either hand do whatever it could do there.</summary>
    private Task UseTrackedHands() => random.Next(100) switch
    {
        < 18 => HoldFor(2.5f, random.Pick(Directions), random.Pick([Key.LeftShift, Key.LeftCtrl, random.Pick(Directions)])),
        < 42 => LookAbout(),
        < 66 => game.Press(random.Pick(HandKeys)),
        < 78 => HoldFor(3, random.Pick(HandKeys)),
        < 90 => game.Hold(Inputs.Mouse.Left, true, Within(2)),
        < 94 => game.Hold(Inputs.Mouse.Right, true, Within(2)),
        < 96 => HoldFor(2, random.Pick(HandKeys), random.Pick(HandKeys)),
        _ => game.Press(random.Pick(BoundKeys)),
    };

    /// <summary>
    /// One step is drawn and repeated for 1 to 20 frames, which gives a steady turn rather than a
    /// jitter.
    /// </summary>
    private async Task LookAbout()
    {
        var step = new Vector2(random.Next(-90, 91), random.Next(-30, 31));
        for (var frames = random.Next(20); frames >= 0; frames--)
        {
            Inputs.Mouse.MoveBy(step);
            await game.Frames();
        }
    }

    /// <summary>
    /// Two directions may turn out to be the same key or opposite ones. The last arm uses the
    /// screen while the player walks with K held.
    /// </summary>
    private Task UseKeys() => random.Next(100) switch
    {
        < 22 => HoldFor(2.5f, random.Pick(Directions), random.Next(2) == 0 ? Key.LeftShift : random.Pick(Directions)),
        < 42 => HoldFor(2, Key.K),
        < 48 => HoldFor(2, Key.K, random.Pick(Directions)),
        < 62 => game.Press(random.Pick([Key.F, Key.R, Key.E])),
        < 70 => game.Press(random.Pick(BoundKeys)),
        < 75 => HoldFor(1.5f, random.Pick(BoundKeys)),
        < 81 => game.Press(random.Pick(Enum.GetValues<Key>())),
        < 85 => game.Press(random.Pick(BoundKeys), random.Pick(BoundKeys), Key.K),
        < 91 => game.Press(random.Pick(Enum.GetValues<GamepadButton>())),
        < 94 => game.Hold(game.Pad.LeftStick, Rng.InCircle(), Within(2)),
        < 97 => game.Hold(Inputs.Mouse.Right, true, Within(1)),
        _ => Task.WhenAll(UseScreen(), HoldFor(1, Key.K, random.Pick(Directions))),
    };

    private Task HoldFor(float longest, params Key[] keys) => game.Hold(keys, Within(longest));

    /// <summary>
    /// The deadline is fixed when this is called, not when the condition is first asked, so the
    /// result must be used at once and only for one hold.
    /// </summary>
    private Func<bool> Within(float longest)
    {
        var end = Time.UnscaledNow + random.NextSingle() * longest;
        return () => Time.UnscaledNow >= end;
    }

    /// <summary>Of a few controls the least tried is taken, so that the far corners of the menus are reached too.</summary>
    private Task OnAnyControl(Func<UiRect, Task> use)
    {
        if (Usable() is not { Count: > 0 } controls)
            return Task.CompletedTask;

        // GetItems may draw the same control more than once, so fewer than three will do. Presses
        // are counted by name, so controls that share a name share a count.
        var control = random.GetItems([.. controls], 3).MinBy(rect => notes.Presses.GetValueOrDefault(rect.Object.Name))!;
        // Leaving is let through only once in eight times. A refusal is not counted, so the button
        // stays among the least tried.
        if (control.Object.Name == "Menu_Leave" && random.Next(8) > 0)
            return Task.CompletedTask;

        notes.Presses[control.Object.Name] = notes.Presses.GetValueOrDefault(control.Object.Name) + 1;
        return use(control);
    }

    private Task Click(UiRect control) => game.ClickAt(Middle(control));

    private async Task Drag(Vector2 from)
    {
        await game.PointAt(from);
        Inputs.Mouse.Left.Write(true);
        var to = AnyPoint();
        // Seven points from start to end, the first being the start again, so the game sees a drag
        // under way before the button is released.
        for (var step = 0; step <= 6; step++)
            await game.PointAt(Vector2.Lerp(from, to, step / 6f));
        Inputs.Mouse.Left.Write(false);
    }

    private async Task Swipe(Vector2 from)
    {
        var finger = await game.FingerDown(from);
        // The finger goes only part of the way to a random point, so a swipe that starts on the
        // screen also ends there.
        await game.SlideFinger(finger, (AnyPoint() - from) * random.NextSingle(), frames: random.Next(2, 60));
        await game.FingerUp(finger);
    }

    private async Task Scroll()
    {
        await game.PointAt(AnyPoint());
        Inputs.Mouse.Scroll(new Vector2(0, random.Next(-8, 9)));
    }

    private Task Type()
    {
        // The text goes to whatever has the focus, which may be nothing. The key after it may
        // confirm, shorten or abandon it.
        Inputs.Keyboard.Type(random.Pick(Typing));
        return game.Press(random.Pick([Key.Enter, Key.Backspace, Key.Left, Key.Escape]));
    }

    private Vector2 AnyPoint() => new Vector2(random.NextSingle(), random.NextSingle()) * Display.Size;

    /// <summary>What covers a phone's controls need not be a window.</summary>
    private static bool IsStickCovered() =>
        Stage.Find<TouchJoystick>() is { } stick && ScreenSearch.Obstacle(stick.Require<UiRect>()) is not null;

    /// <summary>It holds the player until they choose what it points at.</summary>
    private static TutorialElement? LessonAtWheel() =>
        Stage.FindAll<TutorialWheelHolder>().Select(holder => holder.wheelTutorialElement).FirstOrDefault(element => element.IsStarted);

    private static IEnumerable<Key> Keys(Key first, Key last) => Enum.GetValues<Key>().Where(key => key >= first && key <= last);

    private static Vector2 Middle(UiRect control) => control.ToScreen(new Vector2(0.5f));

    /// <summary>
    /// A control counts if it handles its own input and nothing covers it. The visible ones are
    /// listed in full before any is examined.
    /// </summary>
    private static List<UiRect> Usable() =>
    [
        .. ScreenSearch.Visible().ToList()
            .Where(rect => ScreenSearch.HandlerOf(rect.Object) == rect.Object && ScreenSearch.Obstacle(rect) is null),
    ];
}
