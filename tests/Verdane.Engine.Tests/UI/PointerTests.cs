/*
 * Feeds made-up mouse, touch, key, gamepad and beam input to the UI and checks which widgets
 * answer, and in what order. Buttons made by MakeButton add their names to the shared clicks list,
 * and Listener keeps a list of its own for events that no button shows. xUnit builds a new
 * instance for each test case, so the lists start empty. Device input is written first and takes
 * effect in the next Step, while a UiPointer aimed by hand acts at once. Widgets that have just
 * appeared ignore presses, so most tests call Look, or Stroke which begins with it, before they
 * press.
 */
namespace Verdane.Engine.Tests.UI;

public class PointerTests : UiTest
{
    private readonly List<string> clicks = [];

    [Theory]
    [InlineData("plain", true)]
    [InlineData("faded out but blocking", true)]
    [InlineData("group not interactable", false)]
    [InlineData("group lets the pointer through", false)]
    [InlineData("covered", false)]
    [InlineData("masked away", false)]
    [InlineData("canvas disabled", false)]
    public void AButtonIsClickedOnlyWhenItCanBeReached(string state, bool isClicked)
    {
        var group = Make(new UiGroup
        {
            Alpha = state == "faded out but blocking" ? 0 : 1,
            Interactable = state != "group not interactable",
            BlocksPointer = state != "group lets the pointer through",
        });
        // The mask is there in every case but enabled in one. The group reaches 50 units to either
        // side of its middle and the button lies 200 to the right, so an enabled mask cuts the
        // button off completely.
        group.Object.Add(new UiMask { Enabled = state == "masked away" });
        var button = MakeButton("button", x: 200, parent: group);
        // Made after the group and on the same spot, so it lies over the button. In the other
        // cases it must let the pointer through, or no click would arrive.
        Make(new Image { CatchesPointer = state == "covered" }, x: 200);
        Screen.Enabled = state != "canvas disabled";

        Stroke(MiddleOf(button));
        Assert.Equal(isClicked ? 1 : 0, clicks.Count);
    }

    [Fact]
    public void WhatWasClickedCountsAndNotWhereTheMouseWentInTheSameSlowFrame()
    {
        var (left, right) = (MakeButton("left", x: -200), MakeButton("right", x: 200));
        Look();
        // Press, release and the move to the other button are all written before a step. The click
        // must go to where the mouse was at the press, while the hover follows its last place.
        Inputs.Mouse.MoveTo(MiddleOf(left));
        Inputs.Mouse.Left.Write(true);
        Inputs.Mouse.Left.Write(false);
        Inputs.Mouse.MoveTo(MiddleOf(right));
        Step(2);
        Assert.Equal(["left"], clicks);
        Assert.Equal((ControlState.Normal, ControlState.Hovered), (left.State, right.State));

        Inputs.Mouse.Left.Write(true);
        Step();
        // The same in reverse: the release over the right button, the move and the next press
        // share one frame. The release must still click "right", and the new press must belong to
        // "left".
        Inputs.Mouse.Left.Write(false);
        Inputs.Mouse.MoveTo(MiddleOf(left));
        Inputs.Mouse.Left.Write(true);
        Step();
        Inputs.Mouse.Left.Write(false);
        Step();
        Assert.Equal(["left", "right", "left"], clicks);
    }

    [Fact]
    public void EventsBubbleInOrderAndADragEndsForWhoeverItBeganOn()
    {
        var (source, target) = (Make(new Listener(), x: -200), Make(new Listener(), x: 200));
        // The image covers the source exactly and takes the hit, so whatever the source hears has
        // come up from its child.
        Make(new Image { CatchesPointer = true }, parent: source);
        Stroke(MiddleOf(source), MiddleOf(target));
        // The source hears "unhover" before "drag", because the pointer is already over the target
        // when the drag begins. The release and the end of the drag still go to the source, and
        // the target learns only of the hover.
        Assert.Equal(["hover", "press", "unhover", "drag", "release", "drag end"], source.Heard);
        Assert.Equal(["hover"], target.Heard);
    }

