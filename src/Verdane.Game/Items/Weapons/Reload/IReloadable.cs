namespace Verdane.Game.Items;

/// <summary>A weapon that marks itself as reloading and waits to be told that the reload is over.</summary>
public interface IReloadable
{
    void Reload();

    void FinishReload();

    IReloadSequence? GetReloadSequence();
}
