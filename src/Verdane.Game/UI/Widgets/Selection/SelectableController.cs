namespace Verdane.Game.UI;

/// <summary>A row of buttons that stand for values. The marks follow whoever owns the value.</summary>
public abstract class SelectableController<T> : Component
{
    internal List<IdToData<T, SelectableButton>> navigationButtons = [];
    internal T? defaultValue;

    private SelectableButton? lastSelected;
    private bool hasValue;

    /// <summary>The owner's event.</summary>
    protected abstract event Action<T>? OnSelectionChanged;

    /// <summary>Marks no button if none stands for the value, since the last one no longer does.</summary>
    public void UpdateSelectedButton(T selected)
    {
        navigationButtons.ForEach(entry => entry.data.ManualSelect(Equals(entry.identificator, selected)));
        lastSelected = Find(selected);
        hasValue = true;
    }

    /// <summary>Asks the owner to take the entry's value.</summary>
    protected abstract void Select(IdToData<T, SelectableButton> typeToSelectable);

    protected override void OnCreate() => OnSelectionChanged += UpdateSelectedButton;

    protected override void OnEnable() => lastSelected?.ManualSelect();

    protected override void OnStart()
    {
        navigationButtons.ForEach(entry => entry.data.Clicked.Add(() => Select(entry)));
        if (!hasValue)
            Find(defaultValue)?.ManualSelect();
    }

    protected override void OnDestroy()
    {
        OnSelectionChanged -= UpdateSelectedButton;
        navigationButtons.ForEach(entry => entry.data.Clicked.Clear());
    }

    private SelectableButton? Find(T? value) => navigationButtons.Find(entry => Equals(entry.identificator, value))?.data;
}
