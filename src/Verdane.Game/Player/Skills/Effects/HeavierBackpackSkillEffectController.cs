namespace Verdane.Game.Player;

/// <summary>Tells of the room that the skill adds to the backpack, which works it out from the character's record.</summary>
public sealed class HeavierBackpackSkillEffectController : SkillEffect
{
    public override void ApplyEffect(int tier) => BackpackController.Instance.RefreshRoom();

    public override float GetValue(int tier) => BackpackController.Instance.RoomOfTier(tier);
}
