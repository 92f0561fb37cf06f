namespace Verdane.Game.Hud;

/// <summary>A wheel's pointer in the world.</summary>
public sealed class SelectionPointer : SelectionPointerBase
{
    internal Visual? renderer;

    public override void SetColor(Color color) => (renderer ??= Require<Visual>()).Tint = color;
}
