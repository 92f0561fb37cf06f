namespace Verdane.Engine.Scenes;

/// <summary>Borrows an empty list for a <c>using</c> block: scratch space without allocation, safe in re-entrant code.</summary>
public readonly struct ListLease<T> : IDisposable
{
    [ThreadStatic]
    private static Stack<List<T>>? spare;

    private ListLease(List<T> list) => List = list;

    public List<T> List { get; }

    public static ListLease<T> Take() => new(spare is { Count: > 0 } ? spare.Pop() : []);

    public void Dispose()
    {
        List.Clear();
        (spare ??= new Stack<List<T>>()).Push(List);
    }
}