    [Fact]
    public void FingersActApartAndALostOneClicksNothing()
    {
        var (left, right) = (MakeButton("left", x: -200), MakeButton("right", x: 200));
        Look();
        Inputs.Touch.Land(1, MiddleOf(left));
        Inputs.Touch.Land(2, MiddleOf(right));
        Step();
        Assert.Equal((ControlState.Pressed, ControlState.Pressed), (left.State, right.State));

        // A lost finger ends its press without a click, and its button goes back to Normal. The
        // finger lifted in the same frame still clicks its own button.
        Inputs.Touch.Lose(1);
        Inputs.Touch.Lift(2);
        Step();
        Assert.Equal(["right"], clicks);
        Assert.Equal(ControlState.Normal, left.State);
    }

    [Fact]
    public void AMouseThatStandsInForAFingerHoversNothingOnceItIsUp()
    {
        Inputs.MouseIsTouch = true;
        var button = MakeButton("button");
        Stroke(MiddleOf(button));
        Step();
        Assert.Single(clicks);
        // The pointer still lies where the button is, so an ordinary mouse would leave it Hovered.
        Assert.Equal(ControlState.Normal, button.State);
    }

    [Fact]
    public void APressThatBeganBeforeTheButtonWasSeenIsNotMeantForIt()
    {
        var button = MakeButton("button");
        button.Interactable = false;
        Look();
        // The finger lands while the button is off and lifts once it is on. The state at the
        // landing decides, so this is no click.
        Inputs.Touch.Land(1, MiddleOf(button));
        Step();
        button.Interactable = true;
        Inputs.Touch.Lift(1);
        Step();

        button.Object.SetActive(false);
        Step();
        button.Object.SetActive(true);
        Step();
        // The button has been back for one step only. Holding the finger for a second does not
        // help, since the time before the press counts and not the time before the release.
        Inputs.Touch.Land(1, MiddleOf(button));
        Run(1);
        Inputs.Touch.Lift(1);
        Step();
        Assert.Empty(clicks);

        Stroke(MiddleOf(button));
        Assert.Single(clicks);

        // Whoever waits for a slow device has seen it for all of a long frame.
        button.Object.SetActive(false);
        Step();
        button.Object.SetActive(true);
        Step(2);
        // One frame at 2 frames per second lasts half a second, as long as Look runs, so the next
        // press counts.
        Step(fps: 2);
        Inputs.Touch.Land(1, MiddleOf(button));
        Step();
        Inputs.Touch.Lift(1);
        Step();
        Assert.Equal(2, clicks.Count);
    }

    [Fact]
    public void TheSecondOfTwoHastyTapsOnAWindowsButtonHitsNothingBehindIt()
    {
        var (behind, aside) = (MakeButton("behind"), MakeButton("aside", x: 200));
        // Made last and in the same place as "behind", so it takes the first tap there and then
        // uncovers "behind" by hiding itself.
        var close = MakeButton("close");
        close.Clicked.Add(() => close.Object.SetActive(false));
        Look();
        Tap(behind);
        // Lands on a button that was covered a moment ago and must hit nothing. The tap on "aside"
        // right after it counts, since that button was in plain sight all along.
        Tap(behind);
        Tap(aside);
        Assert.Equal(["close", "aside"], clicks);

        Look();
        Tap(behind);
        Tap(behind);
        Assert.Equal(["close", "aside", "behind", "behind"], clicks);

        // Whoever turns off one row after the other means the next one, unless that has moved up.
        clicks.Clear();
        // The rows are 40 high and their middles 45 apart, so they lie close together without
        // overlapping.
        var (row, next) = (MakeButton("row", y: -100), MakeButton("next", y: -145));
        row.Clicked.Add(() => row.Interactable = false);
        Look();
        Tap(row);
        Tap(next);
        // Turning a row on again in its old place needs no new wait: the tap right after it gives
        // the second "row" in the expected list.
        row.Interactable = true;
        Tap(row);
        (row.Rect.Offset, next.Rect.Offset) = (next.Rect.Offset, row.Rect.Offset);
        Step();
        // After the swap "next" lies where "row" was just tapped. A tap there may have been meant
        // for "row", so it does not count.
        Tap(next);
        Assert.Equal(["row", "next", "row"], clicks);

        // Leaves out Look on purpose, because these taps must follow each other faster than a new
        // widget becomes ready.
        void Tap(Button button)
        {
            Inputs.Touch.Land(1, MiddleOf(button));
            Step();
            Inputs.Touch.Lift(1);
            Step();
        }
    }

