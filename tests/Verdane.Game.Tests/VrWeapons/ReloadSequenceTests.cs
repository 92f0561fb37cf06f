/*
 * Tests ReloadTypeSequenceHandler with three steps that finish on command. A row of the theory is
 * a script: its words start, finish, cancel or reset, and after each word the sequence is updated
 * once, as in a frame. The steps note their names in a shared list when they start, and that list
 * is compared at the end together with IsReloading.
 */
using Verdane.Game.VrWeapons;

namespace Verdane.Game.Tests.VrWeapons;

public sealed class ReloadSequenceTests : EngineTest
{
    private readonly TestStep[] steps = [new("out"), new("in"), new("rack")];
    private readonly ReloadTypeSequenceHandler sequence;
    private readonly List<string> started = [];

    public ReloadSequenceTests()
    {
        var weapon = new SceneObject("Weapon").Inactive();
        foreach (var step in steps)
        {
            step.Started = started.Add;
            weapon.Add(step);
        }

        sequence = new() { reloadSequenceSteps = [.. steps], ReloadHighlightController = weapon.Add(new ReloadHighlightController()) };
        sequence.InitializeReloadSteps();
    }

    /// <summary>What is done to the sequence, a word for each frame, and the steps that it starts.</summary>
    [Theory]
    [InlineData("start done done done", "out in rack", false)]
    [InlineData("start done cancel resume done done", "out in in rack", false)]
    [InlineData("start done reset resume", "out in out", true)]
    [InlineData("start done done done cancel resume", "out in rack out", true)]
    [InlineData("start start done", "out in", true)]
    public void AReloadGoesStepByStepAndIsTakenUpWhereItWasLeft(string actions, string expected, bool isReloading)
    {
        foreach (var action in actions.Split(' '))
        {
            if (action is "start" or "resume")
                sequence.StartReloadProcess(resume: action == "resume", reloadButtonPressed: false);
            else if (action is "cancel" or "reset")
                sequence.CancelCurrentReload(resetSequence: action == "reset");
            else
                ((TestStep)sequence.CurrentStep!).IsDone = true;
            // Marking a step as done changes nothing by itself; this call notices it and starts
            // the next step.
            sequence.UpdateCurrentStep();
        }

        Assert.Equal((expected, isReloading), (string.Join(' ', started), sequence.IsReloading));
    }

    private sealed class TestStep(string name) : ReloadSequenceStep
    {
        public Action<string> Started { get; set; } = static _ => { };

        public bool IsDone { get; set; }

        public override void OnStepStarted()
        {
            // A step may start twice. In the third row out was done before the reset, and without
            // this line the next update would find it still done and go straight on to in.
            IsDone = false;
            Started(name);
        }

        public override bool IsStepCompleted() => IsDone;
    }
}
