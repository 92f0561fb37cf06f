namespace Verdane.Engine.Navigation;

/// <summary>A filled part of a column.</summary>
internal struct Stretch(float bottom, float top, bool isGentle)
{
    public float Bottom = bottom;
    public float Top = top;

    /// <summary>The highest surface in it that is not too steep to stand on.</summary>
    public float GentleTop = isGentle ? top : float.NegativeInfinity;

    public int Above;

    public void Absorb(in Stretch other)
    {
        Bottom = float.MinNative(Bottom, other.Bottom);
        Top = float.MaxNative(Top, other.Top);
        GentleTop = float.MaxNative(GentleTop, other.GentleTop);
    }
}
