namespace Verdane.Game.Combat;

/// <summary>A mark whose spray starts anew each time it is used.</summary>
public sealed class BloodDecal : Decal
{
    public override void Enable(bool toEnable)
    {
        decalObject.SetActive(false);
        base.Enable(toEnable);
        decalObject.SetActive(toEnable);
    }
}
