namespace Verdane.Game.Quests;

/// <summary>Gives the local character one kind of thing, and shows it in reward lists.</summary>
public abstract class RewardGiver : DataAsset, IListItemDisplayable
{
    internal int amount;
    internal Sprite? image;
    internal Sprite? icon;
    internal float multiplier = 1;
    internal string nameLocalizationKey = "";

    /// <summary>Notifications use its text as a format, with the amount as "{0}".</summary>
    internal string descriptionLocalizationKey = "";
    internal FontMaterialId? amountFontMaterialId;
    internal int starsNum;

    public static event Action<RewardGiver, RewardSource>? OnRewardGive;

    public int Amount { get => amount; set => amount = value; }
    public float Multiplier => multiplier;
    public int StarsNum => starsNum;
    public FontMaterialId? AmountFontMaterialId => amountFontMaterialId;
    public string Description => LocalizationController.Text(descriptionLocalizationKey);

    public virtual Sprite? Image { get => image; set => image = value; }
    public virtual Sprite? Icon { get => icon; set => icon = value; }
    public virtual string Name => LocalizationController.Text(nameLocalizationKey);
    public virtual int Id => 0;
    public virtual RarityType Rarity => RarityType.Common;

    /// <summary>Gives that many, whatever <see cref="Amount"/> is, and announces nothing.</summary>
    public abstract void GiveCustomReward(int customAmount);

    public virtual void GiveReward(RewardSource source, RewardModifiers rewardModifiers) => GiveCustomReward(Amount);

    /// <summary>Lets a giver that rotates through several things pick the one for this turn.</summary>
    public virtual void Setup(int cycle)
    {
    }

    public virtual string GetDescription() => $"{Amount}";

    public virtual string GetName() => GetDescription();

    public Sprite? GetImage() => Image;

    public Sprite? GetIcon() => Icon;

    public virtual void CopyValues(RewardGiver other) =>
        (image, icon, amount, multiplier, starsNum) = (other.image, other.icon, other.amount, other.multiplier, other.starsNum);

    public int CompareTo(IListItemDisplayable? other) => IListItemDisplayable.Compare(this, other);

    protected void Announce(RewardSource source) => OnRewardGive?.Invoke(this, source);
}
