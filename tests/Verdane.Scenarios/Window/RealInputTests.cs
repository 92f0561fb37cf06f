/*
 * Sends input through xdotool and setxkbmap to the display server and checks what the engine
 * reports of it. The tests that use the pointer or type begin with FocusWindow, which gives the
 * window the keys and puts the pointer at a known place. The input comes from another process and
 * arrives at no fixed frame, so Until runs frames until its effect shows. Where a state has to
 * settle before the next input, Look runs a set number of frames instead.
 */
using System.Diagnostics;
using SDL;
using static Verdane.Scenarios.RealInput;

namespace Verdane.Scenarios;

/// <summary>Keys and clicks that really come through the display server.</summary>
public class RealInputTests : WindowTest
{
    [Fact]
    public void KeysClicksAndTextReachTheGame()
    {
        var jumps = 0;
        var jump = new BoundAction("Jump", ActionKind.Button).Bind("<Keyboard>/j");
        jump.Performed += _ => jumps++;
        jump.Enable();
        FocusWindow();
        Look(3);
        Send("mousemove_relative 5 0 mousedown 3 keydown j");
        Until(() => Inputs.Mouse.Right.IsDown && jump.IsHeld);
        Send("keyup j mouseup 3 click 4");
        Until(() => Inputs.Mouse.Wheel.Y > 0);
        Assert.False(Inputs.Mouse.Right.IsDown || jump.IsHeld);

        var typed = "";
        Inputs.Text.Begin(this);
        Look();
        Send("type jam,Jar!");
        // The condition has a side effect: it adds the strokes of the frame just run. That works
        // because Until calls it once after each frame.
        Until(() => (typed += string.Concat(Inputs.Keyboard.Strokes.ToArray().Select(stroke => stroke.Text))).EndsWith('!'));
        Assert.Equal("jam,Jar!", typed);
        // The one jump is the key press from before the text began. The letters j and J in the
        // typed words must not set off the action.
        Assert.Equal(1, jumps);
    }

    [Fact]
    public void TheKeysAreCalledWhatTheLayoutOfTheMomentPrintsOnThem()
    {
        try
        {
            UseLayout("fr");
            Until(() => Inputs.Keyboard.LegendOf(Key.Q) == "A");
            // Keys are named by their place on a US keyboard, so on the French layout M prints a
            // comma and Z prints W. The digit is called 1 although it takes Shift there.
            Assert.Equal((",", "W", "1"), (Inputs.Keyboard.LegendOf(Key.M), Inputs.Keyboard.LegendOf(Key.Z), Inputs.Keyboard.LegendOf(Key.Digit1)));

            // Keyboards of another script have Latin letters too.
            UseLayout("ru");
            Until(() => Inputs.Keyboard.LegendOf(Key.Q) == "Q");
        }
        finally
        {
            // The layout belongs to the display server and would outlast this test.
            UseLayout("us");
        }

        static void UseLayout(string name)
        {
            using var tool = Process.Start("setxkbmap", name);
            tool.WaitForExit();
            Assert.Equal(0, tool.ExitCode);
        }
    }

    [Fact]
    public void AMouseThatIsCapturedOutsideTheWindowStillTurnsTheView()
    {
        FocusWindow();

        // The screen is wider than the window.
        Send("mousemove 1270 710");
        Look(3);
        Inputs.Mouse.IsCaptured = true;
        Look(3);
        Send("mousemove_relative 30 0");
        Until(() => Inputs.Mouse.Delta.X > 0);
    }

    [Fact]
    public void AHiddenCursorIsBackWithTheFirstMovement()
    {
        FocusWindow();
        Inputs.Mouse.IsHidden = true;
        Look();
        Assert.False(SDL3.SDL_CursorVisible());
        Inputs.Mouse.Put(Display.Size / 2);
        Look(3);
        // Moving the pointer from within the game must not bring the cursor back; a movement of
        // the real mouse does.
        Assert.False(SDL3.SDL_CursorVisible());
        Send("mousemove_relative 5 0");
        Until(() => SDL3.SDL_CursorVisible());
        // The movement counts from where Put left the pointer: at a width of 960 that is 480 + 5 =
        // 485.
        Assert.Equal(Display.Width / 2 + 5, Inputs.Mouse.Latest.X);
    }

    /// <summary>Has the window get the keys, and the mouse lie over it.</summary>
    private void FocusWindow()
    {
        Look();
        var window = Send("search --sync --onlyvisible --name ^Verdane.test$").Split('\n')[0];
        Send($"windowfocus --sync {window} mousemove --window {window} 100 40");
        // 40 from the top of a window 540 high is 500 from the bottom, where the game starts
        // counting.
        Until(() => Inputs.Mouse.Position == new Vector2(100, Display.Height - 40));
    }

    private void Until(Func<bool> condition)
    {
        // Real time is measured here, since the host runs on a virtual clock that moves only with
        // the frames.
        var watch = Stopwatch.StartNew();
        do
        {
            Assert.True(watch.Elapsed < TimeSpan.FromSeconds(20), "The input did not arrive.");
            Look();
        }
        while (!condition());
    }
}
