namespace Verdane.Game.Hud;

/// <summary>Recognises one cause of death, and names it.</summary>
public interface IDeathSourceInfo
{
    bool GetIsItThisSource(DamageInfo damageInfo);

    string GetInfo(DamageInfo damageInfo);
}
