/*
 * Builds the performance page and ties its buttons to the components that do the work. Add gets
 * the recording controller from its caller and leaves the rest to helpers, which create a
 * component, put it on a scene object and return the button or group for the page. The frame rate
 * and the counters are shown outside the page, on a HUD of their own and in the panel's
 * FigureCorner.
 */
namespace Verdane.Development;

/// <summary>What the frames cost: to be seen, to be recorded, and to be found by switching things off.</summary>
internal static class PerformancePage
{
    private static readonly ProfilerUsageDisplayer.MetricData[] Shown =
    [
        new("Draw Calls Count", CounterCategory.Render),
        new("Triangles Count", CounterCategory.Render),
        new("SetPass Calls Count", CounterCategory.Render),
        new("Frame Time", CounterCategory.Internal),
        new("CPU Render Time", CounterCategory.Internal),
        new("GPU Frame Time", CounterCategory.Internal),
        new("GC Used Memory", CounterCategory.Memory),
    ];

    public static void Add(SceneDraft scene, DevPanel panel, PerformanceMetricController recording)
    {
        // Only this scene gets the sphere, which starts and finishes the same recording as the two
        // buttons below.
        if (scene.Name == SceneName.DevTest)
            AddSphere(scene.Child("Recorder sphere"), recording);

        panel.Page("Performance", Icons.Chart,
            Ui.Tools("Figures", Ui.Commands(FrameRate(scene, panel), Counters(panel.Figures))),
            Ui.Tools("Recording", Ui.Commands(
                Ui.Command("Start", recording.StartRecord),
                Ui.Command("Finish", recording.FinishRecord))),
            Canvases(panel));
    }

    private static void AddSphere(SceneObject root, PerformanceMetricController recording) => root.Add(new PerformanceEnablerController
    {
        performanceMetricController = recording,
        damageReceiverGameObject = TestTemplates.RecorderSphere,
        parent = root,
        offset = new Vector3(-0.7f, 1, -0.1f),
        shouldSpawnEnabler = true,
    });

    private static Button FrameRate(SceneDraft scene, DevPanel panel)
    {
        var corner = scene.Child("Frame rate");
        corner.Hud(HudOrders.Panels, Ui.Plate(Ui.Heading().Centered().As(out var figure)).Width(84).Docked(Dock.Top, 10));
        var counter = new DevFPSCoutner { canvasGO = corner, fpsCoutner = figure };
        // Fills buttonText before the counter is added to the root, because its OnCreate calls
        // Show, which writes the caption.
        var button = Ui.Command("SHOW FPS", counter.SwitchState).Part(out counter.buttonText);
        panel.Root.Add(counter);
        return button;
    }

    private static Button Counters(FigureCorner corner)
    {
        var plate = corner.Add(out var text);
        plate.Add(new ProfilerUsageDisplayer { uiText = text, metrics = [.. Shown] });
        // Flips what the plate's object says of itself, so no flag is needed. The plate is hidden
        // at first, so the first press shows it.
        return Ui.Command("Show or hide counters", () => plate.SetActive(!plate.IsActive));
    }

    private static StackLayout Canvases(DevPanel panel)
    {
        // The label made here is both what the component writes to and what stands below the
        // buttons. Excluding the panel's root keeps the commands from switching off or destroying
        // the panel they are given from.
        var tools = panel.Root.Add(new DevCanvasDisabler { disabledCanvases = Ui.Small(), excludedCanvases = [panel.Root] });
        // Lets DisableTexts hide and show the label, since it works on infoTexts alone.
        tools.infoTexts.Add(tools.disabledCanvases.Object);
        return Ui.Tools("Canvases", Ui.Commands(
            Ui.Command("List those in use", tools.GetAllCanvases),
            Ui.Command("Switch the next off", tools.DisableNextCanvas),
            Ui.Command("Switch the last on", tools.EnablePreviousCanvas),
            Ui.Command("Destroy the listed", tools.DestroyAllEnabledCanvases),
            Ui.Command("Destroy all", tools.DestoryAllCanvases),
            Ui.Command("This list, off and on", tools.DisableTexts)), tools.disabledCanvases);
    }
}
