public sealed partial class CanvasManager
{
    /// <summary>
    /// Layers of the interface. A higher layer is drawn above lower ones, and its panels are the first to get the focus and the back key.
    /// </summary>
    public enum Layer
    {
        TouchPanel = 1,
        LifeBar,
        ConditionEffect,
        DeadDialog,
        MainUI,
        SceneUI,
        Dialog,
        TutorialFinger,
        Notify,
        UIEffect,
        ConnectDialog,
        Copyright,
        Fade,
        Overlay,
        Alert,
        PauseFilter,
        TapEffect,
        Debug,
    }

    public enum CanvasType { CameraCanvas, OverlayCanvas }

    /// <summary>The canvas to which a layer belongs, and whether the layer's content stays when the scene changes.</summary>
    public sealed record LayerSetting(CanvasType canvas, bool isStatic);

    public sealed record LayerInfo(Layer layer, SceneObject root, LayerSetting setting)
    {
        public readonly List<UIPanel> panelList = [];
    }

    public readonly Dictionary<Layer, LayerSetting> settingDict = Enum.GetValues<Layer>().ToDictionary(layer => layer, layer => new LayerSetting(
        layer < Layer.ConnectDialog ? CanvasType.CameraCanvas : CanvasType.OverlayCanvas,
        layer is not (Layer.SceneUI or Layer.Dialog or Layer.TutorialFinger or Layer.UIEffect or Layer.Copyright)));
}
