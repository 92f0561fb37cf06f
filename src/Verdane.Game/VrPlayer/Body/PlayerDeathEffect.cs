namespace Verdane.Game.VrPlayer;

/// <summary>Has a friend who dies fall, and then get up as a ghost until they are back.</summary>
public sealed class PlayerDeathEffect : NetComponent
{
    private const float SecondsDown = 2.5f;

    [Wired] internal FriendRagdollController ragdoll;
    internal List<ObjectRenderers> allModelRenderers = [];

    private List<CharacterMaterialStyleChangerSynchronizer> styleChangerSynchronizers = [];
    private bool isShownAlive = true;

    public void ChangePlayerMaterials(bool isAlive)
    {
        if (isShownAlive == isAlive)
            return;

        isShownAlive = isAlive;
        if (!isAlive)
            styleChangerSynchronizers.ForEach(static styles => styles.ResetRenderers());
        foreach (var model in allModelRenderers)
        {
            if (model.Root.IsActiveInHierarchy)
                model.Renderers.ForEach(renderer => renderer.Show(isAlive));
        }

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
        ShowAlive();
    }

    private void OnIsAliveChange(PlayerId player, IPlayerCustomProperties record)
    {
        if (player != Authority)
            return;
        if (record.IsAlive)
            ShowAlive();
        else
            StartRoutine(FallAndHaunt());
    }

    private void ShowAlive()
    {
        StopRoutines();
        ragdoll.GetUp();
        ChangePlayerMaterials(true);
    }

    private IEnumerator<Wait> FallAndHaunt()
    {
        ragdoll.Fall();
        yield return Wait.Seconds(SecondsDown);
        ragdoll.GetUp();
        ChangePlayerMaterials(false);
    }
}
