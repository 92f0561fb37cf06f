namespace Verdane.Game.Hud;

/// <summary>
/// Knows how busy the local player is: in the thick of a fight the HUD steps back, and what has to be read waits for its end.
/// </summary>
public sealed class CloseQuarters : SceneSingleton<CloseQuarters>
{
    private const int FramesBetweenChecks = 10;
    private const int Throng = 3;
    private const float Reach = 4.5f;

    /// <summary>An enemy this near who is after somebody leaves no time to read.</summary>
    private const float ThreatRange = 16;

    /// <summary>Keeps the HUD from flickering while enemies come and fall.</summary>
    private const float SecondsToCalmDown = 1.5f;
    private const float SecondsOfPeace = 3;

    /// <summary>Whoever stops for less than this is about to walk on.</summary>
    private const float SecondsToStop = 0.3f;
    private const float RestingPace = 0.2f;

    private readonly List<Transform> threats = [];
    private float fightEnd;
    private float threatEnd;
    private float lastMove;
    private Vector3 lastPosition;

    public static bool IsFighting => Current is { } fight && Time.Now < fight.fightEnd;

    /// <summary>After any one of them falls, there is another to see to.</summary>
    public static bool IsOutnumbered => Current is { threats.Count: > 1 };

    /// <summary>Somebody is after the player, or was a moment ago.</summary>
    public static bool IsThreatened => Current is { } watch && Time.Now < watch.threatEnd;

    /// <summary>Who was near and after somebody when the player last looked round. Some may be gone by now.</summary>
    public static IReadOnlyList<Transform> Threats => Current?.threats ?? [];

    /// <summary>
    /// Asked by whatever opens a window unbidden. The player stands there anyway, hands off the controls, in no danger, and neither listens
    /// to anybody nor has anything else open.
    /// </summary>
    public static bool MayInterrupt =>
        Current is { } watch && Time.Now > watch.lastMove + SecondsToStop && !IsThreatened && !NPCTalkController.IsAnyNPCTalking
        && PlayerIdentity.LocalPlayerInstance is { IsAlive: true } && !LoadingScreenController.IsLoadingScreenEnabled
        && HUDManager.Current is { IsAnyWindowOpened: false, IsChatFocused: false, NpcBadgeController.OpenChoice: null };

    protected override void OnFrame()
    {
        if (PlayerIdentity.LocalPlayerInstance is not { IsAlive: true } player)
            return;

        // Its own velocity would leave out a teleport.
        var position = player.MovementTransformRoot.Position;
        if (Inputs.IsAnythingPressed || IsBusy(player) || (position - lastPosition).Flat.Length() > RestingPace * Time.Delta)
            lastMove = Time.Now;
        lastPosition = position;
        if (Time.Frame % FramesBetweenChecks == 0)
            LookRound(position);
    }

    /// <summary>Whether a player who stands still is at something, such as aiming or waiting for a fish.</summary>
    private static bool IsBusy(PlayerController player) =>
        player.IsMovementLock || CameraController.IsZooming || player.Get<IAngler>() is { IsFishing: true };

    private void LookRound(Vector3 position)
    {
        var near = 0;
        threats.Clear();
        var enemies = ZombieManager.Instance.Enemies;

        // Whom an enemy is after may only now come to life here, and join the list.
        for (var index = 0; index < enemies.Count; index++)
        {
            var enemy = enemies[index];
            var distance = Vector3.DistanceSquared(enemy.Transform.Position, position);
            if (distance > ThreatRange * ThreatRange || !enemy.IsAlive || !enemy.Require<Enemy>().IsAggroed)
                continue;

            threats.Add(enemy.Transform);
            threatEnd = Time.Now + SecondsOfPeace;
            near += distance < Reach * Reach ? 1 : 0;
        }

        if (near >= Throng)
            fightEnd = Time.Now + SecondsToCalmDown;
    }
}
