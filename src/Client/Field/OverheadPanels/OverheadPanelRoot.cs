using Config;

namespace OverheadPanel;

/// <summary>Carries what floats above the heads in the field. Nothing does yet.</summary>
public sealed class OverheadPanelRoot : UIPanel
{
    public static OverheadPanelRoot Create()
    {
        var root = new SceneObject(nameof(OverheadPanelRoot), CanvasManager.instance.GetLayer(CanvasManager.Layer.LifeBar), isUi: true);
        root.Rect.Fill();
        return root.Add<OverheadPanelRoot>();
    }

    /// <summary>The panels look at the settings themselves.</summary>
    public void UpdateSetting(MainUIConfig config)
    {
    }
}
