namespace Verdane.Game.World;

/// <summary>An object that its zone switches on and off, unless it is locked.</summary>
public class ZoneObjectDisabler : Component
{
    public virtual bool IsLocked { get; set; }

    public virtual void SetLockState(bool state) => IsLocked = state;

    public void EnableObject()
    {
        if (!IsLocked)
            Enable();
    }

    public void DisableObject()
    {
        if (!IsLocked)
            Disable();
    }

    protected virtual void Enable() => Object.SetActive(true);

    protected virtual void Disable() => Object.SetActive(false);
}
