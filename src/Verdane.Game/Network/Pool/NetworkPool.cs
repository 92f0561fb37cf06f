/*
 * Keeps inactive copies of the networked templates, so that a spawn can switch one on instead of
 * building it. FillPool has to run before AcquireInstance, which looks up the template's list;
 * ReleaseInstance switches a copy off and parks it under poolRoot. A copy stays in its template's
 * list while it is lent out, whereas idle holds only copies that were given back, and OnFrame
 * trims those. Acquiring and releasing also maintain the list of players, while
 * OnPlayerInstantiate picks out the local one.
 */
namespace Verdane.Game.Network;

/// <summary>Lends the runner its copies of the networked templates. Every player passes through it, so it also lists the players.</summary>
public sealed class NetworkPool : SceneSingleton<NetworkPool>, IAutoFindSingleton, INetObjectPool
{
    /// <summary>In milliseconds.</summary>
    private const int TaskDelayToWaitForLocalPlayerInstance = 1;

    private const string PoolRootName = "<><>NetworkPools<><>";

    /// <summary>
    /// How many copies wait to be spawned once more. Play has no use for so many, but a modified game can have others make any number, of one
    /// kind after another.
    /// </summary>
    private const int MostIdle = 400;

    internal int poolInitAmount = 30;
    internal List<PoolAmountPerTag> poolAmountPerTags = [];
    internal List<AmountToObject<Template>> poolAmountPerObjects = [];
    internal Vector3 disablePosition = new(-1000);

    private readonly Dictionary<Template, List<NetObject>> copies = [];
    private readonly List<PlayerController> playerControllers = [];

    /// <summary>The copies that have come back, first those that have waited longest.</summary>
    private readonly List<NetObject> idle = [];

    /// <summary>The parent of the copies that nobody has spawned. There is one for as long as the pool is filled.</summary>
    private SceneObject? poolRoot;

    public event Action? OnLocalPlayerInstantiatedEvent;
    public event Action<PlayerController>? OnPlayerSpawned;
    public event Action<PlayerController>? OnPlayerDestroyed;
    public event Action<PlayerController>? OnLocalControllerChange;

    public IReadOnlyList<PlayerController> PlayerControllers => playerControllers;

    /// <summary>
    /// A controller that no longer exists reads as null, even though the field still refers to it.
    /// Setting null raises no event.
    /// </summary>
    public PlayerController? LocalPlayerController
    {
        get => field.Exists() ? field : null;
        set
        {
            field = value;
            if (value is not null)
                OnLocalControllerChange?.Invoke(value);
        }
    }

    protected override bool DontDestroySingletonOnLoad => true;

    public PlayerController? GetPlayer(PlayerId player) => playerControllers.FindBy(static controller => controller.Authority, player);

    public async Task<PlayerController> GetLocalPlayerController()
    {
        // Polls without a time limit, so the task stays pending until a local player appears. The
        // float divisor matters: 1 / 1000 in integers would be 0.
        while (LocalPlayerController is null)
            await Wait.RealSeconds(TaskDelayToWaitForLocalPlayerInstance / 1000f);
        return LocalPlayerController;
    }

    public void OnPlayerInstantiate(PlayerController playerController)
    {
        if (!playerController.HasAuthority)
            return;

        // Raised before the property is set, so its handlers still read the previous value; those
        // of OnLocalControllerChange read the new one.
        OnLocalPlayerInstantiatedEvent?.Invoke();
        LocalPlayerController = playerController;
        if (PlayerIdentity.positionBeforeDisconnect is { } position)
        {
            playerController.MoveToPosition(position);
            // The position serves once. If it stayed, the next local player would be moved there
            // as well.
            PlayerIdentity.positionBeforeDisconnect = null;
        }
    }

    public void FillPool()
    {
        // The root doubles as the sign that the pool is filled: a second call does nothing until
        // ClearPool has set it to null.
        if (poolRoot is not null)
            return;

        poolRoot = new SceneObject(PoolRootName);
        poolRoot.KeepAcrossScenes();
        foreach (var template in NetSettings.Templates.All)
            copies[template] = [.. Enumerable.Range(0, AmountOf(template)).Select(index => CreateCopy(template, index))];
    }

    public void ClearPool()
    {
        // The lists include copies that are lent out, so those are destroyed too. Some may be gone
        // already, hence the check.
        foreach (var copy in copies.Values.SelectMany(list => list).Where(copy => copy.Exists()))
            copy.Object.Destroy();
        poolRoot?.Destroy();
        poolRoot = null;
        copies.Clear();
        idle.Clear();
        playerControllers.Clear();
        LocalPlayerController = null;
    }

    public NetObject AcquireInstance(Template template, Pose pose)
    {
        var copy = TakeCopy(template);
        // Has to leave idle, or OnFrame could destroy it while it is in use. A copy that was never
        // given back is not in there, and nothing happens.
        idle.Remove(copy);
        copy.Object.SetParent(null);
        copy.Transform.Pose = pose;
        copy.Object.SetActive(true);
        if (copy.GetInChildren<PlayerController>() is { } player)
        {
            playerControllers.Add(player);
            OnPlayerSpawned?.Invoke(player);
        }

        return copy;
    }

    public void ReleaseInstance(NetObject netObject, bool isSceneObject)
    {
        // The copy may be inactive by now, so inactive children are searched too. Remove fails for
        // a player who is not listed, which keeps the event to one for each listing.
        if (netObject.GetInChildren<PlayerController>(includeInactive: true) is { } player && playerControllers.Remove(player))
            OnPlayerDestroyed?.Invoke(player);

        netObject.Object.SetActive(false);
        // An object of the scene is only switched off: it keeps its parent and place, and never
        // counts as idle.
        if (isSceneObject)
            return;

        netObject.Object.SetParent(poolRoot);
        netObject.Transform.Position = disablePosition;
        idle.Add(netObject);
    }

    /// <summary>Hundreds can come back at once, so what is too much goes one by one.</summary>
    protected override void OnFrame()
    {
        if (idle.Count <= MostIdle)
            return;

        var surplus = idle[0];
        idle.RemoveAt(0);
        // It leaves its template's list too, which would otherwise gather destroyed copies. Any
        // stops at the list that held it.
        _ = copies.Values.Any(list => list.Remove(surplus));
        surplus.Object.Destroy();
    }

    /// <summary>
    /// The narrowest setting wins: the template's own entry, then the first entry with a matching
    /// tag, then the general amount. A tag entry of 0 is an answer too, and leaves copies to be
    /// made on demand.
    /// </summary>
    private int AmountOf(Template template) =>
        poolAmountPerObjects.Find(entry => entry.obj == template)?.amount
        ?? poolAmountPerTags.Find(entry => template.Prototype.CompareTag(entry.GameTags))?.Amount
        ?? poolInitAmount;

    private NetObject TakeCopy(Template template)
    {
        var list = copies[template];
        // Lent copies are in this list as well, so only their state tells which one is free.
        if (list.Find(static copy => copy is { IsDestroyed: false, IsSpawned: false, Object.IsActive: false }) is { } free)
            return free;

        Log.Info($"Creating additional instance of {template}");
        list.Add(CreateCopy(template, list.Count));
        return list[^1];
    }

    private NetObject CreateCopy(Template template, int index)
    {
        // Starts out inactive, as TakeCopy takes only inactive copies for free.
        var copy = template.Instantiate(poolRoot, root => root.Inactive().At(disablePosition));
        copy.Name = template.Name + index;
        return copy.Require<NetObject>();
    }
}
