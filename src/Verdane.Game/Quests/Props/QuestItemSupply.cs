namespace Verdane.Game.Quests;

/// <summary>
/// Lays out an item that a quest needs, for this player alone, and lays out more whenever the player is short of it again.
/// So no quest is lost by eating, selling or wasting what it asks for.
/// </summary>
public sealed class QuestItemSupply : Component
{
    private const float MarkingSeconds = 0.5f;
    private const float ArmsLength = 1.5f;

    [Wired] internal Item item;
    internal List<Vector3> points = [];
    internal int needed = 1;
    internal float restockSeconds = 4;

    /// <summary>The step's pin, which is kept on the nearest of the things that lie about.</summary>
    internal Transform? mark;

    private readonly Dictionary<ItemDestroyer, Vector3> lying = [];
    private readonly HashSet<ItemDestroyer> shown = [];

    public Dictionary<ItemDestroyer, Vector3>.KeyCollection Lying => lying.Keys;

    /// <summary>Where the one that is closest to the player lies.</summary>
    public Vector3? Nearest => lying.Count > 0 && PlayerIdentity.LocalPlayerInstance is { } player
        ? lying.Keys.Select(thing => thing.Transform.Position)
            .MinBy(place => Vector3.Distance(place, player.MovementTransformRoot.Position))
        : null;

    protected override void OnEnable()
    {
        StartRoutine(KeepStocked());
        StartRoutine(KeepMarked());
    }

    private IEnumerator<Wait> KeepStocked()
    {
        // Whatever shows this only during its quest has had its say by the next frame.
        yield return Wait.Frame;
        while (true)
        {
            if (GameManager.Instance.IsGameReady)
                Restock();

            yield return Wait.Seconds(restockSeconds);
        }
    }

    /// <summary>Moves the mark again and again, as hands may have carried the things off.</summary>
    private IEnumerator<Wait> KeepMarked()
    {
        while (true)
        {
            MarkNearest();
            yield return Wait.Seconds(MarkingSeconds);
        }
    }

    private void Restock()
    {
        // A friend may have picked up what this player took and threw down.
        foreach (var gone in lying.Keys.Where(static thing => !thing.IsLive).ToList())
            OnTaken(gone);

        var missing = needed - BackpackController.Instance.GetAmountOfItem(item.Id) - lying.Count;

        // Nothing should come out of the ground right where the player stands, if it can be helped.
        var player = PlayerIdentity.LocalPlayerInstance?.MovementTransformRoot.Position ?? Vector3.Zero;
        var free = points.Except(lying.Values).OrderBy(point => Vector3.Distance(point, player) < ArmsLength);
        foreach (var point in free.Take(missing).ToList())
        {
            var copy = ItemPrefabsCollection.Instance.GetItemInstance(item.Id, Transform);
            copy.Transform.Position = point;
            copy.Object.SetActive(true);
            var destroyer = copy.Require<ItemDestroyer>();
            destroyer.OnItemDestroyEvent += OnTaken;
            lying[destroyer] = point;
        }

        if (mark.OrNull()?.Object.Get<MapAgent>() is { Enabled: true })
            ShowAll();
    }

    /// <summary>While the step lasts, its things can be seen among whatever else lies there.</summary>
    private void ShowAll()
    {
        foreach (var thing in lying.Keys)
        {
            if (shown.Add(thing))
                thing.Get<DropIndicator>()?.ActivateIndicator();
        }
    }

    private void OnTaken(IDestroyableObject taken)
    {
        taken.OnItemDestroyEvent -= OnTaken;
        lying.Remove((ItemDestroyer)taken);
        shown.Remove((ItemDestroyer)taken);
        MarkNearest();
    }

    private void MarkNearest()
    {
        if (mark.Exists() && Nearest is { } place)
            mark.Position = place;
    }
}
