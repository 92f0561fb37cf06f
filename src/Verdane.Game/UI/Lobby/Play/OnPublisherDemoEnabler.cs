namespace Verdane.Game.UI;

/// <summary>Shows and hides what is different in a demo for publishers.</summary>
public sealed class OnPublisherDemoEnabler : Component
{
    internal List<GameObjectState> objectsToEnable = [];

    protected override void OnCreate()
    {
        if (GlobalSettings.applicationSettings.IsPublisherDemo)
            objectsToEnable.ForEach(state => state.Object.SetActive(state.ShouldEnable));
    }

    public sealed record GameObjectState(SceneObject Object, bool ShouldEnable);
}
