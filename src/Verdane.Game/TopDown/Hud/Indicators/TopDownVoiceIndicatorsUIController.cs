/*
 * Keeps one pooled name label for each player who is speaking. The static speaking event adds or
 * removes a label, and the removal of a player's record takes away what is left. Both events are
 * static, so OnDestroy has to detach from them.
 */
namespace Verdane.Game.TopDown;

/// <summary>Lists the players who are speaking.</summary>
public sealed class TopDownVoiceIndicatorsUIController : Component
{
    [Wired] internal Template indicatorPrefab;
    [Wired] internal SceneObject indicatorParent;
    internal int maxIndicatorPrefabCreated = 5;

    /// <summary>
    /// Keyed by the record, so a repeated speaking event finds the entry and takes no second label
    /// from the pool.
    /// </summary>
    private readonly Dictionary<IPlayerCustomProperties, SceneObject> activeIndicators = [];

    private PoolWrapper IndicatorsPool =>
        field ??= new(indicatorPrefab, maxIndicatorPrefabCreated, maxIndicatorPrefabCreated, indicatorParent);

    protected override void OnStart()
    {
        PlayerCustomPropertiesController.OnPlayerIsSpeakingChange += OnSpeakingChanged;
        PlayerCustomPropertiesController.OnCustomPropertiesRemove += Remove;
    }

    protected override void OnDestroy()
    {
        PlayerCustomPropertiesController.OnPlayerIsSpeakingChange -= OnSpeakingChanged;
        PlayerCustomPropertiesController.OnCustomPropertiesRemove -= Remove;
    }

    private void OnSpeakingChanged(PlayerId player, IPlayerCustomProperties record)
    {
        if (!record.IsSpeaking)
        {
            Remove(record);
        }
        else if (!activeIndicators.ContainsKey(record))
        {
            activeIndicators[record] = IndicatorsPool.GetFromPool();
            activeIndicators[record].Require<TopDownVoiceIndicator>().SetPlayerName(record.Nickname);
        }
    }

    private void Remove(IPlayerCustomProperties record)
    {
        // Reached both when speech ends and when the record goes. Whichever comes second finds no
        // entry, so a label is returned once.
        if (activeIndicators.Remove(record, out var indicator))
            IndicatorsPool.ReturnToPool(indicator);
    }
}
