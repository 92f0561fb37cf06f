namespace Verdane.Game.World;

/// <summary>An item that can be fixed to a skewer, which locks its physics, its grabbing and its highlight.</summary>
public sealed class AttachableItem : Component
{
    /// <summary>Keeps an item from falling straight back onto the point it came off.</summary>
    private const float ReattachDelay = 0.1f;

    [Wired] internal Body rigidbody;
    [Wired] internal ItemAfterDropStateChanger itemAfterDropStateChanger;
    [Wired] internal ItemPhysicsController itemPhysics;
    internal IHighlightableObject? itemHighlighter;

    public event Action? OnAttach;

    public event Action? OnDetach;

    public bool CanBeAttached { get; private set; }

    public bool IsAttached { get; private set; }

    public void Attach()
    {
        CanBeAttached = false;
        SetIsAttached(true);
        OnAttach?.Invoke();
    }

    public void Detach()
    {
        SetIsAttached(false);
        if (Object.IsActiveInHierarchy)
            CallAfter(ReattachDelay, () => CanBeAttached = true);

        OnDetach?.Invoke();
    }

    public void SetIsAttached(bool isAttached)
    {
        IsAttached = isAttached;
        itemAfterDropStateChanger.IsLocked = isAttached;
        itemPhysics.UseLocalPhysics = isAttached;
        rigidbody.IsKinematic = isAttached;
        itemHighlighter?.SetHighlightBlocked(isAttached);
    }

    protected override void OnEnable() => CanBeAttached = true;
}
