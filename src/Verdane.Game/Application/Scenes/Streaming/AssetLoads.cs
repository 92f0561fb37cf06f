namespace Verdane.Game.Application;

/// <summary>The assets of one kind that a location holds, each loaded once however often it is referred to.</summary>
internal sealed class AssetLoads<T> where T : class
{
    private readonly Dictionary<string, AssetLoad<T>> loads = [];

    public T? this[AssetReference<T>? reference] => reference is null ? null : loads.GetValueOrDefault(reference.Id)?.Result;

    /// <summary>Starts one load a frame, and ends when all are done.</summary>
    public IEnumerator<Wait> Load(IEnumerable<AssetReference<T>?> references)
    {
        foreach (var reference in references)
        {
            if (reference is not { Id.Length: > 0 } || loads.ContainsKey(reference.Id))
                continue;
            loads[reference.Id] = reference.Load();
            yield return Wait.Frame;
        }

        foreach (var load in loads.Values)
            yield return load;
    }

    public void Release()
    {
        foreach (var load in loads.Values)
            load.Release();
        loads.Clear();
    }
}
