using Verdane.Development;

namespace Verdane.Game.Tests.Development;

public class PerformanceReportTests : EngineTest
{
    [Fact]
    public void AFullRecorderIsWrittenAndStartsAnewInTheSameReport()
    {
        var root = new SceneObject("Recorders");
        var recording = root.Add(new PerformanceMetricController
        {
            saveAsCSV = true,
            additionalsRecorders = [root.Add(new FPSRecorder { recordCount = 40 }), root.Add(new AVGFPSRecorder())],
        });
        recording.StartRecord();
        Step(100, fps: 50);
        recording.FinishRecord();
        Step(50, fps: 50);

        var lines = File.ReadAllLines(recording.FilePath);
        Assert.Equal("FPS,FPS,", lines[0]);
        Assert.InRange(lines.Length - 1, 98, 100);
        Assert.All(lines.Skip(1), line => Assert.StartsWith("\"50", line));

        // The second column has a value a second, and those beyond the first column's are cut.
        Assert.InRange(lines.Skip(1).Count(line => !line.EndsWith(",,")), 1, 2);
    }

    [Fact]
    public void TheRateOfASecondCountsEachFramesTimeOnce()
    {
        var recorder = new SceneObject("Recorder").Add(new AVGFPSRecorder());
        recorder.StartRecord();
        Step(50, fps: 10);

        var rates = recorder.GetData()[0].Values;
        Assert.InRange(rates.Length, 4, 5);
        Assert.All(rates, static rate => Assert.Equal(10, rate, 0.01f));
    }

    [Fact]
    public void ARingGivesTheOldestSampleFirst()
    {
        var ring = new SampleRing(4);
        for (var sample = 0; sample < 4; sample++)
        {
            Assert.False(ring.IsFull);
            ring.Add(sample);
        }

        Assert.True(ring.IsFull);
        ring.Add(4);
        Assert.Equal([1f, 2, 3, 4], ring.ToArray());
        ring.Clear();
        Assert.Empty(ring.ToArray());
    }
}
