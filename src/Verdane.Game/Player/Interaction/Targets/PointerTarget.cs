namespace Verdane.Game.Player;

/// <summary>Something in the world that the player can select, by standing near or pointing at it, and then use.</summary>
public class PointerTarget : Component, IHoverTarget, IPressTarget
{
    /// <summary>Stands for the target in checks of sight.</summary>
    internal Transform? customTransform;

    /// <summary>The pointer is null when the target was chosen for being nearest.</summary>
    public static event Action<PointerTarget, UiPointer?>? PointerEnter;

    public static event Action<PointerTarget, UiPointer?>? PointerExit;
    public static event Action<PointerTarget, UiPointer>? PointerDown;
    public static event Action<PointerTarget, UiPointer>? PointerUp;
    public static event Action<PointerTarget>? OnDestroyed;

    /// <summary>True on press, false on release.</summary>
    public event Action<bool>? OnInteractEvent;

    public event Action? IsInteractableChanged;

    public bool IsInteractable
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            IsInteractableChanged?.Invoke();
        }
    }

    public bool IsHovered { get; private set; }

    public bool IsSelected { get; private set; }

    public Transform SightPoint => customTransform ?? Transform;

    /// <summary>What is of no use at present is selected only where there is nothing else.</summary>
    public virtual bool IsOfUse => true;

    public virtual void OnPointerEnter(UiPointer? pointer)
    {
        PointerEnter?.Invoke(this, pointer);
        IsHovered = true;
    }

    public virtual void OnPointerExit(UiPointer? pointer)
    {
        PointerExit?.Invoke(this, pointer);
        IsHovered = false;
    }

    public virtual void OnInteract(bool isInteracting) => OnInteractEvent?.Invoke(isInteracting);

    public void OnHoverStart(UiPointer pointer) => OnPointerEnter(pointer);

    public void OnHoverEnd(UiPointer pointer) => OnPointerExit(pointer);

    public void OnPress(UiPointer pointer)
    {
        PointerDown?.Invoke(this, pointer);
        IsSelected = true;
    }

    public void OnRelease(UiPointer pointer)
    {
        PointerUp?.Invoke(this, pointer);
        IsSelected = false;
    }

    protected override void OnEnable() => IsInteractable = true;

    protected override void OnDisable() => IsInteractable = false;

    protected override void OnDestroy() => OnDestroyed?.Invoke(this);
}
