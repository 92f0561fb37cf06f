/*
 * Rolls anew on each enable and shows one random head of the current season if the roll is within
 * ChanceToEnableAnyHead. Disabling hides that season's heads again, so an enemy that is reused
 * does not carry its former head along.
 */
namespace Verdane.Game.World;

/// <summary>May give an enemy one of the season's heads each time it appears.</summary>
public sealed class SeasonEventZombieHeads : Component
{
    internal List<HeadsInfo> heads = [];

    private HeadsInfo? chosen;

    protected override void OnEnable()
    {
        chosen = heads.Find(info => info.SeasonEventType == SeasonEventDetector.CurrentSeasonType);
        if (chosen is { Heads.Count: > 0 } && Rng.Value() <= chosen.ChanceToEnableAnyHead)
            Rng.Pick(chosen.Heads).SetActive(true);
    }

    protected override void OnDisable() => chosen?.Heads.ForEach(head => head.SetActive(false));

    public sealed record HeadsInfo(SeasonEventType SeasonEventType, float ChanceToEnableAnyHead, List<SceneObject> Heads);
}
