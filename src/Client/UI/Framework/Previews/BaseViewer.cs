using System.Diagnostics.CodeAnalysis;

namespace GELM.Preview;

/// <summary>
/// Base class for previews, which show a model in a panel. The stage (a separate area with its own camera) for the model is created on
/// first use and destroyed together with the viewer.
/// </summary>
public abstract class BaseViewer : Component
{
    /// <summary>Factor for the additional space that a model needs when it moves its wings or arms.</summary>
    const float PoseReach = 1.15f;

    [Bound] PreviewPanel? _previewPanel;
    [Bound] PreviewSpace.PreviewSetting _previewSetting;
    [Bound] bool _enablePreview = true;
    PreviewSpace? _space;

    /// <summary>Creates a viewer with its default settings, which the window's template can change.</summary>
    protected BaseViewer(PreviewSpace.PreviewSetting usual) => _previewSetting = usual;

    protected abstract string spacePath { get; }

    public SceneObject? previewModelObj { get; set; }

    public PreviewPanel previewPanel => _previewPanel.Exists() ? _previewPanel : _previewPanel = Get<PreviewPanel>()!;

    public PreviewSpace.PreviewSetting previewSetting
    {
        get => _previewSetting;
        set => _previewSetting = value;
    }

    public PreviewSpace space
    {
        get
        {
            if (!_space.Exists())
                CreateSpace();
            return _space;
        }
    }

    public bool enablePreview
    {
        get => _enablePreview;
        set
        {
            _enablePreview = value;
            if (_space.Exists())
                _space.enablePreview = value;
        }
    }

    public void ResetPreviewSpace() => space.ResetPreviewSpace();

    /// <summary>
    /// Shows a model with the camera settings from its table entry. If the model would be wider than the panel, the camera shows a larger
    /// area.
    /// </summary>
    protected void ShowWhole(SceneObject model)
    {
        previewModelObj = model;
        var setting = previewSetting;
        if (setting.orthographic && previewPanel.Object.Rect.Area.Size is { X: > 0 } size)
        {
            var radius = model.GetAllBelow<MeshRenderer>().Select(part => part.Mesh?.Radius ?? 0).Append(0).Max();
            setting.defaultZoomValue = MathF.Max(setting.defaultZoomValue, radius * PoseReach * size.Y / size.X);
            setting.cameraZoomOutMax = MathF.Max(setting.cameraZoomOutMax, setting.defaultZoomValue);
        }
        space.ResetPreviewSpace();
    }

    protected override void OnDestroy()
    {
        if (_space.Exists())
            _space.Object.Destroy();
    }

    [MemberNotNull(nameof(_space))]
    void CreateSpace()
    {
        _space = PreviewSpace.Create(spacePath, _previewSetting);
        previewPanel.onRenderTextureUpdated.Add(_space.SetRenderTexture);
        previewPanel.onMove.Add(_space.Move);
        previewPanel.onRotate.Add(_space.Rotate);
        previewPanel.onZoom.Add(_space.Zoom);
        previewPanel.onClickReset.Add(_space.ResetPreviewSpace);
        _space.SetRenderTexture(previewPanel.renderTexture);
        _space.enablePreview = _enablePreview;
    }
}
