namespace Verdane.Game.World;

/// <summary>The map's image. It converts between the world and its own space, whose origin is its centre.</summary>
public sealed class MapMarkersPlacer : Component, IMarkersPlacer
{
    private Vector2 mapZero;
    private UiCanvas? canvas;

    /// <summary>The image's size at a zoom of 1.</summary>
    public Vector2 OriginUISize { get; private set; }

    /// <summary>The extent of the world that the image covers.</summary>
    public Vector2 MapSize
    {
        get;
        set
        {
            if (value.X == 0 || value.Y == 0)
                Log.Error("You set MapSize to zero! Just Why?????", this);
            else
                field = value;
        }
    } = Vector2.One;

    public UiRect RectTransform => field ??= UiRect.Of(Object);

    public Vector2 HalfSize { get; private set; }

    /// <summary>A map in the world may be turned and tilted.</summary>
    private Quaternion Upright => (canvas ??= GetInParents<UiCanvas>(includeInactive: true))?.Transform.Rotation ?? Quaternion.Identity;

    public void Init(Sprite? mapImage, Vector2 offsetFromZero, Vector2 offsetToEnd)
    {
        OriginUISize = RectTransform.Size;
        Require<Image>().Sprite = mapImage;
        mapZero = offsetFromZero;
        MapSize = offsetToEnd;
        SetSize(OriginUISize);
    }

    public void SetSize(Vector2 size)
    {
        SetAspectRatioFromSprite(Require<Image>(), size);
        AdjustValues();
    }

    public void PlaceOnMap(Transform target, Transform icon, ICustomMarker? marker)
    {
        icon.Rotation = Upright;
        icon.LocalPosition = new Vector3(WorldPositionToMap(target), 0);
        marker?.Adjust(target);
    }

    public Vector2 WorldPositionToMap(Transform target) => RectTransform.Size * (target.Position.XZ - mapZero) / MapSize - HalfSize;

    public Vector3 MapPositionToWorld(Vector2 point) => (mapZero + MapSize * (point + HalfSize) / RectTransform.Size).OnGround();

    public float WorldDistanceToMapDistance(float distance) => distance / MapSize.X * RectTransform.Width;

    /// <summary>Fits the image into a size, keeping the picture's proportions.</summary>
    private void SetAspectRatioFromSprite(Image image, Vector2 size)
    {
        var ratio = image.Sprite?.Texture is { } picture ? (float)picture.Width / picture.Height : 1;
        RectTransform.Size = ratio > 1 ? size with { Y = size.Y / ratio } : size with { X = size.X * ratio };
    }

    private void AdjustValues() => HalfSize = RectTransform.Size / 2;
}
