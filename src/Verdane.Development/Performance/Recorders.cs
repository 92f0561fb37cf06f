/*
 * Puts a performance controller on the given root, along with the recorders that supply its
 * columns, and returns the controller. The recorders are both components of the root and entries
 * in the controller's list.
 */
namespace Verdane.Development;

/// <summary>What a performance report has columns for.</summary>
internal static class Recorders
{
    public static PerformanceMetricController Add(SceneObject root)
    {
        var controller = root.Add(new PerformanceMetricController
        {
            saveAsCSV = true,
            additionalsRecorders =
            [
                root.Add(new FPSRecorder()),
                root.Add(new AVGFPSRecorder()),
                root.Add(new ZombiesCountRecorder()),
                root.Add(new AnimalsCountRecorder()),
                root.Add(new AverageProfilerMetricsRecorder { metrics = ["Draw Calls Count", "Triangles Count"] }),
            ],
        });
        // Asks for every MetricType, so a new one needs no change here, only a case in
        // ProfilerMetricsInitializer.
        root.Add(new ProfilerMetricsInitializer { metricsController = controller, metrics = [.. Enum.GetValues<MetricType>()] });
        return controller;
    }
}
