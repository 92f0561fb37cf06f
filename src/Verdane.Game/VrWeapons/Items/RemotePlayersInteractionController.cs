using Verdane.Game.Pellam;

namespace Verdane.Game.VrWeapons;

/// <summary>Keeps this player's hands off an item in another player's, and shows there what only its owner's copy really holds.</summary>
public sealed class RemotePlayersInteractionController : Component
{
    [Wired] internal ItemBehavior itemBehavior;

    /// <summary>Stands in for the magazine in the owner's gun. Found by its marker when content sets none.</summary>
    internal SceneObject? remoteMagazine;

    /// <summary>The rounds in it, if they can be seen.</summary>
    internal List<SceneObject> remoteRounds = [];

    /// <summary>What only the owner has a use for, such as the count of rounds.</summary>
    internal SceneObject? ownersReadout;

    private List<Collider> triggers = [];
    private List<PLMGrabbable> grabbables = [];
    private List<PLMGrabbable> locked = [];
    private IWeaponChamberOpener? opener;
    private bool isRemote;

    /// <summary>Shows what the owner's gun is loaded with.</summary>
    /// <param name="rounds">How many can be seen in its magazine, or null if there is none in it.</param>
    /// <param name="isOpen">Whether it has been opened to be loaded.</param>
    public void ShowLoad(int? rounds, bool isOpen)
    {
        if (isRemote && isOpen && rounds is null && remoteMagazine is { IsActive: true })
            EmptyOut(remoteMagazine.Transform);
        remoteMagazine?.SetActive(isRemote && rounds is not null);
        for (var index = 0; index < remoteRounds.Count; index++)
            remoteRounds[index].SetActive(index < rounds);
        opener?.Show(isOpen);
    }

    protected override void OnCreate()
    {
        triggers = Object.GetAllInChildren<Collider>(includeInactive: true)
            .FindAll(static collider => collider is { IsTrigger: true, Enabled: true });
        grabbables = Object.GetAllInChildren<PLMGrabbable>(includeInactive: true);
        opener = Get<IWeaponChamberOpener>();
        itemBehavior.OnOwnerSet.Add(UpdateOwner);
        remoteMagazine ??= GetInChildren<PLMMagazineFinder>(includeInactive: true)?.Object;
        UpdateOwner();
    }

    /// <summary>What was in the chambers of an open gun falls out.</summary>
    private void EmptyOut(Transform chambers)
    {
        var count = remoteRounds.FindAll(static round => round.IsActive).Count;
        if (Get<PLMMagazineSlotController>()?.ShowAmmo(isSingleRound: false, count) is not { } cases)
            return;
        cases.Transform.Pose = chambers.Pose;
        cases.Drop();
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
        ShowLoad(remoteRounds.Count, isOpen: false);
        ownersReadout?.SetActive(!isRemote);
    }
}
