/*
 * Puts the lobby panels in the menu and the character pages and stalls on the map, then ties the
 * player's controllers and models together. LinkPlayer only looks parts up, so the controllers
 * must be on the draft before it runs.
 */
namespace Verdane.Content.Scenes;

/// <summary>Appearance, shops and inventory screens.</summary>
internal sealed class ShopsSetup : AreaSetup
{
    public override void Menu(SceneDraft scene) => LobbyPanels.Add(scene);

    public override void Map(SceneDraft scene, BuiltIsland island)
    {
        CharacterPages.Add(scene);
        GoodsStall.Add(scene);
        WeaponStall.Add(scene);
        TailorStall.Add(scene);
    }

    public override void LinkPlayer(PlayerDraft player)
    {
        var models = player.Find<PlayerModelsController>();
        models.playerController = player.Find<PlayerController>();

        // On the root, because a body that is not shown sleeps.
        foreach (var model in models.availableModels)
        {
            // Each model gets its own pair, bound to that model's equipper and material style.
            player.Root.Add(new OutfitSynchronization { outfitEquipperToUpdate = model.OutfitEquipper });
            player.Root.Add(new CharacterMaterialStyleChangerSynchronizer { characterMaterialStyleChanger = model.CharacterMaterialStyle });
        }
    }
}
