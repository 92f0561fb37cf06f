/*
 * Feeds simulated fingers and a simulated mouse into the input state, steps one frame at a time
 * and compares the stage of each finger with what that frame should show.
 */
namespace Verdane.Engine.Tests.Input;

public class TouchTests : EngineTest
{
    [Fact]
    public void ATapWithinOneFrameIsSeenLandingAndThenLifting()
    {
        Inputs.Touch.Land(1, new Vector2(10, 10));
        Inputs.Touch.Land(2, new Vector2(50, 50));
        Inputs.Touch.Lift(2);
        // Finger 2 has already lifted, yet this frame still shows it landing; the lift is held
        // back for the next frame.
        Assert.Equal([FingerStage.Landed, FingerStage.Landed], NextFrame());
        Assert.Equal([FingerStage.Resting, FingerStage.Lifted], NextFrame());
        Assert.Equal(1, Inputs.Touch.DownCount);

        Inputs.ReleaseAll();
        // Finger 2 dropped out after its Lifted frame, so only finger 1 is left to be lost.
        Assert.Equal([FingerStage.Lost], NextFrame());
        Assert.Empty(NextFrame());
    }

    [Fact]
    public void TheMouseCanStandInForAFinger()
    {
        Inputs.MouseIsTouch = true;
        Inputs.Mouse.MoveTo(new Vector2(10, 10));
        Inputs.Mouse.Left.Write(true);
        Assert.Equal([FingerStage.Landed], NextFrame());
        Inputs.Mouse.MoveTo(new Vector2(15, 30));
        Assert.Equal([FingerStage.Moved], NextFrame());
        Assert.Equal(new Vector2(5, 20), Inputs.Touch.Fingers[0].Delta);
        Inputs.Mouse.Left.Write(false);
        Assert.Equal([FingerStage.Lifted], NextFrame());
    }

    private FingerStage[] NextFrame()
    {
        Step();
        return Array.ConvertAll(Inputs.Touch.Fingers.ToArray(), finger => finger.Stage);
    }
}
