namespace Verdane.Game.Foundation;

/// <summary>An asset that saves and other data refer to by a number, unique among the assets of type <typeparamref name="T"/>.</summary>
public abstract class AutoIdAsset<T> : DataAsset where T : AutoIdAsset<T>
{
    internal int id;

    public virtual int Id => id;
}
