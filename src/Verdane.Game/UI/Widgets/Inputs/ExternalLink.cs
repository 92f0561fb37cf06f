/*
 * Tries appLink first if there is one, waits a second, and opens link only if the application was
 * neither paused nor out of focus meanwhile.
 */
namespace Verdane.Game.UI;

/// <summary>Opens a web page, unless an app takes the link first.</summary>
public sealed class ExternalLink : Component
{
    private const float SecondsForAppToOpen = 1;

    internal string link = "";
    internal string appLink = "";

    private bool linkOpend;

    public void OpenLink()
    {
        // A new call ends the wait of the last one, so the two cannot both open link.
        StopRoutines();
        StartRoutine(Open());
    }

    protected override void OnApplicationPaused(bool paused) => linkOpend = true;

    protected override void OnApplicationFocused(bool focused) => linkOpend |= !focused;

    private IEnumerator<Wait> Open()
    {
        linkOpend = false;
        if (appLink.Length > 0)
        {
            App.OpenLink(appLink);
            yield return Wait.Seconds(SecondsForAppToOpen);
        }

        if (!linkOpend && link.Length > 0)
            App.OpenLink(link);
    }
}
