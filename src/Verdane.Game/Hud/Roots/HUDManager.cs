namespace Verdane.Game.Hud;

/// <summary>The root of the HUD in every front-end: its main parts, and whether anything is covering the game.</summary>
public class HUDManager : SceneSingleton<HUDManager>, IAutoFindSingleton
{
    [Wired] internal DialogueDisplayer dialogueDisplayer;
    [Wired] internal ProgressIndicatorController progressIndicatorController;
    [Wired] internal NpcBadgeController npcBadgeController;
    [Wired] internal GUIPanelsController panels;
    internal RelayChatUI? relayChatUI;
    internal IHudControls? controls;

    /// <summary>What just happened, at the top of the view.</summary>
    internal VRNotificationDisplayController? announcements;

    /// <summary>The parts of the screen behind which no name in the world could be read.</summary>
    internal List<UiRect> crowdedParts = [];

    /// <summary>What lies over names in the world only while a lesson has something to say.</summary>
    internal List<UiRect> lessonParts = [];

    private bool isWheelOpened;

    public event Action? OnWheelOpened;
    public event Action? OnWheelClosed;
    public event Action? OnWheelEmptyHandsSelected;

    /// <summary>What the HUD shows only for a while has to wait meanwhile. Only the campfire's window leaves it in view.</summary>
    public static bool IsCovered =>
        LoadingScreenController.IsLoadingScreenEnabled || IsPlayerDead
        || (!UiWindow.IsUIClosed() && UIWindowsController.Current?.IsWindowActive(InteractableWindowType.Campfire) != true);

    public static bool IsPlayerDead => PlayerIdentity.LocalPlayerInstance is { IsSpawned: true, IsAlive: false };

    /// <summary>The controls on the screen, if the running front-end has any.</summary>
    public static IHudControls? Controls => Current?.controls;

    public DialogueDisplayer DialogueDisplayer => dialogueDisplayer;
    public ProgressIndicatorController ProgressIndicatorController => progressIndicatorController;
    public NpcBadgeController NpcBadgeController => npcBadgeController;
    public RelayChatUI? RelayChatUI => relayChatUI;
    public bool IsLessonShown => lessonParts.Exists(static part => part.Object.IsActiveInHierarchy);
    public bool IsAnyWindowOpened => isWheelOpened || !UiWindow.IsUIClosed();
    public bool IsFilmOn { get; private set; }
    public bool IsChatOpened => relayChatUI is { IsOpened: true };
    public bool IsChatFocused => relayChatUI is { IsFocused: true };

    public bool IsWheelOpened
    {
        get => isWheelOpened;
        set
        {
            if (isWheelOpened == value)
                return;
            isWheelOpened = value;
            (value ? OnWheelOpened : OnWheelClosed)?.Invoke();
        }
    }

    /// <summary>Tells what the local player could interact with; each front-end hints at it in its own way.</summary>
    public virtual void SetInteractionType(bool enable, InteractionType interactionType) { }

    /// <summary>Marks the health of a player who is still weak from having died.</summary>
    public virtual void ShowDebuff(bool isShown) { }

    /// <param name="room">How far the name reaches from its middle, in the units of the HUD.</param>
    public bool HidesName(Vector3 middle, Vector2 room)
    {
        var pixel = Camera.Main?.ToScreen(middle) ?? default;
        return FreeView.IsCovered(pixel.XY, room, crowdedParts) || FreeView.IsCovered(pixel.XY, room, lessonParts);
    }

    /// <summary>Whether a name that stands in the world now is behind a part of the screen.</summary>
    public bool HidesName(UiRect name)
    {
        var area = name.ScreenArea;
        return IsCrowded(area.Min, area.Max) || FreeView.IsTouched(area.Min, area.Max, lessonParts);
    }

    /// <summary>Whether anything between two corners of the screen, in pixels, would lie over what has to be seen there.</summary>
    public bool IsCrowded(Vector2 low, Vector2 high) => FreeView.IsTouched(low, high, crowdedParts);

    /// <summary>Moves what marks a goal towards the player until all of it can be read, if it is at the edge or behind a part of the HUD.</summary>
    public void KeepInSight(UiRect mark)
    {
        if (PlayerIdentity.LocalPlayerInstance is not { } player || GameplayCamera.Current is not { } camera)
            return;

        var area = mark.ScreenArea;
        var (start, half) = (camera.ToScreen(player.MovementTransformRoot.Position).XY, area.Size / 2);
        var place = FreeView.LastFreePlace(start, Vector2.Clamp(area.Center, half, Display.Size - half), half, crowdedParts, announcements);
        mark.Transform.Position += new Vector3(place - area.Center, 0);
    }

    public void SetVisible(bool isVisible) => Object.SetActive(isVisible);

    /// <summary>Shows a film in place of the game and all that lies over it.</summary>
    public void ShowFilm(Film film, Action<PopupResult>? ended = null)
    {
        SetVisible(false);

        // Whoever watches cannot defend themselves, and needs a moment afterwards to look round.
        var health = PlayerIdentity.LocalPlayerInstance?.Health;
        IsFilmOn = true;
        health?.SetImmortality(true);
        PopupWindowsManager.Instance.ShowPopup(new CutsceneWindowData(film), result =>
        {
            SetVisible(true);
            IsFilmOn = false;
            health.OrNull()?.GiveImmortality();
            ended?.Invoke(result);
        });
    }

    internal void RaiseWheelEmptyHandsSelected() => OnWheelEmptyHandsSelected?.Invoke();

    protected override void OnCreate()
    {
        base.OnCreate();
        PlayerIdentity.OnLocalPlayerInstanceChange += FollowLocalPlayer;
        PlayerDeathController.OnPlayerDeath += OfferRespawn;
        PlayerDeathController.OnRespawnTimeEnd += panels.HideDeathPanel;
        PlayerDeathController.OnPlayerRespawn += panels.HideDeathPanel;
    }

    protected override void OnStart() => FollowLocalPlayer();

    protected override void OnDestroy()
    {
        PlayerIdentity.OnLocalPlayerInstanceChange -= FollowLocalPlayer;
        PlayerDeathController.OnPlayerDeath -= OfferRespawn;
        PlayerDeathController.OnRespawnTimeEnd -= panels.HideDeathPanel;
        PlayerDeathController.OnPlayerRespawn -= panels.HideDeathPanel;
        base.OnDestroy();
    }

    /// <summary>Shows what concerns this player, who is the local one.</summary>
    protected virtual void Follow(PlayerController player) { }

    private void FollowLocalPlayer()
    {
        if (PlayerIdentity.LocalPlayerInstance is { } player)
            Follow(player);
    }

    private void OfferRespawn(DamageInfo damage)
    {
        // It would lie over the ways back to life.
        UiWindow.CloseAll();
        panels.ShowDeathPanel(PlayerDeathSourceInfo.KillerOf(damage) is { IsMine: false });
    }
}
