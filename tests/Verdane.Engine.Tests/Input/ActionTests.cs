/*
 * Feeds simulated keyboards, mice, gamepads and XR controllers into input actions and checks which
 * stages they report. Listen makes an action write its stages into the shared list, and NextFrame
 * steps once, then returns and empties that list. A test therefore changes a device first and
 * compares the returned text after, one frame at a time. The constructor enables the parsed asset,
 * while actions made by Button have to be enabled by the test.
 */
namespace Verdane.Engine.Tests.Input;

public class ActionTests : EngineTest
{
    /// <summary>
    /// Several entries are here for a test: mixed case in the keyboard path of Fire, an alt that
    /// either alt key satisfies, and groups on the XR binding alone, which the mask test relies on.
    /// </summary>
    private const string Controls = """
        {
          "name": "Controls",
          "controlSchemes": [{ "name": "VR", "bindingGroup": "VR" }],
          "maps": [{
            "name": "Player",
            "actions": [
              { "name": "Move", "type": "Value" },
              { "name": "Turn", "type": "Value", "processors": "ScaleVector2(x=2,y=0.5)" },
              { "name": "Fire", "type": "Button" }
            ],
            "bindings": [
              { "action": "Move", "path": "2DVector", "isComposite": true, "processors": "NormalizeVector2" },
              { "action": "Move", "name": "up", "path": "<Keyboard>/w", "isPartOfComposite": true },
              { "action": "Move", "name": "right", "path": "<Keyboard>/d", "isPartOfComposite": true },
              { "action": "Move", "path": "<Gamepad>/leftStick" },
              { "action": "Turn", "path": "OneModifier", "isComposite": true },
              { "action": "Turn", "name": "modifier", "path": "<Keyboard>/alt", "isPartOfComposite": true },
              { "action": "Turn", "name": "binding", "path": "<Pointer>/delta", "isPartOfComposite": true },
              { "action": "Fire", "path": "<keyboard>/K" },
              { "action": "Fire", "path": "<Gamepad>/rightTrigger" },
              { "action": "Fire", "path": "<XRController>{RightHand}/{triggerButton}", "groups": "Hands;VR" }
            ]
          }]
        }
        """;

    private readonly List<string> heard = [];
    private readonly ActionAsset asset = ActionAsset.Parse(Controls);

    public ActionTests() => asset.Enable();

    [Theory]
    [InlineData("", "started performed", "cancelled")]
    [InlineData("Press(behavior=1)", "started", "performed cancelled")]
    [InlineData("Press(behavior=2)", "started performed", "performed cancelled")]
    public void EveryPressStartsOnPressAndCancelsOnRelease(string interaction, string onPress, string onRelease)
    {
        Listen(Button("<Keyboard>/r", interaction)).Enable();
        Inputs.Keyboard.Press(Key.R);
        Assert.Equal(onPress, NextFrame());
        Inputs.Keyboard.Release(Key.R);
        Assert.Equal(onRelease, NextFrame());

        // Both changes fall within one frame, yet neither may be lost: the stages of press and
        // release arrive together.
        Inputs.Keyboard.Press(Key.R);
        Inputs.Keyboard.Release(Key.R);
        Assert.Equal($"{onPress} {onRelease}", NextFrame());
    }

    [Fact]
    public void TheStrongestBindingLeadsAndHandsOverWithoutCancelling()
    {
        var move = Listen(asset["Player"]["Move"]);
        // Writes to the control by path with no gamepad connected, which is why Inputs.Gamepad
        // stays null.
        VirtualControls.At("<Gamepad>/leftStick").Write(new Vector2(-0.4f, 0));
        Assert.Equal("started performed", NextFrame());
        Assert.Null(Inputs.Gamepad);

        Inputs.Keyboard.Press(Key.W);
        Inputs.Keyboard.Press(Key.D);
        NextFrame();
        // Up and right make (1, 1), normalised to 0.7071 each. That length of 1 beats the stick's
        // 0.4.
        AssertNear(new Vector3(0.7071f, 0.7071f, 0), move.Value.Vector3);

        // The stick is still held, so the action falls back to it and goes on without a cancel.
        Inputs.Keyboard.ReleaseAll();
        Assert.DoesNotContain("cancelled", NextFrame());
        Assert.Equal(new Vector2(-0.4f, 0), move.Value.Vector2);
    }

    [Fact]
    public void ATapBetweenTwoFramesCanBeReadInTheNext()
    {
        var move = asset["Player"]["Move"];
        Inputs.Keyboard.Press(Key.D);
        Inputs.Keyboard.Release(Key.D);
        Step();
        // The key is already up when the frame is read, so Value is zero, while ValueOrTap still
        // reports the tap for this one frame.
        Assert.Equal((Vector2.UnitX, Vector2.Zero), (move.ValueOrTap.Vector2, move.Value.Vector2));
        Step();
        Assert.Equal(Vector2.Zero, move.ValueOrTap.Vector2);
    }

