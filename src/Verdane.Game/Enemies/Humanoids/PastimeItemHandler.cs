namespace Verdane.Game.Enemies;

/// <summary>Puts an enemy's weapon away while it is busy with something else in its hand.</summary>
public sealed class PastimeItemHandler : Component
{
    [Wired] internal HumanoidEnemy enemy;
    [Wired] internal SceneObject weapons;
    internal List<(POIActions Action, SceneObject Item)> items = [];

    private POIActions shown;

    protected override void OnFrame()
    {
        var action = enemy.isBusy ? enemy.poiAction : POIActions.None;
        if (action == shown)
            return;

        shown = action;
        weapons.SetActive(true);
        foreach (var (use, item) in items)
        {
            item.SetActive(use == action);
            if (use == action)
                weapons.SetActive(false);
        }
    }
}
