namespace Verdane.Game.Items;

/// <summary>The second use button: it eats, drinks or applies one chosen item straight from the backpack.</summary>
public sealed class ConsumableItemController : SceneSingleton<ConsumableItemController>
{
    /// <summary>The button rounds down, and would otherwise show 0 for the last second.</summary>
    private const float TimerZeroDisplayCorrection = 1;

    private const int Nothing = 0;

    [Wired] internal ItemsCollection listOfItems;
    internal float cooldownDuration;

    private float cooldownTimeFinish;

    public event Action<int>? OnCurrentConsumableItemChangeEvent;

    /// <summary>0 when nothing is chosen. The choice is kept in the character's save.</summary>
    public int CurrentConsumableItemId
    {
        get => PlayerSaveController.HasPlayerCharacterLoaded ? PlayerSaveController.CurrentPlayerSave.CurrentConsumableItemId : Nothing;
        set => PlayerSaveController.CurrentPlayerSave.CurrentConsumableItemId = value;
    }

    public float CooldownLeft => cooldownTimeFinish - Time.Now;

    protected override bool DontDestroySingletonOnLoad => true;

    public static bool IsConsumable(Item item) => item.Type is ItemType.Food or ItemType.Potion or ItemType.FoodNotEdible;

    public void UseConsumableItem()
    {
        // A key or a gamepad can ask while the button on the screen is locked.
        if (CooldownLeft > 0)
            return;

        var backpack = BackpackController.Instance;
        var player = PlayerIdentity.LocalPlayerInstance;
        if (!listOfItems.GetItem(CurrentConsumableItemId, out var item) || !IsConsumable(item) || backpack.GetAmountOfItem(item.Id) < 1
            || player is null || item.ConsumableData?.Use(player.Object, item.ItemEffects.FirstOrDefault()) != true)
        {
            Log.Warning("Consumable item is not choosen or can not be used!", this);
            return;
        }

        backpack.RemoveItem(item, 1);
        TryEquipConsumableItem(item.Id);
        StartRoutine(CoolDown());
        player.Get<PlayerIdentity>()?.RunEffectRPCCall(EffectTag.Consumable);
    }

    /// <summary>Puts an item on the button until it runs out or the next one is picked up.</summary>
    public void SetNewConsumableItem(int itemId)
    {
        CurrentConsumableItemId = itemId;
        ShowButton(itemId);
        OnCurrentConsumableItemChangeEvent?.Invoke(itemId);
    }

    /// <summary>Keeps the item chosen for as long as the backpack holds any.</summary>
    public void TryEquipConsumableItem(int id)
    {
        CurrentConsumableItemId = BackpackController.Instance.HasItem(id) ? id : Nothing;
        StartRoutine(ShowButtonNextFrame());
    }

    /// <summary>An id of 0 stands for the chosen item.</summary>
    public void ShowButton(int itemId = Nothing)
    {
        if (HUDManager.Controls is not { } hud)
            return;
        if (listOfItems.GetItem(itemId == Nothing ? CurrentConsumableItemId : itemId, out var item))
            hud.ChangeSecondUseButtonIcon(item.GetIcon(), BackpackController.Instance.GetAmountOfItem(item.Id));
        var isChosen = CurrentConsumableItemId != Nothing;
        hud.EnableSecondaryUseButton(isChosen);
        hud.SetSecondaryInteractionCooldown(CooldownLeft, isChosen && CooldownLeft > 0);
    }

    protected override void OnStart()
    {
        BackpackController.Instance.OnItemAdd += OnItemAdded;
        BackpackController.Instance.OnItemRemove += OnItemRemoved;
        ShowButton();
    }

    protected override void OnDestroy()
    {
        BackpackController.Current?.OnItemAdd -= OnItemAdded;
        BackpackController.Current?.OnItemRemove -= OnItemRemoved;
        base.OnDestroy();
    }

    /// <summary>A canteen stays off the button, which would use up the whole of it with one press.</summary>
    private void OnItemAdded(Item item, int amount, RarityType rarity, RewardModifiers modifiers)
    {
        if (IsConsumable(item) && !item.HasUseQuantity)
            SetNewConsumableItem(item.Id);
    }

    /// <summary>The count on the button also follows what is sold, stored or eaten from the hand.</summary>
    private void OnItemRemoved((ItemSaveData itemSave, Item itemData) owned, int amount)
    {
        if (owned.itemData.Id == CurrentConsumableItemId)
            TryEquipConsumableItem(owned.itemData.Id);
    }

    private IEnumerator<Wait> ShowButtonNextFrame()
    {
        yield return Wait.Frame;
        ShowButton();
    }

    private IEnumerator<Wait> CoolDown()
    {
        HUDManager.Controls?.SetSecondaryInteractionCooldown(cooldownDuration + TimerZeroDisplayCorrection, true);
        cooldownTimeFinish = Time.Now + cooldownDuration;
        yield return Wait.Seconds(cooldownDuration);
        HUDManager.Controls?.SetSecondaryInteractionCooldown(0, false);
    }
}