    [Fact]
    public void AFingerNeedNotHitASmallButtonExactly()
    {
        var button = MakeButton("button");
        // The middle of the right edge, in pixels. The points below lie 3 and 6 percent of the
        // display's height beyond it.
        var edge = button.Rect.ToScreen(new Vector2(1, 0.5f));
        var (near, far) = (Display.Height * 0.03f * Vector2.UnitX, Display.Height * 0.06f * Vector2.UnitX);
        // A mouse has to hit exactly, so even the nearer point misses.
        Stroke(edge + near);
        Assert.Empty(clicks);
        // Index counts from 0, hence the finger numbers 1 and 2. The far point must miss and the
        // near one hit, which leaves a single click.
        foreach (var (finger, point) in new[] { edge + far, edge + near }.Index())
        {
            Inputs.Touch.Land(finger + 1, point);
            Step();
            Inputs.Touch.Lift(finger + 1);
            Step();
        }

        Assert.Single(clicks);
    }

    [Fact]
    public void OfEqualCanvasesTheOneShownLastIsOnTop()
    {
        var first = Window("first");
        Window("second");
        // Both buttons lie in the middle of canvases with the same Order, so this one point
        // reaches whichever canvas is on top: "second", as it was shown later. Hiding "first" and
        // showing it again turns that round.
        Stroke(MiddleOf(first));
        first.Object.SetActive(false);
        first.Object.SetActive(true);
        Stroke(MiddleOf(first));
        Assert.Equal(["second", "first"], clicks);

        UiCanvas Window(string name)
        {
            var canvas = new SceneObject(name).Add(new UiCanvas { Order = 5 });
            MakeButton(name, parent: canvas);
            return canvas;
        }
    }

    [Fact]
    public void ABeamReachesWorldCanvasesAndCollidersInOrderOfDistance()
    {
        // At a scale of 0.01 the button, 100 units wide, spans 0.5 to either side of the middle.
        // The beam at 0.4 meets it at distance 2, and the beam at 0.6 passes it.
        var panel = new SceneObject("Panel").At(0, 0, 2).Scaled(0.01f).Add(new UiCanvas { IsInWorld = true });
        MakeButton("button", parent: panel);
        var crate = new SceneObject("Crate").At(0, 0, 5).Add(new Listener());
        // Its near face is at distance 3, behind the panel, and it reaches 2 to either side. Both
        // beams would meet it if nothing stood in front.
        crate.Object.Add(new BoxCollider { Size = new Vector3(4) });
        Pointers.ColliderLayers = LayerMask.All;
        Look();

        var hand = new UiPointer(0);
        foreach (var x in new[] { 0.4f, 0.6f })
        {
            hand.AimAlong(new Ray(new Vector3(x, 0, 0), Vector3.UnitZ), 10);
            hand.SetDown(true);
            hand.SetDown(false);
        }

        Assert.Equal(["button"], clicks);
        // One press only, from the beam at 0.6. The button kept the first beam to itself.
        Assert.Equal(["hover", "press", "release"], crate.Heard);
    }

    /// <summary>A slider shows that a drag is measured on the board, even once the beam has left it.</summary>
    [Fact]
    public void ABeamWorksWhatTheBoardShowsAsAMouseWould()
    {
        var slider = Make(new Slider(), x: 200);
        slider.Rect.Size = new Vector2(200, 20);
        Screen.PrefersBoard = true;
        var board = new SceneObject("Board").At(0, 0, 1).Add(new UiBoard { Height = 0.72f });
        Step(2);

        // World length of one design unit on the board, so that AimAt can take the same x values
        // as the layout.
        var scale = board.Height / UiCanvas.DesignSize.Y;
        var hand = new UiPointer(0);
        void AimAt(float x) => hand.AimAlong(new Ray(new Vector3(x * scale, 0, 0), Vector3.UnitZ), 10);
        AimAt(150);
        hand.SetDown(true);
        // The slider spans 100 to 300, so 250 stands for (250 - 100) / 200 = 0.75.
        AimAt(250);
        Assert.Equal(0.75f, slider.Value, 0.03f);
        // Far past the slider's end at 300. The value must stay as it was and not run on to 1.
        AimAt(2000);
        hand.SetDown(false);
        Assert.Equal(0.75f, slider.Value, 0.03f);
        // A ray from behind, through the middle of the slider, finds nothing: the board answers on
        // its front only.
        Assert.Null(Pointers.HitAlong(new Ray(new Vector3(200 * scale, 0, 2), -Vector3.UnitZ), 10).Object);
    }

