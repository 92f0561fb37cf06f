namespace Verdane.Game.Tests.Application;

public class StartAndLoadingTests : EngineTest
{
    [Theory]
    [InlineData("1.2.10", "1.2.9", false)]
    [InlineData("1.3.0b", "1.3.0", false)]
    [InlineData("1.2", "1.2.0", true)]
    [InlineData("1.0.0", "", false)]
    public void VersionsCompareByNumber(string version, string minimum, bool isOlder) =>
        Assert.Equal(isOlder, UpdateAppWindowController.IsOlder(version, minimum));

    [Fact]
    public void ALoadingBarGoesOnInTheNextSceneUnlessItWasFull()
    {
        GlobalSettings.applicationSettings = FrontEnd.Of(BuildKind.Pc).Settings;
        var first = ScreenOfAScene();
        Run(1);
        var reached = first.loadingBar.Value;
        Assert.InRange(reached, 0.4f, 0.6f);
        first.Object.DestroyNow();

        var second = ScreenOfAScene();
        Assert.Equal(reached, second.loadingBar.Value, 0.05f);
        Run(2);
        Assert.Equal(1, second.loadingBar.Value);
        Assert.Equal(0, ScreenOfAScene().loadingBar.Value, 0.05f);

        static LoadingScreenController ScreenOfAScene()
        {
            var screen = LoadingScreens.Add(new SceneObject("Loading"), backdrop: null);
            screen.ShowLoadingScreen(totalTimeToLoad: 2, "Loading");
            return screen;
        }
    }

    [Fact]
    public void StartUpRetriesWhatItMayAndStopsAtAStepThatFailsWhileFinishing()
    {
        var root = new SceneObject("Boot");
        var (flaky, broken, later) = (root.Add(new Flaky()), root.Add(new Broken()), root.Add(new OculusSignIn()));
        var runner = root.Add(new InitSequenceController { stepsOrder = [new(flaky), new(broken), new(later)] });
        var failures = new List<ErrorType>();
        runner.OnFailedInitSequence += failures.Add;
        Step(20);

        AssertError("Init step failed");
        Assert.Equal(InitSequenceStepState.Completed, flaky.StepState);
        Assert.Equal([ErrorType.InitSave], failures);
        Assert.Equal((InitSequenceStepState.None, false), (later.StepState, runner.InitSequenceCompleted));
    }

    private sealed class Flaky : InitSequenceStep
    {
        private int tries;

        public override ErrorType ErrorType => ErrorType.InitNetwork;

        public override bool CanRetryStep => true;

        protected override void Run() => StepState = ++tries < 3 ? InitSequenceStepState.Failed : InitSequenceStepState.Successful;
    }

    private sealed class Broken : InitSequenceStep
    {
        public override ErrorType ErrorType => ErrorType.InitSave;

        public override void FinishUpOnMainThread() => StepState = InitSequenceStepState.Failed;
    }

    [Fact]
    public void ATapBetweenTwoFramesIsSeenAndAPressCanBeRemembered()
    {
        var input = new SceneObject("Input").Add(new InputController());
        var framesHeld = 0;
        input.onUseInput += isHeld => framesHeld += isHeld ? 1 : 0;

        Tap();
        Assert.Equal(1, framesHeld);

        input.onUseInputStarted += () => input.ProlongUse(0.1f);
        Tap();
        Assert.InRange(framesHeld, 6, 8);

        void Tap()
        {
            Inputs.Keyboard.Press(Key.K);
            Inputs.Keyboard.Release(Key.K);
            Step(20);
        }
    }
}
