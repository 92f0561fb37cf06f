namespace Verdane.Game.Foundation;

/// <summary>On the root of every template that <see cref="PrefabPoolController"/> pools.</summary>
public sealed class PrefabPoolElementController : Component
{
    /// <summary>
    /// From then on, whoever takes a copy gets the one that has been in use longest. So friends' games may ask for any number, as long as
    /// nobody keeps what they took.
    /// </summary>
    internal int mostAtOnce = int.MaxValue;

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
