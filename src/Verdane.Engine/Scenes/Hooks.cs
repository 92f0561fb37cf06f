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
    TriggerEnter = 1 << 5,
    TriggerStay = 1 << 6,
    TriggerExit = 1 << 7,
    ContactEnter = 1 << 8,
    ContactStay = 1 << 9,
    ContactExit = 1 << 10,
    Discard = 1 << 11,
}
