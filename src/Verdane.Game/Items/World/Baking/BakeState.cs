namespace Verdane.Game.Items;

/// <summary>How far food has got over the fire.</summary>
public enum BakeState
{
    Raw = 0,
    Baked = 1,
    Burned = 2,
}
