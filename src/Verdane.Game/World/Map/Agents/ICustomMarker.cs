namespace Verdane.Game.World;

/// <summary>The behaviour of one icon or indicator.</summary>
public interface ICustomMarker
{
    /// <summary>What is moved and turned.</summary>
    Transform MarkerTransform { get; }

    /// <summary>Binds the icon to a registered object.</summary>
    void Setup(Transform obj);

    /// <summary>Called after every placement.</summary>
    void Adjust(Transform target);

    void ChangeVisually(bool visible);
}
