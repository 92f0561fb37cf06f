namespace Verdane.Game.Combat;

/// <summary>Something that can be kept from being switched on.</summary>
public interface ILockActivate
{
    void SetLockState(bool state);
}
