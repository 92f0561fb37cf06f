namespace Verdane.Game.Items;

/// <summary>Drops an enemy's loot. Every peer drops for its own player, so nobody sees or takes another's.</summary>
public sealed class LootDropper : Component
{
    [Wired] internal LootDropBase LootContainer;

    /// <summary>What an enemy leaves in place of its kind's loot when it is a boss.</summary>
    internal LootDropBase? bossLoot;

    [Wired] internal EnemyStats health;
    [Wired] internal HitsHistoryController hitsHistoryController;
    internal Vector3 dropOffset = new(0, 1, 0);

    /// <summary>Whether a player's loot goes by their share of the damage. Otherwise only the killing blow counts.</summary>
    internal bool isLootSharedbaseOnDamage = true;

    internal List<IEffect> dropEffect = [];

    private float damageFromLocalPlayer;

    /// <summary>Not raised for the loot that skills add.</summary>
    public event Action<SceneObject>? OnDrop;

    public EnemyStats Victim => health;

    public HitsHistoryController HitsHistory => hitsHistoryController;

    public void AddLocalDamage(DamageInfo damageInfo)
    {
        if (damageInfo.IsFromLocalPlayer)
            damageFromLocalPlayer += damageInfo.damage;
    }

    public void DropLoot(DamageInfo damageInfo)
    {
        var source = health.IsBoss && bossLoot is not null ? bossLoot : LootContainer;
        var loot = source.GetLoot(hitsHistoryController, health, LocalShare(damageInfo));
        foreach (var template in loot)
        {
            var copy = DropItem(template);
            OnDrop?.Invoke(copy);
        }

        foreach (var bonus in BonusLootProvider.Instance.GetBonusLoot(loot, this, damageInfo))
        {
            var dropped = DropItem(bonus.Collectible);
            if (bonus.CustomItemsToGather is { Count: > 0 } items)
                dropped.Require<ItemsListComponent>().Replace(items);
        }
    }

    public SceneObject DropItem(Template template)
    {
        var item = ItemPrefabsCollection.Instance.GetItemInstance(template.Get<ItemBehavior>().ItemId);
        item.Transform.Pose = new Pose(Transform.Position + dropOffset, Transform.Rotation);
        item.ItemPhysics.SetGravity(true);
        foreach (var droppable in item.Object.GetAll<IDroppableItem>())
            droppable.OnItemDrop(fromInventory: false, droppedAmount: 1);
        item.GetInChildren<DropIndicator>()?.ActivateIndicator();
        foreach (var effect in dropEffect)
            effect.RunEffect(item.Transform);
        return item.Object;
    }

    protected override void OnCreate()
    {
        health.OnReceiveDamage += AddLocalDamage;
        health.OnDeath += DropLoot;
    }

    protected override void OnEnable() => damageFromLocalPlayer = 0;

    private float LocalShare(DamageInfo killingBlow)
    {
        if (isLootSharedbaseOnDamage)
            return Scalar.Clamp01(damageFromLocalPlayer / health.MaxHp);
        return killingBlow.IsFromLocalPlayer ? 1 : 0;
    }
}
