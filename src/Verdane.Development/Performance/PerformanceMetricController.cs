/*
 * Takes a set of recorders through a recording and appends their columns to one CSV file.
 * StartRecord names the file and starts the recorders. When one is full, OnFrame saves and
 * restarts them all, so a long recording becomes several blocks of rows under one header.
 * FinishRecord stops them and saves the rest, and is also called when the component is disabled or
 * the application reports a pause. Nothing is written unless saveAsCSV is set.
 */
using System.Globalization;
using System.Text;

namespace Verdane.Development;

/// <summary>Starts and stops the recorders together, and writes what they have to a report in the data folder.</summary>
public sealed class PerformanceMetricController : Component
{
    private const char CSVSeparator = ',';

    internal bool saveAsCSV;

    /// <summary>Writes and starts anew whenever a recorder is full, so that nothing is lost.</summary>
    internal bool dumpOnFullRecordCount = true;

    /// <summary>The scene's recorders, in the order of their columns.</summary>
    internal List<IPerformanceRecorder> additionalsRecorders = [];

    private readonly List<IPerformanceRecorder> performanceRecorders = [];
    private readonly StringBuilder line = new();
    private string filePath = "";
    /// <summary>
    /// Whether the current file has its header. StartRecord clears it for a new file, and it stays
    /// set when OnFrame restarts the recorders.
    /// </summary>
    private bool dataContainerInitialized;

    public bool IsRecording { get; private set; }

    /// <summary>The report of the current or the last recording.</summary>
    public string FilePath => filePath;

    public void AddRecorder(IPerformanceRecorder recorder) => performanceRecorders.Add(recorder);

    public void StartRecord()
    {
        var now = Time.LocalNow.ToString("yyyy.MM.ddTHH-mm-ss", CultureInfo.InvariantCulture);
        filePath = Path.Combine(App.DataFolder, $"Performance_{now}.csv");
        dataContainerInitialized = false;
        RestartRecorders();
        IsRecording = true;
        DevReport.Say("Recording what the frames cost.");
    }

    public void FinishRecord()
    {
        performanceRecorders.ForEach(static recorder => recorder.StopRecord());
        // OnDisable and OnApplicationPaused come here without a recording too, and must not save
        // to an empty path or add to an old report.
        if (!IsRecording)
            return;

        SaveResult();
        IsRecording = false;
        // The file is only there if SaveToCSV could open it, so this covers both a failed write
        // and saveAsCSV being off.
        DevReport.Say(File.Exists(filePath) ? $"Recorded in {Path.GetFileName(filePath)}." : "Nothing was recorded.");
    }

    public void SaveResult()
    {
        if (saveAsCSV)
            SaveToCSV();
    }

    /// <summary>
    /// Put in at the head, so the scene's columns come first even if AddRecorder was called
    /// earlier.
    /// </summary>
    protected override void OnCreate() => performanceRecorders.InsertRange(0, additionalsRecorders);

    protected override void OnFrame()
    {
        if (!IsRecording || !dumpOnFullRecordCount || !performanceRecorders.Exists(static recorder => recorder.IsFull))
            return;

        SaveResult();
        RestartRecorders();
    }

    protected override void OnDisable() => FinishRecord();

    protected override void OnApplicationPaused(bool paused) => FinishRecord();

    private void RestartRecorders()
    {
        foreach (var recorder in performanceRecorders)
        {
            // Clears what has just been saved, or the next block would repeat those rows.
            recorder.ResetRecord();
            recorder.StartRecord();
        }
    }

    private void SaveToCSV()
    {
        List<RecordedColumn> columns = [.. performanceRecorders.SelectMany(static recorder => recorder.GetData())];
        try
        {
            using var report = new StreamWriter(filePath, append: true);
            if (!dataContainerInitialized)
            {
                Log.Info($"Performance saved in {filePath}");
                WriteLine(report, columns, static column => column.Name);
                // Set only once the file is open, so if opening fails the next save still writes
                // the header.
                dataContainerInitialized = true;
            }

            for (var row = 0; row < (columns.FirstOrDefault()?.Values.Length ?? 0); row++)
                WriteLine(report, columns, column => row < column.Values.Length ? Quote(column.Values[row]) : "");
        }
        catch (Exception exception) when (AtomicFile.IsStorageFault(exception))
        {
            Log.Warning($"The performance report could not be written: {exception.Message}");
        }
    }

    /// <summary>
    /// The invariant culture gives a decimal point whatever the system's language, so 16.5 is
    /// written as "16.5", quotes included.
    /// </summary>
    private static string Quote(float value) => $"\"{value.ToString(CultureInfo.InvariantCulture)}\"";

    private void WriteLine(StreamWriter report, List<RecordedColumn> columns, Func<RecordedColumn, string> cell)
    {
        // One builder serves all lines and is emptied first. A separator follows the last cell
        // too.
        line.Clear();
        foreach (var column in columns)
            line.Append(cell(column)).Append(CSVSeparator);
        report.WriteLine(line);
    }
}
