namespace Verdane.Game.Pellam;

/// <summary>A bolt that can lock back on an empty gun.</summary>
public class PLMGunBolt : PLMGunPart
{
    public bool IsPushedBack { get; set; }

    public virtual void PushBack()
    {
        Transform.LocalPosition = BackwardPosition;
        IsPushedBack = true;
    }
}
