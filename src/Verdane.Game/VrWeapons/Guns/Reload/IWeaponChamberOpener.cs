namespace Verdane.Game.VrWeapons;

/// <summary>The part of a weapon that swings open to be loaded.</summary>
public interface IWeaponChamberOpener
{
    bool IsChamberClosed { get; }

    bool IsOpeningChamber { get; }

    void OpenChamber();

    /// <summary>Swings open or shut as the gun of a friend does, who has done the rest.</summary>
    void Show(bool isOpen);
}
