namespace Verdane.Game.Items;

/// <summary>A part of an item that serves the player who owns it, and follows that from owner to owner.</summary>
public abstract class HeldItemAdapter<T> : Component where T : PlayerController
{
    private const float LongestMemory = 0.3f;

    /// <summary>Null while the item is switched off or has no owner of this kind.</summary>
    protected T? Owner { get; private set; }

    protected abstract ItemBehavior Item { get; }

    protected abstract void Serve(T owner);

    protected abstract void Leave(T owner);

    /// <summary>
    /// Has a click that comes before the weapon is ready again count once it is. That stops just short of a second use, so each click
    /// is still one.
    /// </summary>
    protected static void RememberPress(float secondsBetweenUses) =>
        InputController.Instance.ProlongUse(MathF.Min(LongestMemory, secondsBetweenUses * 0.9f));

    protected override void OnEnable()
    {
        Item.OnOwnerSet.Add(OnOwnerSet);
        OnOwnerSet();
    }

    protected override void OnDisable()
    {
        Item.OnOwnerSet.Remove(OnOwnerSet);
        SetOwner(null);
    }

    private void OnOwnerSet() => SetOwner(Item.OwnersPlayerController as T);

    private void SetOwner(T? owner)
    {
        if (Owner is not null)
            Leave(Owner);
        Owner = owner;
        if (owner is not null)
            Serve(owner);
    }
}
