namespace Verdane.Content.Models;

/// <summary>The hands that a player sees as their own. They take the skin tone of the survivor.</summary>
public static class HandModels
{
    public static readonly HandModel Right = new(isLeft: false);
    public static readonly HandModel Left = new(isLeft: true);

    public static HandModel For(bool isLeft) => isLeft ? Left : Right;
}
