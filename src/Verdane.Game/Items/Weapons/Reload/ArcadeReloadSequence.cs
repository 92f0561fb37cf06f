/*
 * Waits timeToReload seconds in a routine and then raises OnReloadSequenceFinished, on which
 * ReloadController finishes the current gun's reload if it is still reloading.
 */
namespace Verdane.Game.Items;

/// <summary>A reload that only takes time.</summary>
public sealed class ArcadeReloadSequence : Component, IReloadSequence
{
    internal float timeToReload = 2;

    public event Action? OnReloadSequenceFinished;

    public void StartSequence() => StartRoutine(FinishLater());

    private IEnumerator<Wait> FinishLater()
    {
        yield return Wait.Seconds(timeToReload);
        OnReloadSequenceFinished?.Invoke();
    }
}
