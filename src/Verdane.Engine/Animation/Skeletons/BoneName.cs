namespace Verdane.Engine.Animation;

/// <summary>Names a bone or any other animated child. Written as a string or as a <see cref="BodyBone"/>.</summary>
public readonly record struct BoneName(string Text)
{
    /// <summary>The animated object itself.</summary>
    public static readonly BoneName Self = new("");

    private static readonly string[] BodyBoneNames = Enum.GetNames<BodyBone>();

    public static implicit operator BoneName(string text) => new(text);

    public static implicit operator BoneName(BodyBone bone) => new(BodyBoneNames[(int)bone]);

    public override string ToString() => Text;
}
