namespace Verdane.Engine.UI;

/// <summary>Runs the UI each frame: pointers and focus before the game's hooks, layout and draw order after them.</summary>
public sealed class UiSystem : EngineSystem
{
    private readonly List<UiCanvas> enabled = [];
    private readonly List<UiCanvas> roots = [];
    private bool areRootsKnown;
    private IReadOnlyDictionary<Key, string>? shownLegends;

    internal UiSystem()
    {
        Current = this;
        Pointers.Reset();
        Focus.Reset();
        UiBoard.Reset();
        UiCanvas.LeastSize = UiCanvas.DesignSize;
    }

    public static UiSystem Current { get; private set; } = null!;

    /// <summary>The outermost enabled canvases as of the last refresh, back to front.</summary>
    public IReadOnlyList<UiCanvas> Canvases => roots;

    public override void BeforeFrameHooks()
    {
        Pointers.Source.Update();
        Focus.Update();
    }

    public override void BeforeDraw() => Refresh();

    /// <summary>Brings every canvas's layout and draw order up to date.</summary>
    public void Refresh()
    {
        if (!areRootsKnown)
            ListRoots();
        if (shownLegends != Inputs.Keyboard.Legends)
            NameKeysAnew();

        foreach (var canvas in roots)
            canvas.BringUpToDate();
    }

    internal void Add(UiCanvas canvas)
    {
        enabled.Add(canvas);
        ForgetRoots();
    }

    internal void Remove(UiCanvas canvas)
    {
        enabled.Remove(canvas);
        ForgetRoots();
    }

    internal void ForgetRoots() => areRootsKnown = false;

    private void NameKeysAnew()
    {
        shownLegends = Inputs.Keyboard.Legends;
        Stage.FindAll<Label>().ForEach(label => label.Rect.RequestLayout());
        enabled.ForEach(canvas => canvas.Rect.Node.Repaint());
    }

    private void ListRoots()
    {
        areRootsKnown = true;
        roots.Clear();
        foreach (var canvas in enabled)
        {
            if (canvas.IsRoot)
            {
                var place = roots.Count;
                while (place > 0 && roots[place - 1].Order > canvas.Order)
                    place--;

                roots.Insert(place, canvas);
            }
        }
    }
}
