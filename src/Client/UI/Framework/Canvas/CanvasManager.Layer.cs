public sealed partial class CanvasManager
{
    /// <summary>A higher layer is drawn above the others and is asked first for focus and back key.</summary>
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

    /// <summary>Canvas of a layer, and whether its content stays when the scene changes.</summary>
    public sealed record LayerSetting(CanvasType canvas, bool isStatic);

    public sealed record LayerInfo(Layer layer, SceneObject root, LayerSetting setting)
    {
        public readonly List<UIPanel> panelList = [];
    }

    public readonly Dictionary<Layer, LayerSetting> settingDict = Enum.GetValues<Layer>().ToDictionary(layer => layer, layer => new LayerSetting(
        layer < Layer.ConnectDialog ? CanvasType.CameraCanvas : CanvasType.OverlayCanvas,
        layer is not (Layer.SceneUI or Layer.Dialog or Layer.TutorialFinger or Layer.UIEffect or Layer.Copyright)));
}
