/*
 * Hides a player's objects and held items while that player is inside the local player's bubble.
 * On the local copy OnTriggerStay finds friends and OnFrame lets them go again, both going by
 * IsInside; they call SetInRange on the friend's bubble, which does the hiding there. The
 * component so plays two parts: playersInRange is filled on the local player's copy, and inRange
 * is set on a friend's.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>
/// Hides friends who come so close that they would fill the view, or who stand before an open panel. The local player's bubble does it, to
/// the bubbles of the others.
/// </summary>
public sealed class PersonalBubble : Component, IPlayerComponentSetupable
{
    [Wired] internal PlayerController playerController;
    [Wired] internal HandsController handsController;
    internal float radius = 0.75f;
    internal List<SceneObject> objectsToDisable = [];

    private readonly List<PersonalBubble> playersInRange = [];
    private bool inRange;

    /// <summary>
    /// Only a friend's bubble listens to its hands, as only friends are hidden. Taking the handlers
    /// off first keeps a second call from adding them twice.
    /// </summary>
    public void AutorityChange(bool hasAutority)
    {
        foreach (var hand in Hands())
        {
            hand.Grabbed.Remove(OnItemGrabbed);
            hand.Released.Remove(OnItemReleased);
            if (hasAutority)
                continue;
            hand.Grabbed.Add(OnItemGrabbed);
            hand.Released.Add(OnItemReleased);
        }
    }

    /// <summary>A friend's side is in here well before the friend is.</summary>
    protected override void OnTriggerStay(Collider other)
    {
        if (playerController.IsMine && other.Object.CompareTag(GameTags.Player)
            && other.Object.Root.GetInChildren<PersonalBubble>() is { playerController.IsMine: false } friend
            && IsInside(friend) && !playersInRange.Contains(friend))
        {
            friend.SetInRange(true);
            playersInRange.Add(friend);
        }
    }

    protected override void OnFrame()
    {
        // Runs backwards, so that RemoveAt moves only entries already looked at.
        for (var i = playersInRange.Count - 1; i >= 0; i--)
        {
            var friend = playersInRange[i];
            if (friend.IsLive && IsInside(friend))
                continue;
            friend.SetInRange(false);
            playersInRange.RemoveAt(i);
        }
    }

    /// <summary>Players come from a pool, and the next to use this one must be seen.</summary>
    protected override void OnDisable()
    {
        SetInRange(false);
        playersInRange.ForEach(static friend => friend.SetInRange(false));
        playersInRange.Clear();
    }

    private static Vector3 PlaceOf(PersonalBubble bubble) => bubble.playerController.MovementTransformRoot.Position;

    private static void ShowItem(PLMGrabbable? held, bool isShown)
    {
        if (held.OrNull()?.GetInParents<ItemBehavior>() is not { } item)
            return;
        foreach (var visual in item.Object.GetAllInChildren<Visual>(includeInactive: true))
            visual.Enabled = isShown;
        foreach (var canvas in item.Object.GetAllInChildren<UiCanvas>(includeInactive: true))
            canvas.Enabled = isShown;
    }

    /// <summary>
    /// Compares the way to the friend with the board's forward: for a forward of length 1, a dot
    /// product above half the way's length means less than 60 degrees between them. Without a board
    /// or a distance the answer is no.
    /// </summary>
    private static bool IsBeforeBoard(Vector3 way) =>
        WindowBoardPlacer.DistanceBehindBoard is { } behind && UiBoard.Current is { } board
        && way.Length() < behind && Vector3.Dot(way, board.Transform.Forward) > way.Length() / 2;

    private bool IsInside(PersonalBubble friend)
    {
        var way = PlaceOf(friend) - PlaceOf(this);
        // Height counts for the radius but not for the board. With a radius of 0.75 the limit is
        // 0.5625, so a friend 0.6 to the side and 0.4 ahead, at 0.52, is inside.
        return way.LengthSquared() <= radius * radius || IsBeforeBoard(way.Flat);
    }

    private PLMHandGrabber[] Hands() => [handsController.RightHandGrabber, handsController.LeftHandGrabber];

    private void SetInRange(bool isInRange)
    {
        if (inRange == isInRange)
            return;

        inRange = isInRange;
        objectsToDisable.ForEach(part => part.SetActive(!isInRange));
        foreach (var hand in Hands())
            ShowItem(hand.GrabbedTarget, !isInRange);
    }

    private void OnItemGrabbed(PLMGrabberBase hand, PLMGrabbable grabbable)
    {
        if (inRange)
            ShowItem(grabbable, false);
    }

    /// <summary>
    /// SetInRange reaches only what the hands hold at that moment, so an item let go while its
    /// holder is hidden must be shown here or it would stay invisible.
    /// </summary>
    private void OnItemReleased(PLMGrabberBase hand, PLMGrabbable grabbable)
    {
        if (inRange)
            ShowItem(grabbable, true);
    }
}
