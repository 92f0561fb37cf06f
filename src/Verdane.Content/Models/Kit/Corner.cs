namespace Verdane.Content.Models;

/// <summary>One corner of one triangle while a model is being built.</summary>
public struct Corner(Vector3 position, Color color)
{
    public Vector3 Position = position;
    public Color Color = color;

    /// <summary>How much of its colour the corner gives off as light, from 0 to 1.</summary>
    public float Glow;

    /// <summary>How far its normal leans to the average of those of other smooth corners at the same position, from 0 to 1.</summary>
    public float Smoothness;

    /// <summary>Whether the sun shines through it.</summary>
    public bool IsClear;

    public BoneBlend Bones;
}
