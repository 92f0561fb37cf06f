namespace Verdane.Game.Pellam;

/// <summary>When in a frame a tracked object is moved.</summary>
public enum UpdateType
{
    UpdateAndBeforeRender = 0,
    Update = 1,
    BeforeRender = 2,
}
