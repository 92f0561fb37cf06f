namespace Verdane.Development;

/// <summary>Shows the latest reports, the newest at the bottom.</summary>
public sealed class DevReportView : Component
{
    /// <summary>From the oldest to the newest.</summary>
    internal List<Label> lines = [];

    protected override void OnCreate() => DevReport.Said += Add;

    protected override void OnDestroy() => DevReport.Said -= Add;

    private void Add(string what)
    {
        for (var index = 1; index < lines.Count; index++)
            lines[index - 1].Text = lines[index].Text;
        lines[^1].Text = what;
    }
}
