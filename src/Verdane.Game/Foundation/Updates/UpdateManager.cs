/*
 * Shares update work out over frames. Updaters register through AddCallbackTarget and land in the
 * group that matches their tag; each frame every group runs its next few and remembers in Iterator
 * where to go on. A tag without a group is logged, and the call then does nothing.
 */
namespace Verdane.Game.Foundation;

/// <summary>Runs a fixed number of each group's updaters a frame, in turn.</summary>
public sealed class UpdateManager : SceneSingleton<UpdateManager>, IAutoFindSingleton
{
    internal List<UpdateGroup> updateGroups = [];

    public void AddCallbackTarget(IUpdater updater) => GroupOf(updater)?.Updaters.Add(updater);

    /// <summary>
    /// The group is looked up by the updater's present tag, so the tag must be the same as when it
    /// was added.
    /// </summary>
    public void RemoveCallbackTarget(IUpdater updater) => GroupOf(updater)?.Updaters.Remove(updater);

    protected override void OnFrame()
    {
        foreach (var group in updateGroups)
            group.Run();
    }

    private UpdateGroup? GroupOf(IUpdater updater)
    {
        var group = updateGroups.FindBy(static group => group.Tag, updater.UpdateTag);
        if (group is null)
            Log.Error($"There is no update group for {updater.UpdateTag}.", this);
        return group;
    }

    public sealed class UpdateGroup(UpdateTag tag, int indexesPerFrame)
    {
        public UpdateTag Tag { get; } = tag;

        public int IndexesPerFrame { get; } = indexesPerFrame;

        public int Iterator { get; set; }

        internal List<IUpdater> Updaters { get; } = [];

        internal void Run()
        {
            // An updater may add or remove updaters, itself included.
            for (var calls = Math.Min(IndexesPerFrame, Updaters.Count); calls > 0 && Updaters.Count > 0; calls--)
            {
                // With 5 updaters and 2 per frame, successive frames run 0 and 1, then 2 and 3,
                // then 4 and 0.
                if (Iterator >= Updaters.Count)
                    Iterator = 0;
                Updaters[Iterator++].ExecuteUpdate();
            }
        }
    }
}
