/*
 * Changes which skins and improvements a character uses, and tells listeners after the save has
 * been updated. Unlocked skins are grouped by weapon id, while equipped skins and improvements are
 * tied to single items by pointer.
 */
namespace Verdane.Game.Save;

/// <summary>A character's weapon skins, improvements and training badge.</summary>
public static class CharacterGear
{
    extension(PlayerCharacterSave save)
    {
        // A weapon without a record has no unlocked skins, so the answer is false.
        public bool IsSkinUnlocked(int weaponId, int skinId) =>
            save.SkinsUnlocked.Find(skins => skins.WeaponId == weaponId)?.UnlockedSkins.GetBoolAtId(skinId) ?? false;

        // The weapon's record is made with its first unlocked skin.
        public void UnlockWeaponSkin(int weaponId, int skinId) =>
            save.SkinsUnlocked.FindOrAdd(
                skins => skins.WeaponId == weaponId, () => new() { WeaponId = weaponId }).UnlockedSkins.SetTrueAtId(skinId);

        public void EquipWeaponSkin(int itemPointer, int skinId)
        {
            // The pointer picks one item even when several share an Id. The event below carries
            // the Id instead.
            if (save.InventorySave.usableItems.Find(item => item.Pointer == itemPointer) is not { } weapon)
            {
                Log.Error($"PlayerSave: weapon id[{itemPointer}] is not unlocked!");
                return;
            }

            weapon.SkinId = skinId;
            save.RaiseWeaponSkinEquip(weapon.Id, skinId);
        }

        public IReadOnlyList<int> GetEquippedImprovements() => save.EquippedImprovements;

        // The list changes before the controller is told, so whoever reacts finds the new state.
        public void ChangeImprovement(int itemPointer, bool equip)
        {
            if (equip)
            {
                save.EquippedImprovements.Add(itemPointer);
                PlayerSaveController.OnImprovementEquip(itemPointer);
            }
            else
            {
                save.EquippedImprovements.Remove(itemPointer);
                PlayerSaveController.OnImprovementUnequip(itemPointer);
            }
        }

        public void SwapEquippedImprovements(int equippedPointer, int toEquipPointer)
        {
            var index = save.EquippedImprovements.IndexOf(equippedPointer);
            // The old pointer must be equipped and the new one must not be. From [4, 9], swapping
            // 9 for 12 gives [4, 12], while swapping 9 for 4 is refused because 4 would appear
            // twice.
            if (index < 0 || save.EquippedImprovements.Contains(toEquipPointer))
            {
                Log.Error($"Cannot swap equipped improvement from [{equippedPointer}] to [{toEquipPointer}]");
                return;
            }

            // Written in place, so the improvement keeps its position in the list.
            save.EquippedImprovements[index] = toEquipPointer;
            PlayerSaveController.OnImprovementUnequip(equippedPointer);
            PlayerSaveController.OnImprovementEquip(toEquipPointer);
        }

        // The cast to float keeps the fraction: levels that sum to 7, with lvlForBadgeLvl at 2,
        // give 3.5.
        public float GetTrainingBadgeLvl() =>
            save.TrainingLevels.Sum() / (float)ProjectPredefinedValuesController.Instance.Data.lvlForBadgeLvl;
    }
}
