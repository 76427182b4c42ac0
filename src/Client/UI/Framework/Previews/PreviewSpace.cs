namespace GELM.Preview;

/// <summary>The stage for a previewed model: a separate area far away from the map and from other stages.</summary>
public class PreviewSpace : Component
{
    const float MoveSpeed = 100, ZoomSpeed = 100, RotateSpeed = 100;

    /// <summary>
    /// Fixed duration in seconds that is used for each drag. If the real duration of a frame were used, a drag would turn the model further
    /// on slow computers.
    /// </summary>
    internal const float GestureTime = 1 / 60f;

    static readonly Vector3 ViewerStartPos = new(-3000), ViewerOffset = new(1000, 0, 0);
    static readonly List<PreviewSpace?> allViewerList = [];

    PreviewSetting _previewSetting = new();
    float zoomValue, moveValue, defaultDistance;
    bool _enablePreview;

    /// <summary>
    /// Whether the stage needs its own daylight. On a map it may be night; scenes without a map are already lit for their models.
    /// </summary>
    public static bool needsDaylight => SceneManager.inst is { currentField: not null };

    [field: Bound] public Camera previewCamera { get; } = null!;
    [field: Bound] public Transform cameraPivot { get; } = null!;
    [field: Bound] public Transform modelRoot { get; } = null!;
    [field: Bound] public SceneObject previewLights { get; } = null!;

    public virtual bool enablePreview
    {
        get => _enablePreview;
        set
        {
            previewCamera.Object.Active = value;
            _enablePreview = value;
        }
    }

    public static PreviewSpace Create(string viewerPath, PreviewSetting setting)
    {
        var space = UIUtil.CreateUI<PreviewSpace>(viewerPath);
        space.SetPreviewSetting(setting);
        return space;
    }

    protected override void OnCreate()
    {
        var slot = allViewerList.IndexOf(null);
        if (slot < 0)
        {
            slot = allViewerList.Count;
            allViewerList.Add(null);
        }
        allViewerList[slot] = this;
        Transform.Position = ViewerStartPos + ViewerOffset * slot;
        SetRenderTexture(null);
    }

    protected override void OnDestroy()
    {
        SetRenderTexture(null);
        allViewerList[allViewerList.IndexOf(this)] = null;
    }

    public void SetPreviewSetting(PreviewSetting setting)
    {
        _previewSetting = setting;
        previewLights.Active = setting.enableLight;
        previewCamera.IsOrthographic = setting.orthographic;
        if (!setting.orthographic)
            previewCamera.FieldOfView = setting.defaultZoomValue;
        defaultDistance = Vector3.Distance(setting.defaultCameraPos, modelRoot.LocalPosition);
    }

    /// <summary>Sets the texture for the camera's picture. Without a texture, nothing is drawn.</summary>
    public void SetRenderTexture(RenderTexture? texture)
    {
        previewCamera.Target = texture;
        previewCamera.Enabled = texture.Exists();
        if (previewCamera.Enabled)
            previewCamera.Render();
    }

    public virtual void ResetPreviewSpace()
    {
        moveValue = 0;
        previewCamera.Transform.LocalAngles = _previewSetting.defaultCameraAngle;
        zoomValue = _previewSetting.orthographic ? _previewSetting.defaultZoomValue : 0;
        if (_previewSetting.orthographic)
            previewCamera.OrthographicSize = zoomValue;
        previewCamera.Transform.LocalPosition = _previewSetting.defaultCameraPos;
        UpdateCameraPivotPosition();
        modelRoot.LocalAngles = _previewSetting.defaultModelAngle;
    }

    /// <summary>Zooms the camera. A positive speed moves the model closer.</summary>
    public void Zoom(float speed)
    {
        if (!enablePreview || !_previewSetting.enableZoom)
            return;
        var near = _previewSetting.cameraZoomInMax;
        var far = _previewSetting.cameraZoomOutMax;
        if (_previewSetting.orthographic)
            previewCamera.OrthographicSize = GetPinchZoomOrthoSize(speed, near, far);
        else
            previewCamera.Transform.LocalPosition = GetPinchZoomPosition(speed, near, far);
        UpdateCameraPivotPosition();
    }

    public void Rotate(float delta)
    {
        if (enablePreview && _previewSetting.enableRotate)
            modelRoot.LocalRotation *= Angles.ToRotation(new(0, delta * 360 * -RotateSpeed * GestureTime, 0));
    }

    public void Move(float delta)
    {
        if (enablePreview && _previewSetting.enableMove)
            previewCamera.Transform.LocalPosition = GetMovePosition(delta, _previewSetting.cameraMoveUpMax, _previewSetting.cameraMoveDownMax);
    }

    public Vector3 CalcCameraPosition(float moveVal, float zoomVal) =>
        _previewSetting.defaultCameraPos + previewCamera.Transform.Forward * zoomVal + previewCamera.Transform.Up * moveVal;

    /// <summary>
    /// Returns the camera position after zooming with a perspective camera, which moves along its line of sight. The limit for zooming in
    /// is the larger value here.
    /// </summary>
    public Vector3 GetPinchZoomPosition(float speed, float inLimit, float outLimit)
    {
        zoomValue = Clamp(zoomValue + speed * ZoomSpeed * GestureTime, outLimit, inLimit);
        return CalcCameraPosition(moveValue, zoomValue);
    }

    public float GetPinchZoomOrthoSize(float speed, float inLimit, float outLimit) =>
        zoomValue = Clamp(zoomValue - speed * ZoomSpeed * GestureTime, inLimit, outLimit);

    public Vector3 GetMovePosition(float delta, float upLimit, float downLimit)
    {
        moveValue = Clamp(moveValue - delta * MoveSpeed * GestureTime, downLimit, upLimit);
        return CalcCameraPosition(moveValue, _previewSetting.orthographic ? 0 : zoomValue);
    }

    /// <summary>
    /// Scales the objects below the camera's pivot when the camera zooms, so that their size in the picture does not change.
    /// </summary>
    public void UpdateCameraPivotPosition()
    {
        var scale = 0f;
        if (_previewSetting.orthographic)
            scale = zoomValue / _previewSetting.defaultZoomValue;
        else if (defaultDistance > 0)
            scale = Vector3.Distance(CalcCameraPosition(0, zoomValue), modelRoot.LocalPosition) / defaultDistance;
        cameraPivot.LocalScale = cameraPivot.LocalScale with { X = scale };
    }

    // Limits a value to a range. Unlike the standard method, this accepts limits in the wrong order, which stored settings may contain.
    static float Clamp(float value, float lowest, float highest) => value < lowest ? lowest : value > highest ? highest : value;

    /// <summary>
    /// Camera settings of a preview, and the limits for turning, moving and zooming. The window template stores them for each viewer.
    /// </summary>
    [Bound]
    public sealed class PreviewSetting
    {
        [Bound] public bool enableLight = true, enableZoom = true, enableMove = true, enableRotate = true, orthographic = true;

        [Bound] public Vector3 defaultCameraPos = new(0, 1, -5);
        [Bound] public Vector3 defaultCameraAngle;
        [Bound] public Vector3 defaultModelAngle = new(0, 180, 0);

        // Half the visible height for an orthographic camera; the field of view for a perspective camera.
        [Bound] public float defaultZoomValue = 1.5f;

        [Bound] public float cameraZoomInMax = 0.43f, cameraZoomOutMax = 2.8f;
        [Bound] public float cameraMoveUpMax = 1, cameraMoveDownMax = -1;

        public PreviewSetting Clone() => (PreviewSetting)MemberwiseClone();
    }
}
