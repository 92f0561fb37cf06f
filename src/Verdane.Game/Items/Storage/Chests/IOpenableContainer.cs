namespace Verdane.Game.Items;

/// <summary>Something with a lid, which may one day vanish.</summary>
public interface IOpenableContainer
{
    event Action<bool>? OnOpenStatusChanged;

    event Action? OnBeforeDespawn;
}
