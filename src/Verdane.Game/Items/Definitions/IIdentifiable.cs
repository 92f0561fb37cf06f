namespace Verdane.Game.Items;

/// <summary>Data that is referred to by an id.</summary>
public interface IIdentifiable
{
    int Id { get; }

    IdType IdType { get; }
}
