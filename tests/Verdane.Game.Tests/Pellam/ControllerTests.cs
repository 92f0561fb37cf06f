/*
 * Checks how controller input is recognised, read and reported. Manager starts a session with a
 * test headset and adds an input manager; a test then writes to the XrSession devices, steps a
 * frame and reads the controllers. The step matters, since a written value shows in a button state
 * only after the next frame. The last test covers the ring buffer on its own, without a session.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.Tests.Pellam;

public class ControllerTests : EngineTest
{
    /// <summary>
    /// The controller's name outweighs its maker: "oculus" with "Knuckles EV3" gives Knuckles.
    /// "Spatial Controller" alone gives WMR, but the headset name "Reverb G2" turns it into
    /// ReverbG2. With all names empty the answer is None.
    /// </summary>
    [Theory]
    [InlineData("Oculus", "Touch", "", PLMControllerType.Oculus)]
    [InlineData("oculus", "Knuckles EV3", "", PLMControllerType.Knuckles)]
    [InlineData("", "Vive Cosmos", "", PLMControllerType.Cosmos)]
    [InlineData("HTC", "", "", PLMControllerType.Vive)]
    [InlineData("", "Spatial Controller", "", PLMControllerType.WMR)]
    [InlineData("", "Spatial Controller", "Reverb G2", PLMControllerType.ReverbG2)]
    [InlineData("", "HP Reverb G2 Controller", "", PLMControllerType.ReverbG2)]
    [InlineData("", "", "", PLMControllerType.None)]
    public void AControllersFamilyFollowsFromItsName(string maker, string name, string headset, PLMControllerType expected)
    {
        XrSession.Head.Name = headset;
        Assert.Equal(expected, Manager("Some Loader", "").GetController(maker, name));
    }

    /// <summary>The values of a trigger, frame by frame, and whether it counts as pressed at each: P or a dot.</summary>
    [Theory]
    [InlineData(null, false, "0 0.5 0.49", ".P.")]
    [InlineData(0.3f, false, "0.4 0.5 0.3 0.29 0.4", ".PP..")]
    [InlineData(0.9f, false, "0 0.6 0.95 0.85 0.85 0.95", ".PP..P")]
    [InlineData(0.9f, true, "0 0.6 0.95 0.85 0.95 0.4 0.95", ".PP...P")]
    public void ATriggerIsPressedByItsThresholds(float? release, bool requireReset, string values, string expected)
    {
        // A null release turns the separate release threshold off, so 0.49 already lets go. With
        // 0.3 the press survives 0.3 and ends at 0.29, and 0.4 does not press again. With 0.9 a
        // press begins at 0.6 and ends at 0.85; 0.95 then presses again, unless a reset is
        // required, in which case the trigger must first drop below 0.5, as 0.4 does.
        var map = new PLMInputSettings
        {
            TriggerThreshold = 0.5f, TriggerUseReleaseThreshold = release is not null, TriggerReleaseThreshold = release ?? 0,
            TriggerRequireReset = requireReset,
        };
        var controller = Manager("Some Loader", "", map).RightController;
        var pressed = values.Split(' ').Select(value =>
        {
            XrSession.RightHand.Trigger.Write(float.Parse(value, System.Globalization.CultureInfo.InvariantCulture));
            Step();
            return controller.TriggerButtonState.Active ? 'P' : '.';
        });
        // The query is lazy, so the frames are played here; enumerating it a second time would
        // play them again.
        Assert.Equal(expected, string.Concat(pressed));
    }

    [Theory]
    [InlineData("Open XR Loader", typeof(PLMInputSystemController))]
    [InlineData("Oculus Loader", typeof(PLMXRInputController))]
    [InlineData("Open VR Loader", typeof(PLMXRInputController))]
    public void EveryLoaderGivesBothHandsAControllerThatReadsThem(string loader, Type expected)
    {
        var manager = Manager(loader, "oculus", new PLMInputSettings { JoystickAxis = InputAxes.Primary2DAxis });
        // Lets one idle frame pass, so that the values written next count as a change and set
        // JustActivated.
        Step();
        XrSession.LeftHand.Grip.Write(0.8f);
        XrSession.LeftHand.Stick.Write(new Vector2(0.1f, 0.9f));
        XrSession.RightHand.Primary.Write(true);
        XrSession.RightHand.Find("primaryTouch")!.Write(true);
        Step();

        Assert.Equal(expected, manager.LeftController.GetType());
        Assert.Equal(new PLMButtonState { Active = true, JustActivated = true, Value = 0.8f }, manager.LeftController.GripButtonState);
        // The sideways 0.1 is dropped while 0.9 passes unscaled, so small values are cut off per
        // axis.
        Assert.Equal(new Vector2(0, 0.9f), manager.LeftController.JoystickAxis);
        Assert.True(PLMController.GetButtonState(PLMHandSide.Right, PLMButtons.Primary).JustActivated);
        // The touch on primary curls the first finger entry fully; the left grip of 0.8 fills the
        // last three.
        Assert.Equal([1, 0, 0, 0, 0], PLMController.RightFingerCurls);
        Assert.Equal([0, 0, 0.8f, 0.8f, 0.8f], PLMController.LeftFingerCurls);

        Step();
        // One frame later the button is still active but no longer just activated.
        Assert.Equal(new PLMButtonState { Active = true }, manager.RightController.PrimaryButtonState);
        manager.RightController.Vibrate(2);
        // The strength of 2 arrives as 1, the upper limit.
        Assert.Equal((XrSession.RightHand, 1), ((TestHeadset)XrSession.Runtime!).LastVibration);
    }

    [Fact]
    public void ARestingThumbIsPressedOnceNotEveryFrame()
    {
        var controller = Manager("Some Loader", "").RightController;
        XrSession.RightHand.Find("secondaryTouch")!.Write(true);
        // The first frame sets JustActivated and the second must clear it, though the touch goes
        // on.
        Step(2);
        Assert.Equal(new PLMButtonState { Active = true }, controller.ThumbTouchState);
    }

    [Fact]
    public void AnAverageSpeedIsTakenOverNoMoreThanWasRecorded()
    {
        var controller = Manager("Some Loader", "").RightController;
        XrSession.RightHand.Track(default, Quaternion.Identity, new Vector3(0, 0, 3));
        Step(300);
        // Sixty seconds ask for more than was recorded; the missing part must not pull the mean
        // below 3. An empty span gives 0.
        Assert.Equal(3, controller.GetAverageVelocity(60), 0.001f);
        Assert.Equal(6, controller.GetAverageVelocity(Time.PhysicsStep / 2), 0.001f);
        Assert.Equal(0, controller.GetAverageVelocity(0));
    }

    [Fact]
    public void AHeadsetIsFirstActivatedOnce()
    {
        var manager = Manager("Some Loader", "");
        var heard = new List<string>();
        manager.HMDFirstActivation.Add(() => heard.Add("first"));
        manager.HMDActivated.Add(() => heard.Add("on"));
        manager.HMDDeactivated.Add(() => heard.Add("off"));
        Step();
        Inputs.Disconnect(XrSession.Head);
        Step();
        Inputs.Connect(XrSession.Head);
        Step();
        // The first activation comes before the ordinary one and is not repeated when the headset
        // reconnects.
        Assert.Equal(["first", "on", "off", "on"], heard);
    }

    [Fact]
    public void ARingKeepsTheNewestFirst()
    {
        var ring = new CircularBuffer<int>(3);
        for (var item = 1; item <= 4; item++)
            ring.Enqueue(item);

        // Capacity is 3, so the fourth item pushes out 1. Index 0 is the newest and 3 is past the
        // end; more starting items than capacity are refused.
        Assert.Equal([4, 3, 2], ring);
        Assert.Throws<IndexOutOfRangeException>(() => ring[3]);
        Assert.Throws<ArgumentException>(() => new CircularBuffer<int>(1, [1, 2]));
    }

    /// <summary>
    /// The headset must be set before the session starts, and the session is running before the
    /// manager is added. A null map means default settings.
    /// </summary>
    private static PLMInputManager Manager(string loader, string maker, PLMInputSettings? map = null)
    {
        XrSession.Available = new TestHeadset(loader, maker);
        XrSession.Start();
        return new SceneObject("Input").Add(new PLMInputManager { OculusInputMap = map ?? new PLMInputSettings() });
    }
}
