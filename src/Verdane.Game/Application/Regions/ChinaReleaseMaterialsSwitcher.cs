/*
 * Gives each visual the whole material list of the release, then empties the other list, so a
 * later Apply for the other release would assign an empty one.
 */
namespace Verdane.Game.Application;

/// <summary>The materials of models that differ between the releases.</summary>
public sealed class ChinaReleaseMaterialsSwitcher : ChinaReleaseSwitcher
{
    internal List<ChinaSwitcherDataList<Visual, Material>> materialsInRenderersToChange = [];

    /// <inheritdoc cref="ChinaReleaseEnemySpawnerChanger.RemoveReferences"/>
    public void RemoveReferences(bool isChineseRelease) =>
        materialsInRenderersToChange.ForEach(entry => entry.Version(!isChineseRelease).Clear());

    public override void Apply(bool isChineseRelease)
    {
        foreach (var entry in materialsInRenderersToChange)
            entry.Component.Materials = entry.Version(isChineseRelease);
        // Comes last and clears only the unused form, which must not be the same list object.
        RemoveReferences(isChineseRelease);
    }
}
