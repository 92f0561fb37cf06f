namespace Verdane.Game.Foundation;

/// <summary>Work that <see cref="UpdateManager"/> runs in turn with others of its kind, rather than every frame.</summary>
public interface IUpdater
{
    UpdateTag UpdateTag { get; }

    void ExecuteUpdate();
}
