namespace Verdane.Game.VrPlayer;

/// <summary>Has the player put the weapon away to talk to somebody, and gives it back once all is said, or as soon as they walk off.</summary>
public sealed class InteractionWeaponDisabler : Component
{
    /// <summary>An answer can take a moment to begin, and so can the next line.</summary>
    private const float LongestSilence = 0.7f;

    [Wired] internal InteractController interactTrigger;
    [Wired] internal NPCTalkController speaker;

    private bool isPutAway;
    private float silentFor;

    protected override void OnEnable()
    {
        interactTrigger.OnInteract += PutAway;
        interactTrigger.LocalTriggerEvents.onTriggerExit += OnLeft;
    }

    protected override void OnFrame()
    {
        if (!isPutAway)
            return;
        var isBusy = speaker.IsEngaged || HUDManager.Current is { NpcBadgeController.OpenChoice: not null };
        silentFor = isBusy ? 0 : silentFor + Time.Delta;
        if (silentFor > LongestSilence)
            GiveBack();
    }

    protected override void OnDisable()
    {
        interactTrigger.OnInteract -= PutAway;
        interactTrigger.LocalTriggerEvents.onTriggerExit -= OnLeft;
    }

    private void PutAway()
    {
        (isPutAway, silentFor) = (true, 0);
        PlayerIdentity.LocalPlayerInstance?.Inventory.HideWeapons(true);
    }

    private void OnLeft(Collider other)
    {
        if (isPutAway && other.IsLocalInteracter())
            GiveBack();
    }

    /// <summary>An open window gives it back itself.</summary>
    private void GiveBack()
    {
        isPutAway = false;
        if (UiWindow.IsUIClosed() && PlayerIdentity.LocalPlayerInstance is { IsSpawned: true, IsAlive: true } player)
            player.Inventory.HideWeapons(false);
    }
}
