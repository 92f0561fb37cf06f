/*
 * Connects the controls and labels of a progress test to a ProgressTestManager, which does the
 * counting. StartTest makes the manager and the simulated days, OnFrame feeds both with time, and
 * EndTest shows the report and saves it. Whether testManager is null tells if a test exists, and
 * Enabled tells if it is running, since a disabled component gets no frames.
 */
using System.Text;

namespace Verdane.Development;

/// <summary>Runs a progress test while the developer plays, and hands out the simulated days' rewards.</summary>
public sealed class InGameProgressTest : Component
{
    public const string ReportFile = "newProgressReport.csv";

    [Wired] internal ScalableZombieStats zombieStats;
    [Wired] internal DailyRewardConfiguration dailyRewardConfiguration;
    [Wired] internal Slider zombiesPerLevelSlider;
    [Wired] internal Label timeCounterText;
    [Wired] internal Label timeCouunterSimulatedText;
    [Wired] internal Label progressMultiplier;
    [Wired] internal Label testConclusionText;

    private ProgressTestManager? testManager;
    /// <summary>
    /// Set by StartTest together with testManager, so it may be used only after a check that
    /// testManager is not null.
    /// </summary>
    private SimulatedDays days = null!;
    private float timeCounter;

    /// <summary>Starts the test, or resumes it if it is paused.</summary>
    public void StartTest()
    {
        if (testManager is null)
        {
            testManager = new ProgressTestManager(zombieStats.KillRewards, zombiesPerLevelSlider.Value);
            testManager.StartTest();
            days = new SimulatedDays(dailyRewardConfiguration);
            days.Prepare();
            timeCounter = 0;
        }
        else if (testManager.IsPaused)
        {
            testManager.ResumeTest();
        }

        Enabled = true;
        DevReport.Say($"The test runs. Rewards are {testManager.CurrentMultiplier + 1:0.#} times the usual.");
    }

    public void PauseTest()
    {
        if (testManager is null)
            return;

        Enabled = false;
        testManager.PauseTest();
        DevReport.Say("The test is paused, and rewards are as usual.");
    }

    public void EndTest()
    {
        if (testManager is null)
            return;

        Enabled = false;
        var report = testManager.ConcludeTest();
        // Lets the next StartTest begin afresh instead of resuming, and leaves OnDestroy nothing
        // to dispose.
        testManager = null;
        testConclusionText.Text = report;
        ExportToCsv(report);
    }

    /// <summary>
    /// Without a test the value is dropped, which loses nothing: StartTest reads the slider itself.
    /// </summary>
    public void AdjustZombiesPerLevel(float numberOfZombies) => testManager?.ZombiesPerLevel = numberOfZombies;

    protected override void OnCreate()
    {
        zombiesPerLevelSlider.Changed.Add(AdjustZombiesPerLevel);
        Enabled = false;
    }

    protected override void OnFrame()
    {
        if (testManager is null)
            return;

        // Counts time in the menu too, which the test leaves out.
        timeCounter += Time.Delta;
        if (!PlayerCustomPropertiesController.GetLocalProperties().IsInMenu)
            testManager.UpdateTest(Time.Delta);
        // Takes the total simulated time so far, not the step of this frame.
        days.PassTo(testManager.SimulatedTime);
        if (testConclusionText.Object.IsActiveInHierarchy)
            ShowTimes(testManager);
    }

    /// <summary>
    /// An unfinished test would otherwise leave its raised rewards and event handlers behind.
    /// </summary>
    protected override void OnDestroy() => testManager?.Dispose();

    private static void ExportToCsv(string csv)
    {
        AtomicFile.Write(Path.Combine(App.DataFolder, ReportFile), Encoding.UTF8.GetBytes(csv));
        DevReport.Say($"The report is in {ReportFile}, in the game's data folder.");
    }

    private void ShowTimes(ProgressTestManager test)
    {
        timeCounterText.Text = $"Played: {TimeConverter.SecondsToDateString(timeCounter)}";
        // The cast drops the started minute: 359 seconds show as 5m.
        timeCouunterSimulatedText.Text = $"Simulated time: {(int)(test.SimulatedTime / 60)}m";
        progressMultiplier.Text = $"x{MathF.Round(test.CurrentMultiplier, 2)}";
    }
}
