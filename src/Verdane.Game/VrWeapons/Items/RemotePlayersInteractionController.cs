using Verdane.Game.Pellam;

namespace Verdane.Game.VrWeapons;

/// <summary>Keeps this player's hands off an item in another player's, and shows there what only its owner's copy really holds.</summary>
public sealed class RemotePlayersInteractionController : Component
{
    [Wired] internal ItemBehavior itemBehavior;

    /// <summary>Stands in for the magazine in the owner's gun. Found by its marker when content sets none.</summary>
    internal SceneObject? remoteMagazine;

    /// <summary>What only the owner has a use for, such as the count of rounds.</summary>
    internal SceneObject? ownersReadout;

    private List<Collider> triggers = [];
    private List<PLMGrabbable> grabbables = [];
    private List<PLMGrabbable> locked = [];
    private bool isRemote;

    /// <summary>Shows whether the owner's gun has a magazine in it.</summary>
    public void ShowMagazine(bool isIn) => remoteMagazine?.SetActive(isRemote && isIn);

    protected override void OnCreate()
    {
        triggers = Object.GetAllInChildren<Collider>(includeInactive: true)
            .FindAll(static collider => collider is { IsTrigger: true, Enabled: true });
        grabbables = Object.GetAllInChildren<PLMGrabbable>(includeInactive: true);
        itemBehavior.OnOwnerSet.Add(UpdateOwner);
        remoteMagazine ??= GetInChildren<PLMMagazineFinder>(includeInactive: true)?.Object;
        UpdateOwner();
    }

    /// <summary>Items are pooled, and may come back into this player's own hands.</summary>
    private void UpdateOwner()
    {
        var belongsToAnother = itemBehavior.ItemNetworkOwner.Exists() && !itemBehavior.IsOwnedLocally;
        if (isRemote == belongsToAnother)
            return;
        isRemote = belongsToAnother;
        triggers.ForEach(trigger => trigger.Enabled = !isRemote);

        // The other player's hands still take hold of them, as they are told to.
        if (isRemote)
            locked = grabbables.FindAll(static grabbable => grabbable.CanBeGrabbed);
        locked.ForEach(grabbable => grabbable.CanBeGrabbed = !isRemote);
        ShowMagazine(isIn: true);
        ownersReadout?.SetActive(!isRemote);
    }
}
