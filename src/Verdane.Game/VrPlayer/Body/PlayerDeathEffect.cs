namespace Verdane.Game.VrPlayer;

/// <summary>Turns a friend who has died into a ghost until they are back.</summary>
public sealed class PlayerDeathEffect : NetComponent
{
    /// <summary>The visuals of every body that a player can have, since a death may be heard of before one has been chosen.</summary>
    internal List<RendererData> allModelRenderers = [];

    private List<CharacterMaterialStyleChangerSynchronizer> styleChangerSynchronizers = [];
    private bool isShownAlive = true;

    public void ChangePlayerMaterials(bool isAlive)
    {
        if (isShownAlive == isAlive)
            return;

        isShownAlive = isAlive;
        if (!isAlive)
            styleChangerSynchronizers.ForEach(static styles => styles.ResetRenderers());
        allModelRenderers.ForEach(renderer => renderer.Show(isAlive));
        if (isAlive)
            styleChangerSynchronizers.ForEach(static styles => styles.SetTexturesAndColors());
    }

    protected override void OnCreate() => styleChangerSynchronizers = Object.GetAll<CharacterMaterialStyleChangerSynchronizer>();

    protected override void OnSpawned()
    {
        if (IsProxy)
            PlayerCustomPropertiesController.OnIsPlayerAliveChanged += OnIsAliveChange;
    }

    protected override void OnDespawned()
    {
        PlayerCustomPropertiesController.OnIsPlayerAliveChanged -= OnIsAliveChange;
        ChangePlayerMaterials(true);
    }

    private void OnIsAliveChange(PlayerId player, IPlayerCustomProperties record)
    {
        if (player == Authority)
            ChangePlayerMaterials(record.IsAlive);
    }
}
