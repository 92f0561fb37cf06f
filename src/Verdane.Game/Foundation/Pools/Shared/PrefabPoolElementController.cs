namespace Verdane.Game.Foundation;

/// <summary>On the root of every template that <see cref="PrefabPoolController"/> pools.</summary>
public sealed class PrefabPoolElementController : Component
{
    private List<IResettable> resetableElements = [];
    private bool hasReferences;

    public static event Action<PrefabPoolElementController>? OnDisabled;

    public bool IsFree { get; set; }

    public void GatherResetables() => resetableElements = Object.GetAllInChildren<IResettable>(includeInactive: true);

    public void InitializeReferences()
    {
        hasReferences = true;
        foreach (var setter in Object.GetAllInChildren<ISettable>(includeInactive: true))
            setter.SetReferences();
    }

    public void ResetElement()
    {
        if (!hasReferences)
            InitializeReferences();
        foreach (var element in resetableElements)
            element.ResetObject();
    }

    protected override void OnDisable() => OnDisabled?.Invoke(this);
}
