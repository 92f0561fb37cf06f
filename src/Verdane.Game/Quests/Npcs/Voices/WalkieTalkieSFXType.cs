namespace Verdane.Game.Quests;

/// <summary>The radio's noises before, during and after a call.</summary>
public enum WalkieTalkieSFXType
{
    Intro = 0,
    Idle = 1,
    Outro = 2,
}
