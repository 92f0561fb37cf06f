namespace Verdane.Game.Items;

/// <summary>Plays a reload from start to end.</summary>
public interface IReloadSequence
{
    event Action? OnReloadSequenceFinished;

    void StartSequence();
}
