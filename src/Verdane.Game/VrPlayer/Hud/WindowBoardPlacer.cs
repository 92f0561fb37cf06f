namespace Verdane.Game.VrPlayer;

/// <summary>
/// Sets the board up before the player whenever a window opens on it, and again once they have left it behind.
/// </summary>
public sealed class WindowBoardPlacer : Component
{
    private const float LeftBehind = 1.2f;

    /// <summary>An empty board would still catch the hands' beams.</summary>
    private static readonly Vector3 OutOfReach = Vector3.Down * 100;

    [Wired] internal UiBoard board;

    /// <summary>The headset; the board is placed against it.</summary>
    [Wired] internal Transform eyes;

    internal float distance = 0.95f;
    internal float drop = 0.02f;

    /// <summary>What would hide the board if it stood behind it.</summary>
    internal LayerMask obstacles;

    /// <summary>The order of loading screens, which leave nothing behind them to be seen.</summary>
    internal int loadingOrder;

    private bool wasShown;
    private float height;

    protected override void OnCreate() => height = board.Height;

    protected override void OnLateFrame()
    {
        board.LeastOrder = LoadingScreenController.IsLoadingScreenEnabled ? loadingOrder : 0;
        var isShown = board.IsShowing;
        if (isShown && (!wasShown || Vector3.Distance(eyes.Position, board.Transform.Position) > LeftBehind))
            Place();
        else if (!isShown)
            board.Transform.Position = eyes.Position + OutOfReach;

        // The finger that presses a button would also pull a trigger. Most windows see to it themselves.
        if (isShown != wasShown && UiWindow.IsUIClosed() && PlayerIdentity.LocalPlayerInstance is { IsAlive: true } player)
            player.Inventory.HideWeapons(isShown);
        wasShown = isShown;
    }

    private void Place()
    {
        var way = ClearSpot.Find(eyes, distance, obstacles, out var share);
        board.Height = height * share;
        board.Transform.Pose = new Pose(eyes.Position + way + Vector3.Down * (drop * share), Quaternion.Look(way));
    }
}
