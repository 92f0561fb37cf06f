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
        return Covers(crowdedParts, pixel.XY, room) || Covers(lessonParts, pixel.XY, room);
    }

    /// <summary>Whether anything between two corners of the screen, in pixels, would lie over what has to be seen there.</summary>
    public bool IsCrowded(Vector2 low, Vector2 high)
    {
        foreach (var part in crowdedParts)
        {
            var (from, to) = (part.ToScreen(Vector2.Zero), part.ToScreen(Vector2.One));
            if (IsShown(part) && from.X < high.X && to.X > low.X && from.Y < high.Y && to.Y > low.Y)
                return true;
        }

        return false;
    }

    /// <summary>Moves what marks a goal towards the player until all of it can be read, if it is at the edge or behind a part of the HUD.</summary>
    public void KeepInSight(UiRect mark)
    {
        if (PlayerIdentity.LocalPlayerInstance is not { } player || GameplayCamera.Current is not { } camera)
            return;

        var area = mark.ScreenArea;
        var (start, half) = (camera.ToScreen(player.MovementTransformRoot.Position).XY, area.Size / 2);
        var place = LastFreePlace(start, Vector2.Clamp(area.Center, half, Display.Size - half), half);
        mark.Transform.Position += new Vector3(place - area.Center, 0);
    }

    public void SetVisible(bool isVisible) => Object.SetActive(isVisible);

    /// <summary>Shows a film in place of the game and all that lies over it.</summary>
    public void ShowFilm(Film film, Action<PopupResult>? ended = null)
    {
        SetVisible(false);

        // Whoever watches cannot defend themselves, and needs a moment afterwards to look round.
        var health = PlayerIdentity.LocalPlayerInstance?.Health;
        health?.GiveImmortality(float.PositiveInfinity);
        PopupWindowsManager.Instance.ShowPopup(new CutsceneWindowData(film), result =>
        {
            SetVisible(true);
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

    private static bool IsShown(UiRect part) => part.Object.IsActiveInHierarchy && part.DrawnAlpha > 0;

    private static bool Covers(List<UiRect> parts, Vector2 pixel, Vector2 room)
    {
        foreach (var part in parts)
        {
            if (part.Object.IsActiveInHierarchy && part.FromScreen(pixel, out var local))
            {
                var apart = Vector2.Abs(local - part.Area.Center) - part.Size / 2;
                if (apart.X < room.X && apart.Y < room.Y)
                    return true;
            }
        }

        return false;
    }

    /// <summary>Shortens the share of its way that a mark goes, if a part of the screen would cover it there.</summary>
    private static float StopBefore(UiRect part, Vector2 start, Vector2 way, float share, Vector2 halfSize)
    {
        var (low, high) = (part.ToScreen(Vector2.Zero) - halfSize, part.ToScreen(Vector2.One) + halfSize);
        var goal = start + way * share;
        if (!IsShown(part) || goal.X <= low.X || goal.X >= high.X || goal.Y <= low.Y || goal.Y >= high.Y)
            return share;

        // The way leads in over whichever of the two edges it crosses last.
        return Scalar.Clamp01(MathF.Max(ShareUpTo(start.X, way.X, low.X, high.X), ShareUpTo(start.Y, way.Y, low.Y, high.Y)));
    }

    /// <summary>The share of a way along one axis after which it gets between two bounds.</summary>
    private static float ShareUpTo(float start, float way, float low, float high) =>
        way == 0 ? 0 : ((way > 0 ? low : high) - start) / way;

    /// <summary>How far a mark can go towards its goal before something would cover it. All is in pixels.</summary>
    private Vector2 LastFreePlace(Vector2 start, Vector2 goal, Vector2 halfSize)
    {
        var (way, share) = (goal - start, 1f);
        for (var index = 0; index < crowdedParts.Count; index++)
        {
            var shorter = StopBefore(crowdedParts[index], start, way, share, halfSize);

            // On the way back it may have come behind one that it was clear of.
            if (shorter < share)
                (share, index) = (shorter, -1);
        }

        if (announcements is { LatestNotification: { } latest, OldestNotification: { } oldest })
        {
            share = StopBefore(latest.rectTransform, start, way, share, halfSize);
            share = StopBefore(oldest.rectTransform, start, way, share, halfSize);
        }

        return start + way * share;
    }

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
