namespace Verdane.Game.UI;

/// <summary>Keeps the characters of the save slots from breathing in step.</summary>
public sealed class MenuModelIdleOffsetSetter : Component, IMotionDriver
{
    public static readonly FloatParameter IdleOffsetHash = new("IdleAnimationOffset");

    internal List<MotionPlayer> animators = [];
    internal float idleAnimationOffset;

    public IEnumerable<MotionParameter> DrivenParameters => [IdleOffsetHash];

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
            animator.Set(IdleOffsetHash, idleAnimationOffset);
    }
}
