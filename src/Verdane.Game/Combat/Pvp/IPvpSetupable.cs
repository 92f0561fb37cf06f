namespace Verdane.Game.Combat;

/// <summary>Something that behaves differently in a PVP room, and is told so when one starts.</summary>
public interface IPvpSetupable
{
    void SetupForPvp();
}
