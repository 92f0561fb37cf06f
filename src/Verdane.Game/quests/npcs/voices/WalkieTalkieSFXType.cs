/*
 * Tells apart the intro, idle and outro sounds of a walkie-talkie.
 */
namespace Verdane.Game.Quests;

public enum WalkieTalkieSFXType
{
    Intro = 0,
    Idle = 1,
    Outro = 2,
}
