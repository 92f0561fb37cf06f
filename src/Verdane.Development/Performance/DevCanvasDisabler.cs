using System.Text;

namespace Verdane.Development;

/// <summary>Switches the scene's canvases off one by one, to find out what each of them costs.</summary>
public sealed class DevCanvasDisabler : Component
{
    [Wired] internal Label disabledCanvases;
    internal int maxDisabledCanvasesEntries = 20;

    /// <summary>What is never touched with all below it, such as the panel that this is worked from.</summary>
    internal List<SceneObject> excludedCanvases = [];

    internal List<SceneObject> infoTexts = [];

    private readonly List<SceneObject> allCanvasesObjects = [];
    private int currentCanvasIndex;
    private bool textEnabled = true;

    /// <summary>Lists the canvases that are in use. Those that this has switched off stay at the head, to be switched on again.</summary>
    public void GetAllCanvases()
    {
        allCanvasesObjects.RemoveRange(currentCanvasIndex, allCanvasesObjects.Count - currentCanvasIndex);
        allCanvasesObjects.AddRange(FindCanvases(includeInactive: false));
        DevReport.Say($"{allCanvasesObjects.Count - currentCanvasIndex} canvases are in use.");
    }

    public void DisableNextCanvas()
    {
        if (currentCanvasIndex >= allCanvasesObjects.Count)
        {
            DevReport.Say("There is none left in the list.");
            return;
        }

        allCanvasesObjects[currentCanvasIndex++].OrNull()?.SetActive(false);
        ShowDisabled();
    }

    public void EnablePreviousCanvas()
    {
        if (currentCanvasIndex == 0)
            return;

        allCanvasesObjects[--currentCanvasIndex].OrNull()?.SetActive(true);
        ShowDisabled();
    }

    public void DestroyAllEnabledCanvases() => Destroy(allCanvasesObjects);

    public void DestoryAllCanvases() => Destroy(FindCanvases(includeInactive: true));

    public void DisableTexts()
    {
        textEnabled = !textEnabled;
        infoTexts.ForEach(info => info.SetActive(textEnabled));
    }

    private static void Destroy(List<SceneObject> canvases)
    {
        canvases.ForEach(static canvas => canvas.OrNull()?.Destroy());
        DevReport.Say($"{canvases.Count} canvases are gone until the next map.");
    }

    private List<SceneObject> FindCanvases(bool includeInactive) =>
        [.. Stage.FindAll<UiCanvas>(includeInactive).Select(static canvas => canvas.Object).Where(canvas => !IsExcluded(canvas))];

    private bool IsExcluded(SceneObject canvas) => excludedCanvases.Exists(canvas.IsInside);

    private void ShowDisabled()
    {
        var text = new StringBuilder();
        for (var index = Math.Max(0, currentCanvasIndex - maxDisabledCanvasesEntries); index < currentCanvasIndex; index++)
            text.Append($"{index}. {allCanvasesObjects[index].Name} \n");
        disabledCanvases.Text = text.ToString();
    }
}
