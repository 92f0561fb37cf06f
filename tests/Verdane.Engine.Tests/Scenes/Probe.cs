namespace Verdane.Engine.Tests.Scenes;

/// <summary>Writes each hook it gets into a journal and runs whatever the test hung on it.</summary>
internal class Probe(string name, List<string> journal) : Component
{
    public Action<string>? Hooked { get; set; }

    protected override void OnCreate() => Note("create");

    protected override void OnEnable() => Note("enable");

    protected override void OnStart() => Note("start");

    protected override void OnFrame() => Note("frame");

    protected override void OnDisable() => Note("disable");

    protected override void OnDestroy() => Note("destroy");

    protected override void OnQuit() => Note("quit");

    private void Note(string hook)
    {
        journal.Add($"{name}.{hook}");
        Hooked?.Invoke(hook);
    }
}