    [Fact]
    public void KeysAndGamepadMoveTheFocusPastWhatCannotBeUsed()
    {
        MakeButton("first", y: 100);
        MakeButton("disabled", y: 50).Interactable = false;
        var slider = Make(new Slider());
        MakeButton("last", y: -50);
        var pad = Inputs.Connect(new GamepadDevice());
        Look();

        // The first Enter does nothing, as no focus is shown yet. Down shows it on "first", Enter
        // clicks that, Down skips the disabled button and lands on the slider, and Right moves the
        // slider by 0.05.
        foreach (var key in new[] { Key.Enter, Key.Down, Key.Enter, Key.Down, Key.Right })
            Hit(key);

        foreach (var button in new[] { GamepadButton.Down, GamepadButton.South })
        {
            // In a slow frame the whole tap passes.
            pad[button].Write(true);
            pad[button].Write(false);
            Step(2);
        }

        Assert.Equal(["first", "last"], clicks);
        Assert.Equal(0.05f, slider.Value);
    }

    [Fact]
    public void TheFocusStaysOnAButtonThatRestsAfterAPress()
    {
        var eat = MakeButton("eat", y: 50);
        eat.Clicked.Add(() => eat.Interactable = false);
        MakeButton("drop");
        Look();
        Hit(Key.Up);
        Hit(Key.Enter);
        // The button rests now, and this Enter must neither click it nor pass to "drop". Once it
        // is usable again the next Enter clicks it without any arrow key.
        Hit(Key.Enter);
        eat.Interactable = true;
        Hit(Key.Enter);
        // After resting for a second the button loses the focus to "drop".
        Run(1);
        Hit(Key.Enter);
        Assert.Equal(["eat", "eat", "drop"], clicks);
    }

    [Fact]
    public void APadLeavesATextThatIsBeingEdited()
    {
        var field = Make(new TextField(), y: 100);
        MakeButton("key");
        var pad = Inputs.Connect(new GamepadDevice());
        Look();
        field.BeginEditing();
        // On a keyboard the arrow belongs to the text, so editing goes on.
        Hit(Key.Down);
        Assert.True(field.IsEditing);
        // A pad's Down leaves the text instead. By the second one the focus must be on the key,
        // which South then clicks once.
        foreach (var button in new[] { GamepadButton.Down, GamepadButton.Down, GamepadButton.South })
        {
            pad[button].Write(true);
            pad[button].Write(false);
            Step(2);
        }

        Assert.Equal((false, 1), (field.IsEditing, clicks.Count));
    }

    [Fact]
    public void AStickLeavesAChatBesideTheGameOnlyForWhatCoversIt()
    {
        var hud = new SceneObject("Hud").Add(new UiCanvas { Order = -1, TakesFocus = false });
        var chat = Make(new TextField(), parent: hud);
        MakeButton("elsewhere", y: 100);
        var pad = Inputs.Connect(new GamepadDevice());
        Look();
        chat.BeginEditing();
        // Held up from here to the end of the test. It points at "elsewhere", yet the chat's
        // canvas does not take the focus, so editing goes on.
        pad.LeftStick.Write(Vector2.UnitY);
        Run(1);
        Assert.True(chat.IsEditing);

        // The image covers the whole screen, the chat included. Now the stick, still held, ends
        // the editing and the focus goes to "answer".
        MakeButton("answer", parent: Make(new Image { CatchesPointer = true }, width: 2000, height: 2000));
        Run(1);
        pad[GamepadButton.South].Write(true);
        Step(2);
        Assert.Equal((false, "answer"), (chat.IsEditing, Assert.Single(clicks)));
    }

