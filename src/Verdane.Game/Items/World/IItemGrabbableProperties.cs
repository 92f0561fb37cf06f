namespace Verdane.Game.Items;

/// <summary>How a front-end lets the local player take an item.</summary>
public interface IItemGrabbableProperties
{
    event Action? OnHandReleased;

    event Action<ItemBehavior>? OnHandGrabbed;

    event Action<bool>? OnGrabbedChange;

    Body GrabbableRigidbody { get; }

    /// <summary>Only a front-end with physical hands has ways of holding, and events of theirs to listen to.</summary>
    void SetItemHold(SceneObject item, HandHoldType holdType) { }

    void SetCanBeGrabbed(bool canBeGrabbed);

    /// <summary>Has the local player's hand let go, if it holds the item.</summary>
    void LetGo() { }

    void SubscribeToEvent() { }

    void UnsubscribeFromEvent() { }

    bool CanBeGrabbed();
}
