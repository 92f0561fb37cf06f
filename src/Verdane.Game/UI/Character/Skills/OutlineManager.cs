namespace Verdane.Game.UI;

/// <summary>A ring around a skill, with one part for each tier.</summary>
public sealed class OutlineManager : Component
{
    internal List<Image> outlineParts = [];
    internal Color activeOutlineColor;
    internal Color possibleToActiveOutlineColor;
    internal Color impossibleToActiveOutlineColor;

    /// <summary>Shows the ring that has as many parts as the cell's skill has tiers, and hides the others.</summary>
    public static void ChooseRing(SkillCell cell, List<OutlineManager> rings) =>
        rings.ForEach(ring => ring.Object.SetActive(ring.GetPartsCount() == cell.PlayerSkill.maxTier));

    public int GetPartsCount() => outlineParts.Count;

    public void SetOutlineColor(bool possibleToLearn, int learntTier)
    {
        var unlearned = possibleToLearn || learntTier >= 1 ? possibleToActiveOutlineColor : impossibleToActiveOutlineColor;
        foreach (var (index, part) in outlineParts.Index())
            part.Color = index < learntTier ? activeOutlineColor : unlearned;
    }
}
