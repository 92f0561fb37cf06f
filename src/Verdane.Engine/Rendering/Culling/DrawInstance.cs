using System.Runtime.InteropServices;

namespace Verdane.Engine.Rendering;

/// <summary>One copy of a mesh, in the layout the device reads.</summary>
[StructLayout(LayoutKind.Sequential)]
public readonly struct DrawInstance
{
    public DrawInstance(in Matrix4x4 toWorld, Color tint, Color flash)
    {
        ToWorld = AffineRows.From(toWorld);
        Tint = (tint * 0.5f).Packed;
        Flash = flash.Packed;
        Style = (ToWorld.IsMirrored ? DrawStyle.Mirrored : 0) | (tint.A < 1 ? DrawStyle.Fading : 0);
    }

    public AffineRows ToWorld { get; }

    /// <summary>Red, green and blue are halved, so that a tint can brighten.</summary>
    public uint Tint { get; }

    public uint Flash { get; }

    /// <summary>Where its bones start in <see cref="DrawList.Bones"/>.</summary>
    public float FirstBone
    {
        get;
        init
        {
            field = value;
            Style |= DrawStyle.Skinned;
        }
    }

    public DrawStyle Style { get; init; }
}
