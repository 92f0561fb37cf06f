namespace Verdane.Game.Hud;

/// <summary>
/// Knows how busy the local player is: in the thick of a fight the HUD steps back, and what has to be read waits for a quiet moment.
/// </summary>
public sealed class CloseQuarters : SceneSingleton<CloseQuarters>
{
    private const int FramesBetweenChecks = 10;
    private const int Throng = 3;
    private const float Reach = 4.5f;

    /// <summary>An enemy this near who is after somebody leaves no time to read.</summary>
    private const float ThreatRange = 16;

    /// <summary>Outside the camps, nobody reads while an enemy stands this near, even one who hasn't noticed them.</summary>
    private const float WatchedRange = 22;

    /// <summary>Keeps the HUD from flickering while enemies come and fall.</summary>
    private const float SecondsToCalmDown = 1.5f;
    private const float SecondsOfPeace = 3;

    /// <summary>Whoever has stopped for as long as this can take in a few words, and walk on when they like.</summary>
    private const float SecondsToSettle = 1.5f;

    /// <summary>Whoever stops for less is mostly looking for the way.</summary>
    private const float SecondsOfRest = 4;

    /// <summary>Whoever walks up to somebody, or to a chest, stands there to act, unless they leave it be for as long as this.</summary>
    private const float SecondsBesideAnOffer = 6;

    /// <summary>Far from the camps a player stops to look out for enemies.</summary>
    private const float SecondsInTheWild = 10;
    private const float RestingPace = 0.2f;

    /// <summary>Whoever turns any further, in degrees, looks for something, or turns to somebody.</summary>
    private const float FurthestGlance = 15;

    /// <summary>What just happened, at the top of the view.</summary>
    internal VRNotificationDisplayController? announcements;

    private int threats;
    private float fightEnd;
    private float threatEnd;
    private float restStart;
    private Vector3 lastPosition;
    private Vector3 lastGaze;

    public static bool IsFighting => Current is { } fight && Time.Now < fight.fightEnd;

    /// <summary>After any one of them falls, there is another to see to.</summary>
    public static bool IsOutnumbered => Current is { threats: > 1 };

    /// <summary>Somebody is after the player, or was a moment ago.</summary>
    public static bool IsThreatened => Current is { } watch && Time.Now < watch.threatEnd;

    /// <summary>Nobody is after the player, and nobody talks to them.</summary>
    public static bool IsInPeace =>
        Current is not null && !IsThreatened && !NPCTalkController.IsAnyNPCTalking
        && PlayerIdentity.LocalPlayerInstance is { IsAlive: true };

    /// <summary>The player stands about in peace, and nothing else is open or left to read.</summary>
    public static bool HasTimeToRead =>
        Current is { } watch && !watch.IsOccupied() && Time.Now > watch.restStart + SecondsToSettle;

    /// <summary>
    /// Asked by whatever opens a window unbidden. Only one at a time is let in, once the player has stood about for a moment, hands off the
    /// controls, in peace and with nothing open or left to read: who has just heard somebody out, read the news or chosen a weapon is about
    /// to walk on.
    /// </summary>
    public static bool TryInterrupt()
    {
        if (Current is not { } watch || watch.IsOccupied() || Time.Now < watch.restStart + watch.RestNeeded)
            return false;

        watch.restStart = Time.Now;
        return true;
    }

    private float RestNeeded =>
        !LoseAggroController.Covers(lastPosition) ? SecondsInTheWild
        : PlayerIdentity.LocalPlayerInstance?.GetInChildren<PlayerInteracter>() is { IsBesideAnOffer: true } ? SecondsBesideAnOffer
        : SecondsOfRest;

    protected override void OnFrame()
    {
        if (IsOccupied() || Inputs.IsAnythingPressed)
            restStart = Time.Now;
        if (PlayerIdentity.LocalPlayerInstance is not { IsAlive: true } player)
            return;

        // Its own velocity would leave out a teleport.
        var position = player.MovementTransformRoot.Position;
        if (IsBusy(player) || (position - lastPosition).Flat.Length() > RestingPace * Time.Delta)
            restStart = Time.Now;
        lastPosition = position;

        // In a headset this takes no control.
        var gaze = CameraController.Instance.MainCamera.Transform.Forward;
        if (Vector3.Angle(gaze, lastGaze) > FurthestGlance)
            (restStart, lastGaze) = (Time.Now, gaze);
        if (Time.Frame % FramesBetweenChecks == 0)
            LookRound(position);
    }

    /// <summary>Whether a player who stands still is at something, such as aiming or waiting for a fish.</summary>
    private static bool IsBusy(PlayerController player) =>
        player.IsMovementLock || CameraController.IsZooming || player.Get<IAngler>() is { IsFishing: true };

    private bool IsOccupied() =>
        !IsInPeace || HUDManager.IsCovered || HUDManager.Current is { IsAnyWindowOpened: true } or { IsChatFocused: true }
        || HUDManager.Current?.NpcBadgeController.OpenChoice is not null
        || GUIPanelsController.Current is { IsQuestInfoShown: true } || announcements is { IsShowing: true };

    private void LookRound(Vector3 position)
    {
        (var near, threats) = (0, 0);
        var isSheltered = LoseAggroController.Covers(position);
        foreach (var enemy in ZombieManager.Instance.Enemies)
        {
            var distance = Vector3.DistanceSquared(enemy.Transform.Position, position);
            if (!isSheltered && distance < WatchedRange * WatchedRange && enemy.IsAlive)
                restStart = Time.Now;
            if (distance > ThreatRange * ThreatRange || !enemy.IsAlive || !enemy.Require<Enemy>().IsAggroed)
                continue;

            threats++;
            threatEnd = Time.Now + SecondsOfPeace;
            near += distance < Reach * Reach ? 1 : 0;
        }

        if (near >= Throng)
            fightEnd = Time.Now + SecondsToCalmDown;
    }
}
