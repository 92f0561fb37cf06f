/*
 * Moves parts of the player models between the LocalPlayer and Player layers. AutorityChange sets
 * both groups: the head group follows authority alone, the body group also the
 * isPlayerModelEnabled setting. While there is authority, saved settings reach the body group
 * again through FollowSettings. Both groups go through ChangeLayers, which covers every available
 * model.
 */
namespace Verdane.Game.VrPlayer;

/// <summary>Keeps the local player from looking at the inside of their own head, and leaves them the rest of the body if they like it.</summary>
public sealed class LocalPlayerLayerChanger : Component, IPlayerComponentSetupable
{
    [Wired] internal PlayerModelsController playerModelsController;
    internal BodyPart localyVisibleBodyParts;
    internal BodyPart localyInvisibleBodyParts;
    internal OutfitType[] localyVisibleOutfitParts = [];
    internal OutfitType[] localyInvisibleOutfitParts = [];

    public void AutorityChange(bool hasAutority)
    {
        // Removing first keeps a repeated call from subscribing twice; removing a handler that is
        // not there does nothing.
        UserGameSettings.OnUserSettingsSave -= FollowSettings;
        if (hasAutority)
            UserGameSettings.OnUserSettingsSave += FollowSettings;
        // With authority and the model enabled, the body goes to Player and the head to
        // LocalPlayer; without authority both go to Player.
        ChangeBodyLayers(hasAutority && !UserGameSettings.Settings.isPlayerModelEnabled);
        ChangeHeadLayers(hasAutority);
    }

    /// <summary>Hides what the local player may see of the own body, or shows it again.</summary>
    public void ChangeBodyLayers(bool isLocalPlayerLayer) => ChangeLayers(localyVisibleOutfitParts, localyVisibleBodyParts, isLocalPlayerLayer);

    public void ChangeHeadLayers(bool isLocalPlayerLayer) =>
        ChangeLayers(localyInvisibleOutfitParts, localyInvisibleBodyParts, isLocalPlayerLayer);

    /// <summary>
    /// The event is static and would otherwise go on calling a disabled component.
    /// </summary>
    protected override void OnDisable() => UserGameSettings.OnUserSettingsSave -= FollowSettings;

    private void FollowSettings() => ChangeBodyLayers(!UserGameSettings.Settings.isPlayerModelEnabled);

    private void ChangeLayers(OutfitType[] outfitTypes, BodyPart bodyParts, bool isLocalPlayerLayer)
    {
        foreach (var model in playerModelsController.availableModels)
        {
            var equipper = model.OutfitEquipper;
            foreach (var outfit in outfitTypes.SelectMany(equipper.OutfitsList.GetOutfitsByType))
            {
                // Only outfits that OutfitsById holds at this moment are changed.
                if (equipper.OutfitsById.TryGetValue(outfit.Id, out var worn))
                    ChangeLayer(worn.Object, isLocalPlayerLayer);
            }

            foreach (var part in equipper.GetOverrideModelToOutfit(bodyParts))
                ChangeLayer(part, isLocalPlayerLayer);
        }
    }

    private static void ChangeLayer(SceneObject part, bool isLocalPlayerLayer)
    {
        part.Layer = LayersConverter.GetLayerNr(isLocalPlayerLayer ? LayerType.LocalPlayer : LayerType.Player);
        foreach (var child in part.Children)
            child.Layer = part.Layer;
    }
}
