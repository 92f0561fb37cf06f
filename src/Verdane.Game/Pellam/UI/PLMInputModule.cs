namespace Verdane.Game.Pellam;

/// <summary>Lets the hands' beams work the panels that stand in the world, in place of mouse and fingers.</summary>
public class PLMInputModule : SceneSingleton<PLMInputModule>, IPointerSource
{
    private readonly List<PLMUIPointer> pointers = [];
    private readonly List<UiPointer> active = [];

    /// <summary>How far a beam reaches.</summary>
    public float MaxDistance { get; set; } = 3;

    /// <summary>While it is set, as during a film, the beams are out and press nothing.</summary>
    public bool IsAtRest { get; set; }

    public PLMButtons PressButton { get; set; } = PLMButtons.Trigger;

    /// <summary>The beams of all hands.</summary>
    public IReadOnlyList<PLMUIPointer> Pointers => pointers;

    IReadOnlyList<UiPointer> IPointerSource.Active => active;

    void IPointerSource.Update()
    {
        // A press can bring other beams along, or take this one away.
        for (var i = pointers.Count - 1; i >= 0; i--)
        {
            if (i < pointers.Count)
                pointers[i].Process(IsAtRest ? 0 : MaxDistance, PressButton);
        }
    }

    public virtual void AddPointer(PLMUIPointer pointer)
    {
        if (pointers.Contains(pointer))
            return;

        pointers.Add(pointer);
        active.Add(pointer.Pointer);
    }

    /// <summary>Whether a hand's trigger presses a panel, and so leaves alone what the hand holds.</summary>
    public bool IsOnPanel(PLMHandSide hand) => pointers.Exists(pointer => pointer.HandSide == hand && pointer.CurrentUIElement is not null);

    public void RemovePointer(PLMUIPointer pointer)
    {
        pointers.Remove(pointer);
        active.Remove(pointer.Pointer);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        if (IsDuplicate)
        {
            Log.Error($"Multiple PLMInputModule components found. Deleting component from {Object.Name}", this);
            return;
        }

        Engine.UI.Pointers.Source = this;
        foreach (var pointer in Stage.FindAll<PLMUIPointer>())
        {
            if (pointer.IsLive)
                AddPointer(pointer);
        }
    }

    protected override void OnDestroy()
    {
        if (Engine.UI.Pointers.Source == this)
            Engine.UI.Pointers.Source = new DevicePointers();
        base.OnDestroy();
    }
}
