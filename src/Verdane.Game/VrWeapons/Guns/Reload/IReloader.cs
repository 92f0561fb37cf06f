namespace Verdane.Game.VrWeapons;

/// <summary>Closes a weapon in its own way, so that a round lies in the chamber.</summary>
public interface IReloader
{
    void Reload();
}
