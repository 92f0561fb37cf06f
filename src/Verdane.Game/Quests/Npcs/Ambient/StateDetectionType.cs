namespace Verdane.Game.Quests;

/// <summary>Which ends of a state are reported.</summary>
public enum StateDetectionType
{
    Both = 0,
    OnEnter = 1,
    OnExit = 2,
}