    [Fact]
    public void AModifierGatesMotionWhichLastsOneFrame()
    {
        var turn = Listen(asset["Player"]["Turn"]);
        // Without the modifier, motion raises no stage at all.
        Inputs.Mouse.MoveBy(new Vector2(3, 4));
        Assert.Equal("", NextFrame());

        Inputs.Keyboard.Press(Key.RightAlt);
        // Lets the modifier take effect in a frame of its own before the motion that is measured.
        NextFrame();
        Inputs.Mouse.MoveBy(new Vector2(1, 2));
        Inputs.Mouse.MoveBy(new Vector2(2, 2));
        NextFrame();
        // Moves within a frame add up to (3, 4), which the processor scales by 2 and 0.5 to (6,
        // 2).
        Assert.Equal(new Vector2(6, 2), turn.Value.Vector2);
        // A delta lasts one frame, so with no new motion the action ends although alt is still
        // down.
        Assert.Equal("cancelled", NextFrame());
    }

    [Fact]
    public void UnpluggingCancelsWithoutPerformingTheRelease()
    {
        // Behavior 1 performs on release, so a disconnect treated as a release would show up as
        // performed.
        Listen(Button("<Gamepad>/buttonWest", "Press(behavior=1)")).Enable();
        var pad = Inputs.Connect(new GamepadDevice());
        pad[GamepadButton.West].Write(true);
        Assert.Equal("started", NextFrame());
        Inputs.Disconnect(pad);
        Assert.Equal("cancelled", NextFrame());
    }

    [Fact]
    public void TypingKeepsKeysFromTheActions()
    {
        Listen(asset["Player"]["Fire"]);
        Inputs.Keyboard.Press(Key.K);
        NextFrame();
        // Beginning text input takes the keyboard away from the actions, so the held key counts as
        // let go.
        Inputs.Text.Begin(this);
        Assert.Equal("cancelled", NextFrame());

        Inputs.Keyboard.Release(Key.K);
        Inputs.Keyboard.Press(Key.K);
        Assert.Equal("", NextFrame());
        Inputs.Text.End(this);
        // K is still down from typing, but ending text input must not turn that into a press.
        Assert.Equal("", NextFrame());
    }

    [Fact]
    public void UsagesAndMasksChooseTheBindingsThatAct()
    {
        Listen(asset["Player"]["Fire"]);
        // Fire asks for the right hand, so the left trigger does nothing.
        Inputs.Connect(XrSession.LeftHand).Trigger.Write(1);
        Assert.Equal("", NextFrame());
        Inputs.Connect(XrSession.RightHand).Trigger.Write(0.8f);
        Assert.Equal("started performed", NextFrame());

        // The XR binding belongs to Hands and VR, so this mask shuts it out and cancels the held
        // action. The keyboard binding has no group and still acts.
        asset.MaskTo(["Mobile"]);
        Assert.Equal("cancelled", NextFrame());
        Inputs.Keyboard.Press(Key.K);
        Assert.Equal("started performed", NextFrame());
    }

    [Fact]
    public void OnlyValueActionsSeeWhatWasHeldBeforeTheyWereEnabled()
    {
        // Keys go down while the asset is off. Move picks up the held state on enabling, whereas
        // Fire, a button, needs a new press.
        asset.Disable();
        Inputs.Keyboard.Press(Key.W);
        Inputs.Keyboard.Press(Key.K);
        Step();
        asset.Enable();
        Step();
        Assert.True(asset["Player"]["Move"].IsHeld);
        Assert.False(asset["Player"]["Fire"].IsHeld);
    }

    [Theory]
    [InlineData("Keyboard/w", "")]
    [InlineData("<Keybored>/w", "")]
    [InlineData("<Gamepad>/buttonUp", "")]
    [InlineData("<XRController>{ThirdHand}/grip", "")]
    [InlineData("<Keyboard>/w", "Tickle")]
    [InlineData("<Keyboard>/w", "Press(behavior=soon)")]
    public void ABadBindingIsReportedWithItsAction(string path, string interaction)
    {
        Assert.Empty(Button(path, interaction).Bindings);
        AssertError("'Reload'");
    }

    private static BoundAction Button(string path, string interaction) =>
        new BoundAction("Reload", ActionKind.Button).Bind(new BindingDescription(path) { Interactions = interaction });

    /// <summary>
    /// Returns the same action so calls can be chained. Listening twice to one action would record
    /// each stage twice.
    /// </summary>
    private BoundAction Listen(BoundAction action)
    {
        action.Started += _ => heard.Add("started");
        action.Performed += _ => heard.Add("performed");
        action.Cancelled += _ => heard.Add("cancelled");
        return action;
    }

    private string NextFrame()
    {
        // Stages are raised during the step, so the list is read after it and cleared for the next
        // frame.
        Step();
        var stages = string.Join(' ', heard);
        heard.Clear();
        return stages;
    }
}
