namespace Verdane.Game.World;

/// <summary>A target that a daily quest puts into an area, and over which the area's hordes are fought.</summary>
public abstract partial class MapEventWithEnemySpawner : NetComponent
{
    public readonly WiredEvent OnActivated = new();
    public readonly WiredEvent OnDeactivated = new();

    [Wired] internal DestroyableObjectHealth health;
    internal List<SceneObject> visualObjects = [];
    internal bool isVisibleForClientsOnInstantiate = true;

    public event Action? OnEventActivated;

    public event Action? OnEventDeactivated;

    [Synced(OnChange = nameof(OnIsActivatedChanged))] public partial bool IsActivated { get; set; }

    /// <summary>Known only to the peer whose quest this is.</summary>
    protected RandomEnemySpawner? RandomEnemySpawner { get; private set; }

    protected bool IsVisibleHere => isVisibleForClientsOnInstantiate || HasAuthority;

    protected static int LocalLevel => PlayerSaveController.CurrentPlayerSave.Level;

    public virtual void ActivateEvent()
    {
        SetActivated(true);
        OnEventActivated?.Invoke();
        OnActivated.Raise();
    }

    public void DeactivateEvent()
    {
        SetActivated(false);
        OnEventDeactivated?.Invoke();
        OnDeactivated.Raise();
    }

    public virtual void AssignEnemySpawner(RandomEnemySpawner area)
    {
        RandomEnemySpawner = area;
        health.ResetObject();
    }

    protected virtual void EnableObjects() => visualObjects.ForEach(visual => visual.SetActive(IsVisibleHere));

    protected void Complete(DailyQuestType quest)
    {
        DailyQuestsController.Current?.QuestProgressUpdate(quest, 1);
        StartRoutine(Leave());
    }

    protected override void OnSpawned() => EnableObjects();

    private void SetActivated(bool isActivated)
    {
        if (HasAuthority)
            IsActivated = isActivated;

        health.Enabled = isActivated;
        EnableObjects();
    }

    private void OnIsActivatedChanged()
    {
        health.Enabled = IsActivated;
        EnableObjects();
        if (!HasAuthority)
            (IsActivated ? OnActivated : OnDeactivated).Raise();
    }

    /// <summary>Despawns at the end of the frame, as others are still being told of the death that ended the event.</summary>
    private IEnumerator<Wait> Leave()
    {
        yield return Wait.EndOfFrame;
        NetObject.Despawn();
    }
}
