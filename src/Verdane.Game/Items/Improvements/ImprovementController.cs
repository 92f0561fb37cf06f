namespace Verdane.Game.Items;

/// <summary>Applies the effects of the equipped improvements to the local player.</summary>
public sealed class ImprovementController : Component
{
    [Wired] internal PlayerController playerController;
    [Wired] internal ImprovementsList allImprovements;
    [Wired] internal ListOfImprovements allBuffs;

    private bool isInitialized;

    private static IReadOnlyList<int> Equipped => PlayerSaveController.CurrentPlayerSave.GetEquippedImprovements();

    public void Init()
    {
        isInitialized = true;
        PlayerSaveController.OnImprovementChanged += ImprovementEquipmentChanged;
        ApplyAllEquippedImprovementsBuffs();
    }

    public void ApplyAllEquippedImprovementsBuffs()
    {
        foreach (var pointer in Equipped)
            ApplyEveryBuffFromItem(pointer);
    }

    public void ApplyEveryBuffFromItem(int pointer) => ApplyBuffFromItem(pointer, null);

    public void RemoveEveryBuffFromItem(int pointer)
    {
        foreach (var (type, strength) in EffectsOf(pointer))
            allBuffs.GetBuffLogic(type)?.Remove(strength, Object);
    }

    /// <summary>For a stat that has just been read afresh from the save, and so has lost what improvements had added.</summary>
    public void RefreshImprovementsBuff(BuffType bufftype)
    {
        // Before the start nothing has been added yet, and everything is about to be.
        if (!isInitialized)
            return;
        foreach (var pointer in Equipped)
            ApplyBuffFromItem(pointer, bufftype);
    }

    public void ImprovementEquipmentChanged(int pointer, bool equipped)
    {
        if (equipped)
            ApplyEveryBuffFromItem(pointer);
        else
            RemoveEveryBuffFromItem(pointer);

        // Sums and shares of the maximum health come off true only in the reverse of the order in which they went on.
        if (playerController.IsMine)
            playerController.Health.UpdateFromSaveMaxHp();
    }

    protected override void OnStart() => Init();

    protected override void OnDestroy() => PlayerSaveController.OnImprovementChanged -= ImprovementEquipmentChanged;

    private void ApplyBuffFromItem(int pointer, BuffType? onlyType)
    {
        foreach (var (type, strength) in EffectsOf(pointer).Where(effect => onlyType is null || effect.Type == onlyType))
            allBuffs.GetBuffLogic(type)?.Apply(strength, Object);
    }

    private List<(BuffType Type, float Strength)> EffectsOf(int pointer) =>
        playerController.IsMine && PlayerSaveController.GetItemByPointer(pointer) is { } record
            && allImprovements.GetItemById(record.Id) is { } data
            ? data.Effects.ConvertAll(effect => (effect.Type, data.GetEffectValue(effect, record.Rarity)))
            : [];
}