    [Fact]
    public void TheFocusShowsOnlyOnKeysAndThenGoesIntoAPopUpAndBack()
    {
        Stroke(MiddleOf(MakeButton("clicked")));
        // A click with the mouse shows no focus, so Enter has nothing to press and "clicked" is
        // not counted again.
        Hit(Key.Enter);
        Assert.False(Focus.IsShown);

        Hit(Key.Down);
        var popUp = Make(new Image { CatchesPointer = true }, width: 2000, height: 2000);
        MakeButton("close", x: 500, y: 200, parent: popUp);
        MakeButton("answer", y: -200, parent: popUp);
        Look();
        // The focus was at the middle of the screen. "answer" is 200 units from there and "close"
        // about 539, so it goes to "answer" although "close" was made first.
        Hit(Key.Enter);
        popUp.Object.SetActive(false);
        Step();
        // With the pop-up gone the focus is back on the button it came from, after a single step.
        Hit(Key.Enter);
        Assert.Equal(["clicked", "answer", "clicked"], clicks);
    }

    [Fact]
    public void WithoutAPointerEveryScreenHasAFocusAndTextsScroll()
    {
        Focus.IsAlwaysShown = true;
        var view = Make(new ScrollView(), height: 100);
        view.Content = Make(new UiRect(), height: 400, parent: view);
        MakeButton("first", y: 200);
        MakeButton("current", y: 100).IsMarked = true;
        Look();
        // No arrow key is needed first, and the focus starts on the marked button although "first"
        // is higher up. Of the 300 units the view can scroll, only a part has passed after these
        // two steps.
        Hit(Key.Enter, Key.PageDown);
        Assert.Equal(["current"], clicks);
        Assert.InRange(view.Scroll, 1, 50);
    }

    [Fact]
    public void TheFocusGetsIntoAControlInsideAnotherAndOutAgain()
    {
        var card = MakeButton("card");
        (card.Rect.Size, card.IsMarked) = (new Vector2(200, 300), true);
        MakeButton("delete", x: 50, y: 120, parent: card);
        MakeButton("next", x: 300);
        Look();
        // The first Up only shows the focus on the marked card, and the second goes into it to
        // "delete". Down comes back out to the card, and Right goes on to "next". Enter after each
        // of them must click that one alone.
        foreach (var key in new[] { Key.Up, Key.Up, Key.Enter, Key.Down, Key.Enter, Key.Right, Key.Enter })
            Hit(key);

        Assert.Equal(["delete", "card", "next"], clicks);
    }

    [Fact]
    public void WhatAListHidesDoesNotTakeTheFocusFromWhatIsBelowTheList()
    {
        var view = Make(new ScrollView(), y: 150, height: 100);
        view.Object.Add(new UiMask());
        view.Content = Make(new UiRect(), height: 400, parent: view);
        // While the view shows the top of its content, at 200, the middle of the content is at 0
        // and this button at -40. That is between "above" and "below", but outside the mask, which
        // ends at 100.
        MakeButton("hidden", y: -40, parent: view.Content);
        MakeButton("above", y: 50).IsMarked = true;
        MakeButton("below", y: -120);
        Look();
        foreach (var key in new[] { Key.Up, Key.Down, Key.Enter })
            Hit(key);

        Assert.Equal(["below"], clicks);
    }

    [Fact]
    public void TheFocusGoesThroughAListBeforeItLeavesIt()
    {
        var view = Make(new ScrollView(), y: 150, height: 100);
        view.Object.Add(new UiMask());
        view.Content = Make(new UiRect(), height: 400, parent: view);
        MakeButton("shown", y: 150, parent: view.Content).IsMarked = true;
        // Lies at 0 while the list shows its top, so "below" at 50 is nearer to the focus. The
        // list must still scroll on to its own button first.
        MakeButton("hidden", parent: view.Content);
        MakeButton("below", y: 50);
        Look();
        foreach (var key in new[] { Key.Up, Key.Down, Key.Enter })
            Hit(key);

        Assert.Equal(["hidden"], clicks);
    }

