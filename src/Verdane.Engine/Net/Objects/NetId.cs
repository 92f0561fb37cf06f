namespace Verdane.Engine.Net;

/// <summary>Names a networked object on every peer; <see cref="NetRunner.Find"/> resolves it. The default value is no object.</summary>
public readonly record struct NetId(uint Value)
{
    public static NetId None => default;

    public bool IsNone => Value == 0;

    public override string ToString() => $"#{Value:X}";
}
