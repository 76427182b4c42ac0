/// <summary>Holds the names and bars above characters. There are none yet.</summary>
public sealed partial class OverheadPanelRoot : Component
{
    public static OverheadPanelRoot Create() =>
        new SceneObject(nameof(OverheadPanelRoot), CanvasManager.instance.GetLayer(CanvasManager.Layer.LifeBar), isUi: true).Add<OverheadPanelRoot>();

    public void UpdateSetting(Config.MainUIConfig config)
    {
    }
}
