namespace Verdane.Game.Foundation;

/// <summary>The game's scenes. Those ending in _GS are loaded on top of a map scene.</summary>
public enum SceneName
{
    SplashScreen = 0,
    MainMenu = 1,
    GameCannion = 2,
    Tutorial = 3,
    ApocalypticTown = 4,
    CanyonNightmare = 5,
    HomeCity = 10,
    CityCenter_GS = 11,
    Capitol_GS = 12,
    Slums_GS = 13,
    PunkCity_GS = 14,
    CrossingsHomeCity = 15,
    Tutorial_GS = 16,
    VRCanyon = 20,
    Verdane = 21,
    Verdane_PC_GS = 22,
    Verdane_AND_GS = 23,
    Alien = 30,
    DevTest = 69,
    DevTestRoad_GS = 70,
    DevTestPlayer_GS = 71,
    DevTestEnemy_GS = 72,
    DevSplashScreen = 73,
}
