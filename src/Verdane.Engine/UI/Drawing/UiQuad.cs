using System.Runtime.InteropServices;

namespace Verdane.Engine.UI;

/// <summary>One parallelogram of the UI in its canvas's space, laid out as the ten vectors that the shader reads.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct UiQuad
{
    /// <summary>A rounded box. <see cref="Source"/> is measured from its middle.</summary>
    public const float Box = 0;

    /// <summary>A shape from the <see cref="ShapeAtlas"/>. <see cref="Source"/> is in texels.</summary>
    public const float Shape = 1;

    /// <summary>A part of the batch's texture.</summary>
    public const float Picture = 2;

    public Vector3 Origin;
    public float Kind;
    public Vector3 Across;
    public float ClipRadius;
    public Vector3 Up;

    /// <summary>How far the edge is blurred.</summary>
    public float Softness;

    /// <summary>Left, bottom, right and top of what is sampled.</summary>
    public Vector4 Source;
    public Color Top;
    public Color Bottom;
    public Color Border;
    public Vector4 Clip;

    /// <summary>Half the width and height, corner radius and border width of a box; for a shape, W is how much it swells.</summary>
    public Vector4 Form;

    /// <summary>The start and the length of the visible sector, in turns clockwise from the top; Z is 1 for a cut-out.</summary>
    public Vector4 Sector;
}
