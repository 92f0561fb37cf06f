namespace Verdane.Game.Application;

/// <summary>A zone with music of its own.</summary>
public sealed class BackgroundMusicArea : Component
{
    [Wired] internal BackgroundMusicController musicController;
    [Wired] internal TriggerEvents triggerEvents;

    public MusicCategory Category { get; init; }

    public bool IsInArea { get; private set; }

    protected override void OnEnable()
    {
        triggerEvents.OnTriggerEnterEvent.Add(OnEntered);
        triggerEvents.OnTriggerExitEvent.Add(OnLeft);
    }

    /// <summary>The zone is off during a battle and hears no exit then; switched on again, it reports who is inside.</summary>
    protected override void OnDisable()
    {
        triggerEvents.OnTriggerEnterEvent.Remove(OnEntered);
        triggerEvents.OnTriggerExitEvent.Remove(OnLeft);
        IsInArea = false;
    }

    private void OnEntered()
    {
        IsInArea = true;
        musicController.ChangeCategory(Category);
    }

    private void OnLeft()
    {
        IsInArea = false;
        musicController.ResetCategoryToDefault();
    }
}
