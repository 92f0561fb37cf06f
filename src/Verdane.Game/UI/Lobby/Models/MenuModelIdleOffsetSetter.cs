namespace Verdane.Game.UI;

/// <summary>Keeps the characters of the save slots from breathing in step.</summary>
public sealed class MenuModelIdleOffsetSetter : Component
{
    internal List<MotionPlayer> animators = [];

    /// <summary>How far into the motion they begin, from 0 to 1.</summary>
    internal float idleAnimationOffset;

    protected override void OnStart() => MultipleMenuModelsController.Instance.OnModelsUpdated += OnModelsUpdated;

    protected override void OnDisable() => StopRoutines();

    protected override void OnDestroy() => MultipleMenuModelsController.Current?.OnModelsUpdated -= OnModelsUpdated;

    private void OnModelsUpdated()
    {
        if (IsLive)
            StartRoutine(SetOffsetsNextFrame());
    }

    private IEnumerator<Wait> SetOffsetsNextFrame()
    {
        yield return Wait.Frame;
        foreach (var animator in animators.Where(animator => animator.IsLive))
            animator.Seek(idleAnimationOffset);
    }
}
