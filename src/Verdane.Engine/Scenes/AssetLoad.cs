namespace Verdane.Engine.Scenes;

/// <summary>One user's hold on a referenced asset.</summary>
public sealed class AssetLoad<T> : Operation where T : class
{
    private readonly AssetReference<T> reference;
    private bool isReleased;

    internal AssetLoad(AssetReference<T> reference)
    {
        this.reference = reference;
        Scheduler.Current.Start(null, Load());
    }

    /// <summary>Null until the load is done, and again once it is released.</summary>
    public T? Result { get; private set; }

    public void Release()
    {
        if (Result is not null)
            reference.Release();
        Result = null;
        isReleased = true;
    }

    private IEnumerator<Wait> Load()
    {
        yield return Wait.Frame;
        try
        {
            if (isReleased)
                yield break;
            var asset = reference.Acquire();

            // Virtual time would race ahead of real work, and no two runs would be alike.
            if (App.Options.VirtualClock)
                asset.GetAwaiter().GetResult();
            yield return Wait.For(asset);
            if (isReleased)
                reference.Release();
            else
                Result = asset.GetAwaiter().GetResult();
        }
        finally
        {
            // Nobody waits for ever for what could not be made.
            Complete();
        }
    }
}
