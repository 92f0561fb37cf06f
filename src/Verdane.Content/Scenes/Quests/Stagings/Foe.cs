namespace Verdane.Content.Scenes;

/// <summary>The enemies that the story sends.</summary>
public enum Foe
{
    Basic,
    Sprinter,
    Crawler,
    Armored,
    Spitter,
    Colossus,
    Boss,
    Prisoner,
    Raider,
    Bear,
}