    [Fact]
    public void TheFocusStaysInItsPanelOrGoesToTheOneBesideBeforeItGoesAskew()
    {
        var (left, right) = (Make(new UiRect(), x: -200, width: 390, height: 400), Make(new UiRect(), x: 200, width: 390, height: 400));
        var item = MakeButton("item", x: -100, y: 100, parent: left);
        item.IsMarked = true;
        MakeButton("delete", x: 30, parent: item).Rect.Size = new Vector2(20);
        MakeButton("tab", x: 140, y: 150, parent: left);
        MakeButton("all", x: 130, parent: Make(new UiRect(), y: 170, width: 390, parent: right));
        MakeButton("buy", x: -70, y: -150, parent: right);
        Look();
        // Right shows the focus on the item, then enters it to "delete". The next Right passes
        // "tab", which lies askew in the same panel, and goes to "all" in the panel beside. From
        // "buy", Up returns to "all" at a distance of about 377, although "tab" in the other panel
        // is only 355 away.
        foreach (var key in new[] { Key.Right, Key.Right, Key.Enter, Key.Right, Key.Enter, Key.Down, Key.Enter, Key.Up, Key.Enter })
            Hit(key);

        Assert.Equal(["delete", "all", "buy", "all"], clicks);
    }

    [Fact]
    public void WhatIsSoldOutLeavesTheFocusInTheShop()
    {
        var sheet = Make(new UiRect(), width: 800, height: 400);
        var (goods, details) = (Make(new UiRect(), x: -200, width: 390, parent: sheet), Make(new UiRect(), x: 200, width: 390, parent: sheet));
        MakeButton("other", x: -150, parent: goods);
        var sell = MakeButton("sell", x: 150, parent: details);
        sell.Clicked.Add(() => sell.Object.SetActive(false));
        sell.IsMarked = true;
        // Outside the sheet but only about 253 units from "sell", while "other" is 700 away. When
        // "sell" vanishes the focus must prefer the farther button, as that one is in the same
        // sheet.
        MakeButton("close", x: 390, y: 250);
        Look();
        Hit(Key.Up);
        Hit(Key.Enter);
        Step(2);
        Hit(Key.Enter);
        Assert.Equal(["sell", "other"], clicks);
    }

    [Fact]
    public void WhatWorksTheFocusReachesNoActionUntilTheScreenIsGone()
    {
        var pad = Inputs.Connect(new GamepadDevice());
        var walk = new BoundAction("Walk", ActionKind.Value).Bind("<Gamepad>/leftStick");
        var use = new BoundAction("Use", ActionKind.Button).Bind("<Gamepad>/buttonSouth");
        walk.Enable();
        use.Enable();
        pad.LeftStick.Write(Vector2.UnitY);
        Step();
        Assert.Equal(Vector2.UnitY, walk.Value.Vector2);

        var button = MakeButton("button");
        button.Clicked.Add(() => button.Object.SetActive(false));
        Look();
        // The stick is still up, but it works the focus while a button is on screen, so the action
        // reads zero.
        Assert.Equal(Vector2.Zero, walk.Value.Vector2);

        // A thumb on a stick that is drawn on the screen steers nothing there.
        var drawn = VirtualControls.At("<Gamepad>/leftStick");
        drawn.Write(Vector2.UnitX);
        Step();
        Assert.Equal(Vector2.UnitX, walk.Value.Vector2);
        drawn.Write(default);

        pad[GamepadButton.South].Write(true);
        Step(2);
        // South is still down, yet the press that closed the screen must not start "Use". The
        // stick was never let go, so "Walk" has its value back.
        Assert.Equal((1, false, Vector2.UnitY), (clicks.Count, use.IsHeld, walk.Value.Vector2));
    }

    private Button MakeButton(string name, float x = 0, float y = 0, Component? parent = null)
    {
        var button = Make(new Button(), x, y, parent: parent);
        button.Clicked.Add(() => clicks.Add(name));
        return button;
    }

    private sealed class Listener : Component, IHoverTarget, IPressTarget, IDragTarget
    {
        public List<string> Heard { get; } = [];

        public void OnHoverStart(UiPointer pointer) => Heard.Add("hover");

        public void OnHoverEnd(UiPointer pointer) => Heard.Add("unhover");

        public void OnPress(UiPointer pointer) => Heard.Add("press");

        public void OnRelease(UiPointer pointer) => Heard.Add("release");

        public void OnDragStart(UiPointer pointer) => Heard.Add("drag");

        public void OnDragMove(UiPointer pointer)
        {
        }

        public void OnDragEnd(UiPointer pointer) => Heard.Add("drag end");
    }
}
