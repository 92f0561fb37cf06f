namespace Verdane.Game.Items;

/// <summary>A grade of equipment.</summary>
public enum Tier
{
    Tier_1 = 0,
    Tier_2 = 1,
    Tier_3 = 2,
    Tier_4 = 3,
    Tier_5 = 4,
    Tier_6 = 5,
}
