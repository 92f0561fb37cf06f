namespace Verdane.Game.Player;

/// <summary>Holds once the character has reached a level.</summary>
public sealed class PlayerLevelCondition : Component, IConditional, IAdditionalSkillData
{
    internal int requiredPlayerLevel;

    public bool CheckCondition() => PlayerSaveController.CurrentPlayerSave.Level >= requiredPlayerLevel;

    public float GetValue() => requiredPlayerLevel;
}
