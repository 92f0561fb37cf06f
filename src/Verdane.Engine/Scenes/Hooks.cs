namespace Verdane.Engine.Scenes;

/// <summary>The hooks for which a component is visited only if its type overrides them.</summary>
[Flags]
internal enum Hooks
{
    None = 0,
    Start = 1 << 0,
    PhysicsStep = 1 << 1,
    Frame = 1 << 2,
    LateFrame = 1 << 3,
    BeforeRender = 1 << 4,
}
