namespace Verdane.Game.VrPlayer;

/// <summary>
/// Sets the board up whenever a window opens on it: before the thing that the window belongs to, or else before the player. If they leave it
/// behind, or do not see what they are asked on it, it comes to them again.
/// </summary>
public sealed class WindowBoardPlacer : Component
{
    private const float Leeway = 0.3f;
    private const float Tightness = 0.1f;

    /// <summary>How far a walking player takes it along before it is set up anew, or it would end up in a wall.</summary>
    private const float FurthestCarry = 0.02f;

    /// <summary>From the middle of the view, in degrees.</summary>
    private const float FurthestInSight = 45;

    /// <summary>How far aside of it, in degrees, somebody may read it. Who was bent over something when it opened straightens up.</summary>
    private const float FurthestAslant = 8;

    /// <summary>From the middle of the view, in degrees, once the player has turned to it.</summary>
    private const float InFocus = 2;

    /// <summary>Leaves are no obstacle, so those before the board go out of sight.</summary>
    private const float LeafClearance = 1.1f;

    /// <summary>From somebody's chest to their fingertips, which must not come through the board either.</summary>
    private const float Reach = 0.75f;

    /// <summary>An empty board would still catch the hands' beams.</summary>
    private static readonly Vector3 OutOfReach = Vector3.Down * 100;

    [Wired] internal UiBoard board;
    [Wired] internal ClearView view;

    /// <summary>The headset; the board is placed against it.</summary>
    [Wired] internal Transform eyes;

    internal float distance = 0.95f;

    /// <summary>Before a thing, so that its open lid hides nothing, even from who stands behind it.</summary>
    internal float clearance = 0.9f;
    internal (float Min, float Max) distanceAtThing = (0.6f, 1.2f);
    internal float drop = 0.02f;

    /// <summary>What would hide the board if it stood behind it.</summary>
    internal LayerMask obstacles;

    /// <summary>The order of loading screens, which leave nothing behind them to be seen.</summary>
    internal int loadingOrder;

    private bool wasShown;
    private bool wasDead;
    private bool wasWindowOpen;
    private bool hidesWeapons;

    /// <summary>Eyes move as the head turns, so a board that was set up aside of them is straightened when they come to rest on it.</summary>
    private bool isStraight;

    /// <summary>Whoever stands with their nose against something has no room for the board.</summary>
    private bool isTight;

    private float height;
    private float placedAt;
    private Vector3 spot;
    private Vector3? owner;

    /// <summary>How far from the eyes a body has to be to hide nothing of the board, while there is something to read on it.</summary>
    public static float? DistanceBehindBoard { get; private set; }

    private static Vector3? Owner => (UIWindowsController.Current as VRUIWindowsController)?.Place;

    protected override void OnCreate() => height = board.Height;

    protected override void OnEnable() => VRPopupWindowsManager.OnQuestionAsked += BringIntoView;

    protected override void OnDisable()
    {
        VRPopupWindowsManager.OnQuestionAsked -= BringIntoView;
        DistanceBehindBoard = null;
    }

    protected override void OnLateFrame()
    {
        board.LeastOrder = LoadingScreenController.IsLoadingScreenEnabled ? loadingOrder : 0;
        var isShown = board.IsShowing;
        var isLeft = Vector3.Distance(eyes.Position, board.Transform.Position) > placedAt + Leeway;
        var isCarried = wasShown && Vector3.Distance(spot, board.Transform.Position) > FurthestCarry;
        var isFirstFaced = wasShown && !isStraight && IsWithin(InFocus);
        var isAslant = isFirstFaced || (wasShown && Vector3.Angle(board.Transform.Forward, WayToBoard()) > FurthestAslant);
        if (isShown && (!wasShown || isLeft || isCarried || isAslant || Owner != owner))
            Place(Owner is { } thing ? thing - eyes.Position : (isCarried || isAslant) && !isLeft ? WayToBoard() : eyes.Forward);
        else if (!isShown)
            board.Transform.Position = eyes.Position + OutOfReach;
        isStraight |= isFirstFaced;

        (view.Enabled, view.Size) = (isShown, board.Size);

        // The dead have nothing else to look at, and may have fallen beside any post.
        board.ShowsThroughWalls = isTight || HUDManager.IsPlayerDead;
        Camera.Main?.LeafClearance = isShown ? placedAt + LeafClearance : Camera.UsualLeafClearance;

        // The finger that presses a button would also pull a trigger. Whoever wakes up or closes a window is given back their weapons, even
        // before a page or a question that is still open. An open window gives them back itself.
        var (hidWeapons, isWindowOpen) = (hidesWeapons, !UiWindow.IsUIClosed());
        hidesWeapons = isShown && !wasDead && (isWindowOpen || !wasWindowOpen);
        if (hidesWeapons != hidWeapons && (hidesWeapons || !isWindowOpen)
            && PlayerIdentity.LocalPlayerInstance is { IsAlive: true } player)
        {
            player.Inventory.HideWeapons(hidesWeapons);
        }

        (wasShown, wasDead, wasWindowOpen) = (isShown, HUDManager.IsPlayerDead, isWindowOpen);
        DistanceBehindBoard = isShown ? placedAt + Reach : null;
    }

    private void BringIntoView()
    {
        if (wasShown && !IsWithin(FurthestInSight))
            Place(eyes.Forward);
    }

    private bool IsWithin(float degrees) => Vector3.Angle(eyes.Forward, board.Transform.Position - eyes.Position) <= degrees;

    private Vector3 WayToBoard() => board.Transform.Position + Vector3.Up * (drop * placedAt / distance) - eyes.Position;

    private void Place(Vector3 gaze)
    {
        (owner, isStraight) = (Owner, false);
        var reach = owner is null ? distance : Scalar.Clamp(gaze.Length() - clearance, distanceAtThing.Min, distanceAtThing.Max);
        board.Height = height * reach / distance;
        var way = ClearSpot.Find(eyes.Position, gaze, reach, board.Size, obstacles, out var share);

        board.Height *= share;
        board.Transform.Pose = new Pose(eyes.Position + way + Vector3.Down * (drop * share), Quaternion.Look(way));
        (placedAt, spot) = (way.Length(), board.Transform.Position);
        isTight = placedAt < ClearSpot.Nearest + Tightness;
    }
}
