/*
 * Keeps the outfit ids that a player wears in a networked list and dresses the player's body on
 * other clients from it. InitNetworkState fills the list from the save. After spawning, the peer
 * with authority follows the menu character's equip and unequip events and edits the list, while a
 * peer without it applies the list at once. Each change callback then undresses what was applied
 * before and dresses the new list.
 */
namespace Verdane.Game.Appearance;

/// <summary>Shows the room what a player wears. The owner mirrors its menu character, so even what it tries on is seen.</summary>
public sealed partial class OutfitSynchronization : NetComponent, INetworkStateInit
{
    [Wired] internal OutfitEquipper outfitEquipperToUpdate;

    /// <summary>
    /// Holds the ids that EquipOutfits put on with success, so the next change takes off just those
    /// and leaves alone what came from elsewhere.
    /// </summary>
    private readonly List<int> oldEquippedOutfitsId = [];
    private OutfitEquipper? menuEquipper;

    [Synced(Capacity = 20, OnChange = nameof(NetworkedOnOutfitEquippedChanged))]
    public partial NetList<int> EquippedOutfitsId { get; }

    public void InitNetworkState()
    {
        outfitEquipperToUpdate.EquipAllOutfitsFromSave();
        foreach (var id in outfitEquipperToUpdate.EquippedOutfitsId)
            EquippedOutfitsId.Add(id);
    }

    protected override void OnSpawned()
    {
        if (HasAuthority)
            LocalSetupEvents(register: true);
        else
            NetworkedOnOutfitEquippedChanged();
    }

    protected override void OnDespawned() => LocalSetupEvents(register: false);

    private void LocalSetupEvents(bool register)
    {
        // Detaching from the stored equipper first keeps a repeated call from subscribing twice.
        // With register false the field ends up null, so the two lines that subscribe do nothing.
        menuEquipper?.OnEquipOutfit -= LocalOnEquipOutfit;
        menuEquipper?.OnUnequipOutfit -= LocalOnUnequipOutfit;
        menuEquipper = register ? MenuModelsController.Current?.characterModel.playerModels.OutfitEquipper : null;
        menuEquipper?.OnEquipOutfit += LocalOnEquipOutfit;
        menuEquipper?.OnUnequipOutfit += LocalOnUnequipOutfit;
    }

    private void LocalOnEquipOutfit(int id)
    {
        // The list already holds the saved outfits, so an equip event for one of them must not add
        // it again.
        if (!EquippedOutfitsId.Contains(id))
            EquippedOutfitsId.Add(id);
    }

    private void LocalOnUnequipOutfit(int id) => EquippedOutfitsId.Remove(id);

    private void NetworkedOnOutfitEquippedChanged()
    {
        // The old set must come off first. Going from 3 and 7 to 3 and 9 takes off 3 and 7, then
        // puts on 3 and 9.
        UnequipOldOutfits();
        EquipOutfits();
    }

    private void UnequipOldOutfits()
    {
        foreach (var id in oldEquippedOutfitsId)
        {
            if (outfitEquipperToUpdate.EquippedOutfitsId.Contains(id))
                outfitEquipperToUpdate.EquipOutfitWithoutSave(id, false);
        }

        oldEquippedOutfitsId.Clear();
    }

    private void EquipOutfits()
    {
        foreach (var id in EquippedOutfitsId)
        {
            if (outfitEquipperToUpdate.EquipOutfitWithoutSave(id, true))
                oldEquippedOutfitsId.Add(id);
        }
    }
}
