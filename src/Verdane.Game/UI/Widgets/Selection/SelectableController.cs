namespace Verdane.Game.UI;

/// <summary>A row of buttons that stand for values. The marks follow whoever owns the value.</summary>
public abstract class SelectableController<T> : Component
{
    internal List<IdToData<T, SelectableButton>> navigationButtons = [];
    internal T? defaultValue;

    private SelectableButton? lastSelected;

    /// <summary>The owner's event.</summary>
    protected abstract event Action<T>? OnSelectionChanged;

    public void UpdateSelectedButton(T selected)
    {
        if (Find(selected) is not { } button)
            return;

        navigationButtons.ForEach(entry => entry.data.ManualSelect(Equals(entry.identificator, selected)));
        lastSelected = button;
    }

    /// <summary>Asks the owner to take the entry's value.</summary>
    protected abstract void Select(IdToData<T, SelectableButton> typeToSelectable);

    protected override void OnCreate() => OnSelectionChanged += UpdateSelectedButton;

    protected override void OnEnable() => lastSelected?.ManualSelect();

    protected override void OnStart()
    {
        navigationButtons.ForEach(entry => entry.data.Clicked.Add(() => Select(entry)));
        if (lastSelected is null)
            Find(defaultValue)?.ManualSelect();
    }

    protected override void OnDestroy()
    {
        OnSelectionChanged -= UpdateSelectedButton;
        navigationButtons.ForEach(entry => entry.data.Clicked.Clear());
    }

    private SelectableButton? Find(T? value) => navigationButtons.Find(entry => Equals(entry.identificator, value))?.data;
}
