namespace Verdane.Game.VrWeapons;

/// <summary>Works only in one of the ways to reload.</summary>
public interface IReloadTogglableComponent
{
    void SetComponentState(bool isActive);
}
