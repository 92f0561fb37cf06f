namespace Verdane.Game.Quests;

/// <summary>The speaking characters. A name is also the end of the text key of the character's display name.</summary>
public enum NPCName
{
    Riley = 0,
    Camila = 1,
    Jack = 2,
    Antonio = 3,
    Madison = 4,
    Max = 5,
    Mike = 6,
    Nathan = 7,
    FatherJoe = 8,
    Survivor = 9,
    Christie = 10,
    Bill = 11,
}
