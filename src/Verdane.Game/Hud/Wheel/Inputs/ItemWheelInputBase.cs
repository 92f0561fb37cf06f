namespace Verdane.Game.Hud;

/// <summary>Turns some device into angles around a wheel, and into the moment of choosing.</summary>
public abstract class ItemWheelInputBase : Component, IPressTarget
{
    /// <summary>An empty list means that no pointer is over the ring.</summary>
    public event Action<List<PointerWithAngle>>? OnWeaponButtonsHover;

    public event Action? OnWeaponCircleDisabled;
    public event Action? OnWeaponButtonUp;
    public event Action<float>? OnWeaponButtonAngleUp;

    /// <summary>A frame after a pointer went down on the wheel.</summary>
    public event Action? OnPointerDownWithDelay;

    public virtual void OnPress(UiPointer pointer) { }

    public virtual void OnRelease(UiPointer pointer) { }

    protected void RaiseWeaponButtonsHover(List<PointerWithAngle> pointers) => OnWeaponButtonsHover?.Invoke(pointers);

    protected void RaiseWeaponCircleDisabled() => OnWeaponCircleDisabled?.Invoke();

    protected void RaiseWeaponButtonUp() => OnWeaponButtonUp?.Invoke();

    protected void RaiseWeaponButtonAngleUp(float angle) => OnWeaponButtonAngleUp?.Invoke(angle);

    protected void RaisePointerDownWithDelay() => OnPointerDownWithDelay?.Invoke();
}
