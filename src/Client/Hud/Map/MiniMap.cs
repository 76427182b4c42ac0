/*
 * Keeps the player in the middle of a small round map and moves the icons as the world moves.
 * OnUpdateMap takes picture and scale from the loaded map object, and UseScale turns them into
 * scaleRatio, which ToMap applies to world positions. OnLateUpdate then places the player's icons,
 * shifts the map, refreshes the other icons and polls the radar. Scale and picture must be set
 * before positions are converted, since they all share scaleRatio.
 */
using static Config.MainUIConfig;

/// <summary>Minimap around the player's own character. Pressing it opens the large map of the whole area.</summary>
[HookOrder(Late = 20)]
public sealed partial class MiniMap : DrawerControl
{
    const float SmallScale = 2.7f, BigSize = 675, RoomForFrame = 14;

    [Bound] ScaleTween _mapScaleTween = null!;
    [Bound] PositionTween _mapPostionTween = null!, _mapOffsetTween = null!;
    [Bound] LayoutRect _mapOffsetRoot = null!, _iconLayerRoot = null!, _iconPoolRoot = null!;
    [Bound] MapPicture _mapImage = null!;
    [Bound] Image _iconTemplate = null!, _playerIcon = null!, _cameraIcon = null!;

    /// <summary>Parent objects of the map: one for the minimap, one for the large map.</summary>
    [Bound] LayoutRect _closeRoot = null!, _openRoot = null!;
    [Bound] SceneObject _namePlate = null!, _plusIcon = null!, _minusIcon = null!, _trades = null!;
    [Bound] Text _mapNameText = null!, _channelText = null!;

    /// <summary>
    /// baseMapScale is the minimap's zoom, bigMapScale the large map's, and worldMapScaleRatio
    /// converts metres to picture units. The radius is that of the visible circle, in canvas units.
    /// </summary>
    float mapAlpha, bigMapScale = 1, baseMapScale = SmallScale, worldMapScaleRatio = 1, radius;

    /// <summary>Canvas units per metre. The value is negative, because the minimap is rotated by 180 degrees.</summary>
    float scaleRatio;

    public bool enableLargeMap
    {
        get;
        set
        {
            // Closes the large map on either value, so a change always starts from the minimap.
            field = value;
            CloseImmediate();
            _plusIcon.Active = value;
            button!.Enabled = value;
        }
    }

    public void SetAlpha(MiniMapAlpha alpha)
    {
        mapAlpha = alpha == MiniMapAlpha.Low ? 0.3f : 0.5f;
        // The open map stays opaque; the chosen value is only stored then.
        _mapImage.Alpha = isOpen ? 1 : mapAlpha;
    }

    public void SetScale(MiniMapScale scale)
    {
        baseMapScale = scale == MiniMapScale.Large ? SmallScale * 2 : SmallScale;
        // While the large map is open, only baseMapScale changes, because scaleRatio and the tween
        // are in use for the open map.
        if (isOpen)
            return;
        _mapScaleTween.From = new(baseMapScale);
        _mapScaleTween.Sample(0);
        UseScale(baseMapScale);
    }

    public void OnUpdateMap(SceneObject? mapObj)
    {
        // The old picture goes first, so a null map object, or one without both children, leaves
        // the map empty. Setting the time to 0 lets CheckRadar ask for the new map's players
        // without waiting.
        CloseImmediate();
        _mapImage.Texture = null;
        nextRaderUpdateTime = 0;
        if (mapObj?.Children.FirstOrDefault(child => child.Name.EndsWith("_minimap", StringComparison.Ordinal)) is not { } corner
            || mapObj.Children.FirstOrDefault(child => child.Name.EndsWith("_minimap_texture", StringComparison.Ordinal))?.Get<MiniMapTexture>() is not { } picture)
            return;
        _mapImage.Texture = picture.m_Texture;
        worldMapScaleRatio = 1 / picture.m_scaleRatio;
        var size = picture.size;
        var origin = corner.Transform.Position * worldMapScaleRatio;
        _mapImage.Rect.SizeDelta = size;
        // Puts the pivot at the world's origin, so that ToMap needs no offset. The corner object
        // marks the picture's upper left: with size 400 x 400 and origin (100, -100), the pivot is
        // (0.25, 0.75), and the corner lies 100 left of it and 100 above.
        _mapImage.Rect.Pivot = new(origin.X / size.X, origin.Z / size.Y + 1);
        // The longer side fills BigSize: a picture of 900 x 450 gets 675 / 900 = 0.75.
        bigMapScale = BigSize / Math.Max(size.X, size.Y);
        UseScale(baseMapScale);
        FitTweens();
    }

    public void OnUpdateMapNameDisp(string mapName) => Show(_mapNameText, mapName);

    public void OnUpdateChannelDisp(int? channelNo)
    {
        var world = ServerInfo.currentServerInfo?.worldName ?? "";
        // TrimStart drops the leading space when the world has no name, giving "ch3" instead of "
        // ch3".
        Show(_channelText, channelNo is { } channel ? $"{world} ch{channel}".TrimStart() : world);
    }

    protected override void OnCreate()
    {
        radius = _closeRoot.Width / 2 - RoomForFrame;
        SetScale(MiniMapScale.Normal);
        SetAlpha(MiniMapAlpha.High);
        foreach (var icon in (Image[])[_cameraIcon, _playerIcon])
            icon.Object.SetParent(GetLayer(LayerKind.PLAYER).Object, keepWorld: false);
        base.OnCreate();
    }

    protected override void OnEnable()
    {
        // A map that was disabled while open or moving comes back as the minimap.
        if (isOpen || animationing)
            CloseImmediate();
    }

    protected override void OnDisable() => NoticeEdge.isMapLarge = false;

    protected override void OnLateUpdate()
    {
        NoticeEdge.isMapLarge = isOpen;
        if (!Own.Exists())
            return;
        var place = ToMap(Own.Transform.Position);
        _playerIcon.Rect.AnchoredPosition = place;
        _cameraIcon.Rect.AnchoredPosition = place;
        // Turning about the world's Y axis and about the map's Z axis run in opposite directions,
        // so a heading of 90 becomes -90.
        _playerIcon.Rect.LocalAngles = new(0, 0, -Own.Transform.WorldAngles.Y);
        if (Camera.Main is { } camera)
            _cameraIcon.Rect.LocalAngles = new(0, 0, -camera.Transform.WorldAngles.Y);
        if (!isOpen && !animationing)
        {
            _mapOffsetRoot.AnchoredPosition = -place;
            // The circle is given in the picture's own units, before scaling, hence the division:
            // a radius of 100 at scale 2.7 is about 37.
            _mapImage.Circle = (place / baseMapScale, radius / baseMapScale);
        }
        // The large map refreshes its icons each frame, the minimap only when nextIconUpdateTime
        // has passed; neither does so during the animation.
        if (!animationing && (isOpen || Clock.Now > nextIconUpdateTime))
            UpdateIconLists();
        CheckRadar();
    }

    void UseScale(float scale) => scaleRatio = -scale * worldMapScaleRatio;

    /// <summary>
    /// Height is ignored. With scale 2.7 and a ratio of 0.5, scaleRatio is -1.35, so (10, y, 20)
    /// becomes (-13.5, -27).
    /// </summary>
    Vector2 ToMap(Vector3 world) => new Vector2(world.X, world.Z) * scaleRatio;

    static void Show(Text text, string value)
    {
        text.Value = value;
        text.Object.Active = value.Length > 0;
    }
}
