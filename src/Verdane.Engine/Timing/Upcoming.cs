namespace Verdane.Engine.Timing;

/// <summary>Makes things on a spare core, one after another, so that no frame waits for them.</summary>
public sealed class Upcoming<T>
    where T : class
{
    private Task<T>? making;

    public bool IsIdle => making is null;

    public void Make(Func<T> make) => making = Task.Run(make);

    /// <summary>Hands out what is made, and is free for the next.</summary>
    /// <param name="waits">Whether to wait until it is made, rather than return null.</param>
    public T? Take(bool waits = false)
    {
        if (making is not { } made || !(waits || made.IsCompleted))
            return null;

        making = null;
        return made.GetAwaiter().GetResult();
    }
}
