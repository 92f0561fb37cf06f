namespace Verdane.Game.Pellam;

/// <summary>Tells of its object's end, unless the whole scene ends with it.</summary>
public class PLMDestroyListener : Component
{
    public PLMDestroyedEvent Destroyed { get; } = new();

    protected override void OnDestroy()
    {
        if (!Stage.ActiveScene.IsLoaded)
            return;
        Destroyed.Raise(this);
        Destroyed.Clear();
    }
}
